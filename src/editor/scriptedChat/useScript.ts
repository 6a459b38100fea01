/*
 * Plays an assistant's turn: run starts a thinking phase whose step advances on timers, finish
 * decides whether the scope question comes first, and apply changes the widget and marks the turn
 * answered. The turn and the widget are separate states, so a rollback changes the widget and
 * leaves the last turn as it was.
 */
import { useRef, useState } from 'react';
import { t } from '@/i18n/translate';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { showToast } from '@/ui/feedback/toast';
import { useTimers } from '@/ui/timing/timers';
import { success } from '@/ui/tokens/haptics';
import { placementsCount } from '../demo/demoDashboard';
import { applyRequest, applyRollback, initialWidget, type ScriptTarget } from './script';

const STEP_MS = 1300;
/**
 * Later than the last step at 2 * 1300 = 2600 ms, so step 2 stays visible for 1200 ms.
 */
const RESULT_MS = 3800;

type Turn = { phase: 'idle' | 'thinking' | 'answered'; request: string; step: number };

/** Plays a request's plan on timers, then applies the fixed result. */
export function useScript(target: ScriptTarget) {
  const timers = useTimers();
  // A ref, because finish reads it from a timer set in an earlier render. It is not reset, so one
  // answer covers later requests.
  const scopeChosen = useRef(false);
  const [turn, setTurn] = useState<Turn>({ phase: 'idle', request: '', step: 0 });
  const [widget, setWidget] = useState(() => initialWidget(target));
  /** How many requests have been answered. */
  const [results, setResults] = useState(0);

  function apply(request: string) {
    success();
    scopeChosen.current = true;
    const date = t('editor.versionJustNow');
    setWidget((old) => applyRequest(old, target, request, date));
    setTurn({ phase: 'answered', request, step: 2 });
    setResults((count) => count + 1);
  }

  function finish(request: string) {
    // Both choices and a dismissal end here, so the request is applied whatever the answer.
    const onPress = () => apply(request);
    if (target.kind === 'create' || scopeChosen.current) return onPress();
    // The edited placement itself is not counted: with 3 placements the question names 2 others,
    // with 1 it is skipped.
    const others = placementsCount(target.widget.placements) - 1;
    if (others < 1) return onPress();
    function unlink() {
      showToast(t('editor.copyCreatedToast'), 'edge');
      onPress();
    }
    confirmSheet({
      title: t('editor.scopeQuestionTitle', { title: target.widget.title, n: others }),
      actions: [
        { label: t('editor.scopeApplyAll'), onPress },
        { label: t('editor.scopeApplyLocal'), onPress: unlink },
      ],
      onCancel: onPress,
    });
  }

  function run(request: string) {
    // Drops the timers of a request still being played, which would otherwise overwrite this turn
    // and apply the old request.
    timers.clearAll();
    setTurn({ phase: 'thinking', request, step: 0 });
    for (const step of [1, 2])
      timers.later(() => setTurn({ phase: 'thinking', request, step }), step * STEP_MS);
    timers.later(() => finish(request), RESULT_MS);
  }

  function rollback(v: number) {
    setWidget((old) => applyRollback(old, target, v));
    notifySaved(t('editor.rolledBackToast', { v }));
  }

  return { ...turn, widget, results, run, rollback };
}
