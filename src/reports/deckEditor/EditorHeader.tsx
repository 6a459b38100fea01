/*
 * Draws the editor's top bar with a back button, the deck's title and, where a context supplies
 * them, the schedule settings. The bar owns just the open state; the settings themselves come from
 * the render function in the context.
 */
import { use, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { ChevronLeftIcon } from '@/ui/icons/icons';
import { AppText } from '@/ui/text/AppText';
import { fonts } from '@/ui/tokens/fonts';
import { ViewerButton } from '../viewer/ViewerButton';
import { viewerColors } from '../viewer/viewerColors';
import { ReportSettingsSlot } from './reportSettingsSlot';

type Props = { title: string; scheduleId: string | null; onBack: () => void };

export function EditorHeader({ title, scheduleId, onBack }: Props) {
  const t = useT();
  // Without a provided function there is neither a button nor a settings view.
  const renderSettings = use(ReportSettingsSlot);
  const [settingsOpen, setSettingsOpen] = useState(false);

  // The keyboard is dismissed first, so it does not stay up over the settings.
  function openSettings() {
    Keyboard.dismiss();
    setSettingsOpen(true);
  }

  return (
    <View style={styles.bar}>
      <View style={styles.start}>
        <ViewerButton
          testID="report-editor-back"
          label={t('notif.storyPrevious')}
          haptic={false}
          onPress={onBack}
        >
          <ChevronLeftIcon size={22} color={viewerColors.text} />
        </ViewerButton>
      </View>
      <Private style={styles.middle}>
        <AppText role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
      </Private>
      <View style={styles.end}>
        {renderSettings && (
          <ViewerButton onPress={openSettings}>
            <AppText style={styles.settings}>{t('schedule.settings')}</AppText>
          </ViewerButton>
        )}
      </View>
      {renderSettings?.({
        visible: settingsOpen,
        scheduleId,
        onClose: () => setSettingsOpen(false),
      })}
    </View>
  );
}

/**
 * The end keeps its 92 points even without a button, so the title stays centred. The start's large
 * shrink factor makes it yield first to a long title, from 92 down to 44, and after that the title
 * is cut to one line.
 */
const styles = StyleSheet.create({
  // With its margin it ends where the viewers expect the slide cards.
  bar: {
    minHeight: 54,
    marginBottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
  },
  // As wide as the other side, which centres the title, until a long title needs the room.
  start: { width: 92, minWidth: 44, flexShrink: 1000, alignItems: 'flex-start' },
  end: { minWidth: 92, alignItems: 'flex-end', paddingHorizontal: 10 },
  middle: { flexGrow: 1, flexShrink: 1 },
  title: { fontFamily: fonts.bodySemi, textAlign: 'center', color: viewerColors.text },
  settings: { fontFamily: fonts.bodyMedium, fontSize: 13, color: viewerColors.accent },
});
