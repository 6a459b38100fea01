/*
 * Draws the open editor's top row: a close button, the title over the caption, and buttons for
 * templates and history. It holds no state of its own. Closing goes through `editor.exit`, which
 * also ends pick mode, while the other buttons only set flags in the editor's store.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { ClockIcon, CloseIcon, TemplatesIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { iconCircleBtn } from '@/ui/tokens/shape';
import { TapButton } from '../TapButton';
import type { DashEditor } from './dashEditor';

/** Takes the place of the dashboard's header row while the editor is open. */
export function EditorHeader({ editor, caption }: { editor: DashEditor; caption: string }) {
  const t = useT();
  return (
    <Animated.View entering={ENTER} style={styles.row}>
      <RoundButton label={t('dashEditor.close')} style={iconCircleBtn} onPress={editor.exit}>
        <CloseIcon size={18} color={colors.text} />
      </RoundButton>
      <View style={styles.titles}>
        <AppText role="heading" numberOfLines={1} style={styles.title}>
          {t('editor.chatAssistant')}
        </AppText>
        <Private>
          <AppText variant="caption" numberOfLines={1}>
            {caption}
          </AppText>
        </Private>
      </View>
      <RoundButton
        label={t('editor.templatesTitle')}
        style={styles.soft}
        onPress={() => editor.setLibrary(true)}
      >
        <TemplatesIcon size={20} color={colors.brand} />
      </RoundButton>
      <RoundButton
        label={t('dashEditor.history')}
        style={styles.soft}
        onPress={() => editor.patch({ history: true })}
      >
        <ClockIcon size={20} color={colors.brand} />
      </RoundButton>
    </Animated.View>
  );
}

/**
 * `hitSlop` is left out of the props because the spread comes last and could otherwise replace the
 * shared value.
 */
function RoundButton(props: Omit<ComponentProps<typeof TapButton>, 'hitSlop'>) {
  // Adds 4 points on each side, so a 42 point button answers to 50. Neighbours 8 apart just meet
  // without overlapping.
  return <TapButton hitSlop={4} {...props} />;
}

/**
 * Outside the component, so that renders share one animation object. It may stand below its use
 * because it is read only when the header renders, after the module has loaded.
 */
const ENTER = FadeIn.duration(220);

/**
 * A radius of 21 is half of 42 and makes `soft` a circle, with 2 points to spare above and below
 * in the 46 point row.
 */
const styles = StyleSheet.create({
  row: { flex: 1, height: 46, flexDirection: 'row', alignItems: 'center', gap: 8 },
  titles: { flex: 1, marginLeft: 4 },
  title: { fontFamily: fonts.bodySemi, fontSize: 17 },
  soft: {
    width: 42,
    height: 42,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.brandSoft,
  },
});
