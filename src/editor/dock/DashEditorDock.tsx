/*
 * Slides the editor's composer in and out over the feed or a widget's detail, and opens the two
 * history sheets from it. The editor's shared UI state and the comment state decide whether the
 * dock is active; the chat supplies the job whose status sits above the text field. Actions write
 * back through editor.patch, so the dock keeps little state of its own: just the revision being
 * viewed and the one waiting its turn. A revision picked in the conversation is shown once that
 * sheet has reported its dismissal.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { ComposerFog } from '@/composer/ComposerFog';
import { useT } from '@/i18n/translate';
import { useStableCallback } from '@/lib/async/stableCallback';
import { inertProps } from '@/platform/accessibility/inertProps';
import { showToast } from '@/ui/feedback/toast';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';
import { SPRING } from '@/ui/tokens/motion';
import { absoluteFill } from '@/ui/tokens/shape';
import type { ChangeChat } from '../changeChat/useDashboardChangeChat';
import { MAX_PINS, type PinSurface } from '../comments/drafts';
import type { EditorContext } from '../inline/dashEditor';
import DashboardHistorySheet from '../revisions/DashboardHistorySheet';
import { EditorComposer } from './EditorComposer';
import { EditorHistorySheet } from './EditorHistorySheet';
import { PickButton, PickCover } from './PickButton';
import { statusPiece } from './statusPiece';
import { StatusSlot } from './StatusSlot';
import { useDockActions } from './useDockActions';
import { usePickHint } from './usePickHint';

/** The space that the feed keeps free for the dock. */
export const DOCK_FEED_FOOTER = 150;
/**
 * How far below its resting place the dock sits when it is fully out.
 */
const SLIDE = 150;

type Props = EditorContext & {
  surface: PinSurface;
  /** The widget whose detail contains the dock. */
  widgetId?: string;
  /**
   * Counts as true when left out; false slides the dock out even while the editor is open.
   */
  enabled?: boolean;
  onHeight?: (height: number) => void;
};

/** The editor's composer with the pick button and the job's status. It stays mounted while slid out. */
export function DashEditorDock(props: Props) {
  // Dock is mounted only with a chat, so its hooks can use the chat without a null check.
  const chat = props.editor.chat.useValue();
  return chat && <Dock {...props} chat={chat} />;
}

function Dock({
  chat,
  surface,
  widgetId,
  enabled = true,
  onHeight,
  ...context
}: Props & { chat: ChangeChat }) {
  const { editor, orgId, dashboardId, query } = context;
  const { comments } = editor;
  const t = useT();
  const ui = editor.ui.useValue();
  const pick = comments.state.useSelector((state) => state.pick);
  const bubbleOpen = comments.state.useSelector(({ openKey }) => openKey !== null);
  const hasDrafts = comments.state.useSelector(({ drafts }) => drafts.length > 0);
  const onFeed = surface === 'feed';
  // A dock on the feed gives way while a widget's sheet is open. This also keeps its two history
  // sheets closed, whatever the shared history flag says. A dock on another surface is never
  // covered.
  const covered = onFeed && ui.sheetWidgetId !== null;
  // An open comment bubble also slides the dock out. While this is false the dock stays mounted
  // but ignores touches and is hidden from accessibility.
  const active = ui.open && enabled && !covered && !bubbleOpen;
  // Reads open again on arrival, because it may have changed since the render that started the
  // slide.
  const slideStyle = useSlide(active, () => editor.patch({ settled: editor.ui.get().open }));
  const hinting = usePickHint(editor, chat, active);
  const insets = useSafeAreaInsets();

  const [revisionId, setRevisionId] = useState<string | null>(null);
  /** Waits for the conversation to close, so that two sheets never move at once. */
  const nextRevisionId = useRef<string | null>(null);
  // With setRevisionId an action can open the revision sheet directly, without waiting in
  // nextRevisionId.
  const { undoing, undo, removeAdded } = useDockActions(context, setRevisionId);
  const closeHistory = () => editor.patch({ history: false });
  const piece = statusPiece(chat, { ...ui, hasDrafts });

  // Pick mode can be left at any time; the pin limit only stops entering it. With the comments
  // full and pick off, a tap shows the limit toast and changes nothing.
  function togglePick() {
    Keyboard.dismiss();
    if (pick || !comments.isFull()) comments.togglePick();
    else showToast(t('web.comments.limit', { n: MAX_PINS }), 'edge', 'warn');
  }

  return (
    <>
      <Animated.View
        testID={`dash-editor-dock-${surface}`}
        collapsable={false}
        pointerEvents={active ? 'box-none' : 'none'}
        style={[absoluteFill, slideStyle]}
        aria-hidden={!active}
        {...(!active && inertProps)}
      >
        {onFeed && <ComposerFog height={COMPOSER_SCREEN_OFFSET + insets.bottom + 132} />}
        <EditorComposer
          editor={editor}
          chat={chat}
          widgetId={widgetId}
          active={active}
          onHeight={onHeight}
          focusRequest={active && ui.focusRequest}
          focusOnNative
          onInputFocus={() => editor.patch({ focusRequest: 0 })}
          accessoryLive
          accessory={
            !pick && (piece || chat.localError) ? (
              <StatusSlot
                chat={chat}
                piece={piece}
                undoing={undoing}
                onUndo={undo}
                onRemoveAdded={removeAdded}
                onFoldAnswer={() => editor.patch({ foldedJobId: chat.job?.id ?? null })}
                onHistory={() => editor.patch({ history: true })}
              />
            ) : null
          }
          leading={
            <PickButton
              on={pick}
              disabled={chat.busy || chat.mode === 'asking'}
              label={t('dashEditor.pickButton')}
              hint={hinting ? t(onFeed ? 'dashEditor.hintFeed' : 'dashEditor.hintSheet') : null}
              onPress={togglePick}
            />
          }
          inputCover={
            pick && (
              <PickCover
                text={t(onFeed ? 'dashEditor.pickFeed' : 'dashEditor.pickSheet')}
                onCancel={comments.stopPick}
              />
            )
          }
        />
      </Animated.View>
      <EditorHistorySheet
        editor={editor}
        chat={chat}
        widgetId={widgetId}
        orgId={orgId}
        dashboardId={dashboardId}
        visible={ui.history && !covered}
        onClose={closeHistory}
        onViewChanges={(id) => {
          // The id must be stored before closing, since onDismissed reads it.
          nextRevisionId.current = id;
          closeHistory();
        }}
        onDismissed={() => {
          // A sheet closed without a choice leaves null here, so no revision opens. The reset
          // below keeps a later dismissal from opening the same revision again.
          if (nextRevisionId.current) setRevisionId(nextRevisionId.current);
          nextRevisionId.current = null;
        }}
      />
      <DashboardHistorySheet
        visible={revisionId !== null && !covered}
        onClose={() => setRevisionId(null)}
        orgId={orgId}
        dashboardId={dashboardId}
        query={query}
        initialRevisionId={revisionId}
      />
    </>
  );
}

/**
 * Moves a value between 0 (out) and 1 (in), and derives both opacity and offset from it. The
 * arrival callback runs only after a slide in that reached its end.
 */
function useSlide(active: boolean, onArrived: () => void) {
  const shown = useSharedValue(active ? 1 : 0);
  const reducedMotion = useReducedMotion();
  // The effect depends on this function, so a new identity on each render would restart the
  // animation.
  const arrived = useStableCallback(onArrived);
  useEffect(() => {
    const to = active ? 1 : 0;
    const done = (finished?: boolean) => {
      'worklet';
      // An animation cut short by a newer one reports finished as false and is ignored. The
      // callback runs on the UI thread, so the editor's state has to be patched through
      // scheduleOnRN.
      if (finished && active) scheduleOnRN(arrived);
    };
    shown.set(
      reducedMotion ? withTiming(to, { duration: 160 }, done) : withSpring(to, SPRING, done),
    );
  }, [active, reducedMotion, shown, arrived]);
  // The dock becomes opaque before it stops moving: at 0.5 the opacity is 0.8 and the offset 75,
  // and from 0.625 on the opacity stays at 1.
  return useAnimatedStyle(() => ({
    opacity: Math.min(1, 1.6 * shown.get()),
    transform: [{ translateY: (1 - shown.get()) * SLIDE }],
  }));
}
