/*
 * Lays out the form's main page: name and avatar, locations, appearance, and delivery time and
 * recipients. Small choices such as orientation, preset and name are changed in place, while
 * larger ones send the user to a subpage through the navigation callback. What it shows is read
 * from the shared draft, so a subpage's edits appear here on return. The mode shapes the page:
 * creating adds the prompt, while editing adds the delivery switch and, where the sheet has the
 * handlers, rows for opening the report and a delete button.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { FittingText } from '@/platform/display/fittingText';
import { Button } from '@/ui/controls/Button';
import { Segmented } from '@/ui/controls/Segmented';
import { ChevronRightIcon } from '@/ui/icons/icons';
import { InsetGroup } from '@/ui/lists/InsetGroup';
import { LocationTags } from '@/ui/people/LocationTags';
import { RecipientSummary } from '@/ui/people/RecipientSummary';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { groupLabelText, listGroupTitle } from '@/ui/tokens/textStyles';
import { cadenceLabel } from '../../schedules/labels';
import { TextButton } from '../../TextButton';
import { ReportThemePicker } from '../../themes/ReportThemePicker';
import { customReportThemesEnabled } from '../../themes/reportThemes';
import type { CustomThemeState } from '../../themes/useCustomReportTheme';
import { PressableRow } from '../parts/PressableRow';
import { ReportPromptInput } from '../parts/ReportPromptInput';
import type { ScheduleSheetProps } from '../sheetProps';
import type { ReportOpening } from '../useReportOpening';
import type { ScheduleForm } from '../useScheduleForm';
import { DeliveryStatus, IdentityCard, ReportRows, Tile } from './rootCards';
import type { SheetPage } from './sheetPage';

type Props = {
  sheet: ScheduleSheetProps;
  form: ScheduleForm;
  /**
   * Its card reaches the theme picker only if custom themes are enabled; otherwise the picker gets
   * undefined. The choice itself is made on the theme page.
   */
  custom: CustomThemeState;
  /**
   * Used when editing a schedule whose sheet can open reports; in other cases the rows that need
   * it aren't drawn.
   */
  opening: ReportOpening;
  /**
   * Takes one of the sheet's page names. This page holds no navigation state, so the parent
   * decides what is shown next.
   */
  onNavigate: (page: SheetPage) => void;
};

export function RootPage({ sheet, form, custom, opening, onNavigate }: Props) {
  const t = useT();
  // changeReport takes just the report fields that differ. Picking a preset passes two of them,
  // the preset and a null theme id, because a leftover id would leave both kinds of theme set at
  // once.
  const { draft, changeReport, busy } = form;
  const { report } = draft;
  // Decides which sections exist, not just how they look. The prompt can be written only while
  // creating, and the delivery switch is offered only while editing.
  const editing = sheet.mode === 'edit';
  // Names follow the order of the points, not the order in which they were ticked: with points A,
  // B and C and the ids of C and A chosen, the result is A, C. An id without a matching point is
  // skipped, and a missing list of points counts as empty.
  const locations = (sheet.points ?? [])
    .filter(({ id }) => draft.pointIds.includes(id))
    .map(({ name }) => name);

  // The locations row has three outcomes. No chosen ids gives the caption for all locations,
  // matching names give tags, and ids that match no point give neither, since the caption tests
  // the ids and the tags test the names. The joined names also serve as the accessibility hint.
  return (
    <View style={styles.page}>
      {editing && <DeliveryStatus editor={form} />}
      <IdentityCard editor={form} onEditAvatar={() => onNavigate('avatar')} />
      {!editing && (
        <ReportPromptInput
          value={report.prompt}
          enabled={sheet.visible && !busy}
          onChange={(prompt) => changeReport({ prompt })}
        />
      )}
      <InsetGroup variant="card">
        <PressableRow
          label={t('schedule.locations')}
          caption={draft.pointIds.length === 0 ? t('pulse.allLocations') : undefined}
          below={locations.length > 0 ? <LocationTags names={locations} /> : undefined}
          control={{ accessibilityHint: locations.join(', ') }}
          onPress={() => onNavigate('data')}
        >
          <ChevronRightIcon size={16} color={chevronColor} />
        </PressableRow>
      </InsetGroup>

      <View style={styles.heading}>
        <AppText role="heading" style={listGroupTitle}>
          {t('schedule.appearance')}
        </AppText>
        <TextButton
          label={t('schedule.preview')}
          trailing={<ChevronRightIcon size={14} color={colors.brand} />}
          onPress={() => onNavigate('example')}
        />
      </View>
      <Segmented
        options={[
          { value: 'portrait', label: t('pulse.vertical') },
          { value: 'landscape', label: t('pulse.horizontal') },
        ]}
        value={report.orientation}
        onChange={(orientation) => changeReport({ orientation })}
      />
      <ReportThemePicker
        orientation={report.orientation}
        themePreset={report.themePreset}
        themeId={report.themeId}
        custom={customReportThemesEnabled() ? custom.customCard : undefined}
        onSelectPreset={(themePreset) => changeReport({ themePreset, themeId: null })}
        onOpenCustom={() => onNavigate('theme')}
      />

      <View style={styles.heading}>
        <AppText role="heading" style={listGroupTitle}>
          {t('schedule.delivery')}
        </AppText>
      </View>
      <View style={styles.tiles}>
        <Tile title={t('schedule.when')} onPress={() => onNavigate('time')}>
          <FittingText minimumFontScale={0.5} style={styles.time}>
            {report.time}
          </FittingText>
          <AppText style={groupLabelText}>{cadenceLabel(t, report.cadence)}</AppText>
        </Tile>
        <Tile
          title={t('schedule.who')}
          label={t('pulse.changeRecipients')}
          onPress={() => onNavigate('recipients')}
        >
          <RecipientSummary
            tile
            recipients={sheet.recipients.filter(({ id }) => draft.recipientIds.includes(id))}
          />
        </Tile>
      </View>

      {editing && sheet.onOpenReport && <ReportRows opening={opening} />}
      {editing && sheet.onDelete && (
        <Button
          variant="ghost"
          label={t('pulse.deleteReport')}
          disabled={busy}
          onPress={sheet.onDelete}
        />
      )}
    </View>
  );
}

/**
 * The negative bottom margin takes back part of the page's gap, so a heading sits 8 above its own
 * content instead of 12, while its top margin widens the distance to the section before it to 18.
 * Tabular figures keep the large time from changing width with its digits.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 12,
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 36,
    marginTop: 6,
    marginBottom: -4,
  },
  tiles: { flexDirection: 'row', gap: 12 },
  time: {
    fontFamily: fonts.bodyBold,
    fontSize: 28,
    fontVariant: ['tabular-nums'],
    color: colors.text,
  },
});
