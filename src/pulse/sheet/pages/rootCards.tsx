/*
 * Supplies the cards of the form's main page: delivery switch, name and avatar, square-style
 * tiles, and rows that open the report. The first two read the draft and write single fields back
 * through its change function, so what they show follows an edit at once, before anything is
 * saved. Tiles just frame the content they are given. The report rows leave the opening to a
 * shared object and draw its pending state.
 */
import { Fragment, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { PelmoraWidgetZoomSource } from '@/platform/system/nativeWidgets';
import { Switch } from '@/ui/controls/Switch';
import { TapTarget } from '@/ui/controls/TapTarget';
import { ChevronRightIcon, DocumentIcon, EditIcon, SparklesIcon } from '@/ui/icons/icons';
import { GroupSep, InsetGroup } from '@/ui/lists/InsetGroup';
import { RainbowSpinner } from '@/ui/motion/RainbowSpinner';
import { AppText } from '@/ui/text/AppText';
import { chevronColor, colors, SWITCH_COLORS } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { tap } from '@/ui/tokens/haptics';
import { cardBase, disc } from '@/ui/tokens/shape';
import { groupLabelText } from '@/ui/tokens/textStyles';
import { deliveryLabel } from '../../schedules/labels';
import { Field } from '../parts/Field';
import { PressableRow } from '../parts/PressableRow';
import type { ReportOpening } from '../useReportOpening';
import type { DraftEditor } from '../useScheduleDraft';

/**
 * The switch edits the draft's active flag, and the text beside it reads the same flag, so the two
 * can't disagree. The change takes effect on the schedule when the form is saved.
 */
export function DeliveryStatus({ editor: { draft, change } }: { editor: DraftEditor }) {
  const t = useT();
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <AppText style={groupLabelText}>{t('schedule.delivery')}</AppText>
        <AppText style={styles.large}>{t(draft.active ? 'pulse.enabled' : 'pulse.paused')}</AppText>
        <AppText style={groupLabelText}>{deliveryLabel(t, draft.report)}</AppText>
      </View>
      <Switch
        {...SWITCH_COLORS}
        aria-label={t('pulse.enabled')}
        value={draft.active}
        onValueChange={(active) => {
          tap();
          change({ active });
        }}
      />
    </View>
  );
}

/**
 * The avatar and the name are edited differently: pressing the avatar leaves for its own page,
 * while the name is typed here and goes to the draft with each keystroke. The name may wrap over
 * several lines, but the return key submits and blurs instead of adding a line break. Input stops
 * at 200 characters.
 */
export function IdentityCard({
  editor: { draft, change },
  onEditAvatar,
}: {
  editor: DraftEditor;
  onEditAvatar: () => void;
}) {
  const t = useT();
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={t('pulse.scheduleAvatar')}
        onPress={() => {
          // A bare Pressable gives no haptic of its own, so it is fired here, as PressableRow does
          // for rows.
          tap();
          onEditAvatar();
        }}
        style={styles.avatar}
      >
        <View>
          <ScheduleAvatar avatar={draft.avatar} size={72} />
          <View style={styles.pencil}>
            <EditIcon size={13} color={colors.text} />
          </View>
        </View>
        <AppText style={styles.link}>{t('schedule.change')}</AppText>
      </Pressable>
      <View style={styles.texts}>
        <AppText style={groupLabelText}>{t('pulse.nameLabel')}</AppText>
        <Field
          bare
          multiline
          label={t('pulse.nameLabel')}
          maxLength={200}
          submitBehavior="blurAndSubmit"
          value={draft.name}
          onChangeText={(name) => change({ name })}
          style={styles.large}
        />
      </View>
    </View>
  );
}

/**
 * The label is what a screen reader announces in place of the tile's visible text. Leave it out
 * when the title and content already say enough.
 */
type TileProps = { title: string; label?: string; onPress: () => void; children: ReactNode };

/**
 * Tiles in one row share its width equally through flex: 1, whatever their content.
 */
export function Tile({ title, label, onPress, children }: TileProps) {
  return (
    <TapTarget
      aria-label={label}
      onPress={onPress}
      style={styles.tile}
      pressedStyle={styles.pressed}
    >
      <AppText style={groupLabelText}>{title}</AppText>
      {children}
    </TapTarget>
  );
}

/**
 * Each row name does four jobs: React key, source of the zoom transition, argument for opening,
 * and the value compared with the pending row. The const assertion keeps the names and text keys
 * as literal types, which the typed calls below rely on. Array order is display order.
 */
const REPORT_ROWS = [
  { row: 'latest', label: 'schedule.latest', Icon: DocumentIcon },
  { row: 'editor', label: 'schedule.ai', Icon: SparklesIcon },
] as const;

/**
 * While one row is opening, both are disabled, so a second opening can't be started from here.
 * Just the pressed row swaps its chevron for a spinner: with "latest" pending, "editor" keeps its
 * chevron but doesn't react.
 */
export function ReportRows({ opening }: { opening: ReportOpening }) {
  const t = useT();
  return (
    <InsetGroup variant="card">
      {REPORT_ROWS.map(({ row, label, Icon }, index) => (
        <Fragment key={row}>
          {index > 0 && <GroupSep />}
          <PelmoraWidgetZoomSource identifier={opening.sourceOf(row)}>
            <PressableRow
              label={t(label)}
              leading={<Icon size={20} color={colors.brand} />}
              control={{ disabled: opening.pending !== null }}
              onPress={() => void opening.open(row)}
            >
              {opening.pending === row ? (
                <RainbowSpinner size={20} />
              ) : (
                <ChevronRightIcon size={16} color={chevronColor} />
              )}
            </PressableRow>
          </PelmoraWidgetZoomSource>
        </Fragment>
      ))}
    </InsetGroup>
  );
}

/**
 * The pencil is placed against the view that wraps the avatar and hangs 5 over its lower right
 * corner. The text column has minWidth 0 so that a long name wraps instead of pushing the card
 * wider.
 */
const styles = StyleSheet.create({
  card: { ...cardBase, flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  texts: { flex: 1, minWidth: 0, gap: 4 },
  large: { fontFamily: fonts.bodySemi, fontSize: 19, lineHeight: 25 },
  avatar: { alignItems: 'center', gap: 8 },
  pencil: {
    ...cardBase,
    ...disc(24),
    position: 'absolute',
    right: -5,
    bottom: -5,
    alignItems: 'center',
    justifyContent: 'center',
  },
  link: { fontFamily: fonts.bodyMedium, fontSize: 13, color: colors.brand },
  tile: { ...cardBase, flex: 1, minWidth: 0, gap: 6, padding: 16 },
  pressed: { opacity: 0.72 },
});
