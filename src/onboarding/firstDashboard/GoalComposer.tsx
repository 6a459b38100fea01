/*
 * Wraps the shared composer for the goal, with a skip button and, once a plan exists, a build
 * button above the field. The composer reports its height through `onHeight`, and the parent
 * passes it back as `height` to size the fog behind it and the tail of the page. While
 * `confirming` is set, the field and both buttons are blocked, so no change to the plan can be
 * sent during its confirmation.
 */
import { StyleSheet, View } from 'react-native';
import { Composer } from '@/composer/Composer';
import { ComposerFog } from '@/composer/ComposerFog';
import type { MessageDraft } from '@/composer/message/messageDraft';
import { AI_EDITOR_PROMPT_MAX } from '@/editor/changeChat/prompts';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { COMPOSER_SCREEN_OFFSET } from '@/ui/screen/layoutOffsets';

type Props = {
  goal: MessageDraft;
  height: number;
  confirming: boolean;
  /** Offered once there is a plan; the message then changes it. */
  onBuild?: () => void;
  onHeight: (height: number) => void;
  /**
   * Must reject when the goal wasn't taken: the composer gets the `ok` of `saveWithFeedback` as
   * its result, not the error.
   */
  onSend: (prompt: string) => Promise<void>;
  onSkip: () => void;
};

/** Takes the user's goal, under the buttons that go on without another word. */
export function GoalComposer(props: Props) {
  const { goal, height, confirming, onBuild, onHeight, onSend, onSkip } = props;
  const t = useT();
  return (
    <>
      <ComposerFog height={COMPOSER_SCREEN_OFFSET + height + 24} />
      <Composer
        draft={goal}
        attachmentsEnabled={false}
        disabled={confirming}
        accessoryLive={confirming}
        placeholder={t(onBuild ? 'onb.dash.changePh' : 'dash.ai.placeholder')}
        maxChars={AI_EDITOR_PROMPT_MAX}
        onHeight={onHeight}
        onSend={async (text) =>
          (await saveWithFeedback(() => onSend(text), { placement: 'bar' })).ok
        }
        accessory={
          <View style={styles.actions}>
            <Button
              variant="ghost"
              label={t('onb.sources.skip')}
              disabled={confirming}
              onPress={onSkip}
              style={styles.action}
            />
            {onBuild && (
              <Button
                label={t('onb.dash.build')}
                loading={confirming}
                onPress={onBuild}
                style={[styles.action, styles.build]}
              />
            )}
          </View>
        }
      />
    </>
  );
}

/**
 * Spare width is shared 3 to 1 in favour of the build button: of 80 left over, it gets 60 and skip
 * 20. Alone in its row, a button fills it.
 */
const styles = StyleSheet.create({
  // Large texts take a row each.
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  action: { flexGrow: 1, paddingHorizontal: 12 },
  build: { flexGrow: 3 },
});
