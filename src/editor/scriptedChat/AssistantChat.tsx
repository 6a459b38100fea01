/*
 * Plays a widget conversation from a fixed script and shows its result above the chat. A request,
 * typed or picked from the suggestions, goes to the script's run function, and the phase it
 * reports decides what the chat shows: suggestions while idle, a plan while thinking, the answer
 * with its buttons afterwards. The same component serves creating and editing, told apart by the
 * target. Versions, comparison and placements open as sheets over it, from the preview, the answer
 * or the parent's handle.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { AgentPlan } from '@/conversation/progress/AgentPlan';
import { planSteps } from '@/conversation/progress/planSteps';
import { UserBubble } from '@/conversation/UserBubble';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { notifySaved } from '@/ui/feedback/saveFeedback';
import { CreateIntro, Suggestions, TURN_FADE, VersionSaved } from '../widgetChat/chatCards';
import { AiResponse } from '../widgetChat/turns';
import { WidgetChatLayout, type WidgetChatHandle } from '../widgetChat/WidgetChatLayout';
import { currentVersion, type ScriptTarget } from './script';
import { ScriptedPreview } from './ScriptedPreview';
import { ComparisonSheet, PlacementsSheet, ScriptVersionsSheet } from './scriptSheets';
import { useScript } from './useScript';

type Props = {
  target: ScriptTarget;
  dashboard: string;
  /**
   * Called after the local state and the notice, and only when a new widget is added; editing has
   * no such step.
   */
  onAdded?: () => void;
  ref?: Ref<WidgetChatHandle>;
};

/** The widget editor of the offline demo. It plays a script and sends nothing. */
export function AssistantChat({ target, dashboard, onAdded, ref }: Props) {
  const t = useT();
  const { phase, request, step, widget, results, run, rollback } = useScript(target);
  // Lives only in this component. Once set, it removes the add button and the preview stops
  // calling the widget a draft.
  const [added, setAdded] = useState(false);
  // One value for three sheets, so opening one closes another. The button for 'comparison' exists
  // only when there is an earlier document that differs from the present one.
  const [sheet, setSheet] = useState<'versions' | 'comparison' | 'placements' | null>(null);
  const close = () => setSheet(null);
  // Lets the parent open the versions from outside, for example from a header, without holding the
  // sheet state itself.
  useImperativeHandle(ref, () => ({ openVersions: () => setSheet('versions') }));

  // TypeScript narrows the target through this constant, which is why the placements sheet below
  // can read target.widget after checking only !isNew.
  const isNew = target.kind === 'create';
  // The const assertion keeps 1, 2 and 3 as literal types, so the composed strings are known
  // translation keys instead of plain strings. The list must match the keys in the dictionary.
  const steps = ([1, 2, 3] as const).map((n) =>
    t(isNew ? `editor.createStep${n}` : `editor.editStep${n}`),
  );
  const edits = ([1, 2, 3, 4] as const).map((n) => t(`editor.editSuggestion${n}`));

  // The flag is set first, and with it the button disappears on the next render, so adding is
  // offered once.
  function add() {
    setAdded(true);
    notifySaved(t('editor.addedToDashboard', { name: dashboard }));
    onAdded?.();
  }

  return (
    <>
      <ScriptedPreview
        target={target}
        widget={widget}
        results={results}
        dashboard={dashboard}
        isDraft={isNew && !added}
        onVersions={() => setSheet('versions')}
        onPlacements={() => setSheet('placements')}
      />
      <WidgetChatLayout isNew={isNew} phase={phase} onSend={run}>
        {phase === 'idle' && isNew && <CreateIntro />}
        {phase === 'idle' ? (
          <Suggestions isNew={isNew} edits={edits} onPick={run} />
        ) : (
          <UserBubble>{request}</UserBubble>
        )}
        {phase === 'thinking' && (
          <AgentPlan
            title={t(isNew ? 'editor.creatingWidgetTitle' : 'editor.editingTitle')}
            steps={planSteps(steps, step)}
          />
        )}
        {phase === 'answered' && (
          <Animated.View entering={TURN_FADE} style={styles.answer}>
            <AiResponse text={widget.answer} respondedAt={null} />
            <VersionSaved v={currentVersion(widget.versions)} />
            {widget.beforeHtml !== null && widget.beforeHtml !== widget.html && (
              <Button
                variant="ghost"
                label={t('editor.viewChange')}
                onPress={() => setSheet('comparison')}
              />
            )}
            {isNew && !added && (
              <Button haptic={false} label={t('editor.addToDashboard')} onPress={add} />
            )}
          </Animated.View>
        )}
      </WidgetChatLayout>
      <ScriptVersionsSheet
        visible={sheet === 'versions'}
        versions={widget.versions}
        onRollback={rollback}
        onClose={close}
      />
      <ComparisonSheet visible={sheet === 'comparison'} widget={widget} onClose={close} />
      {!isNew && (
        <PlacementsSheet
          visible={sheet === 'placements'}
          placements={target.widget.placements}
          onClose={close}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ answer: { gap: 12 } });
