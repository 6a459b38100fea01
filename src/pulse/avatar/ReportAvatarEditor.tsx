/*
 * Edits a schedule's avatar as a symbol, two letters or a photo. The parent owns the avatar in
 * value, while held keeps the input of each mode, even when it doesn't make an avatar yet. A
 * change goes into held, and avatarOf turns the result into an avatar or null. Only an avatar
 * reaches onChange, so the parent keeps its last complete one in the meantime and learns through
 * onValidityChange that the input is unfinished.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/i18n/locale';
import { useT } from '@/i18n/translate';
import { SCHEDULE_AVATAR_ICONS, ScheduleAvatar } from '@/looks/avatars/ScheduleAvatar';
import { Segmented } from '@/ui/controls/Segmented';
import { PlusIcon } from '@/ui/icons/icons';
import { GroupLabel } from '@/ui/lists/InsetGroup';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import type { ScheduleAvatarValue } from '../schedules/automation';
import { Field } from '../sheet/parts/Field';
import { glyphLabel } from './avatarLabels';
import { areTwoLetters, avatarLetters } from './avatarLetters';
import { Choice, ColorChoices } from './choices';
import { ReportAvatarPhoto } from './ReportAvatarPhoto';

type Props = {
  value: ScheduleAvatarValue;
  /**
   * Supplies the letters to start with when the avatar has none.
   */
  name: string;
  onChange: (avatar: ScheduleAvatarValue) => void;
  /**
   * Gets false while the chosen mode lacks its input, and true again when the editor goes away.
   */
  onValidityChange: (valid: boolean) => void;
};

/** What each mode holds stays while the page is open, so that switching back loses nothing. */
type Held = {
  mode: 'symbol' | 'letters' | 'photo';
  icon: string;
  letters: string;
  photo: string | null;
};

export function ReportAvatarEditor({ value, name, onChange, onValidityChange }: Props) {
  const t = useT();
  const locale = useLocale();
  // Read from value on the first render only, so later changes of value or name from outside don't
  // reach held. A photo takes precedence over text, and text over the symbol.
  const [held, setHeld] = useState<Held>({
    mode: value.image_base64 ? 'photo' : value.text ? 'letters' : 'symbol',
    icon: value.icon ?? 'report',
    letters: value.text || avatarLetters(name, locale),
    photo: value.image_base64 ?? null,
  });
  const { mode, letters } = held;
  const valid = avatarOf(held, value.color) !== null;

  // The cleanup reports true, so that leaving with unfinished letters doesn't leave the parent
  // marked invalid. It also runs before each new run of the effect: a change to invalid reports
  // true and then false. The callback should keep its identity, or the effect runs after each
  // render.
  useEffect(() => {
    onValidityChange(valid);
    return () => onValidityChange(true);
  }, [valid, onValidityChange]);

  function change(fields: Partial<Held>) {
    // Worked out here because held still has the old fields until the next render.
    const next = { ...held, ...fields };
    setHeld(next);
    const avatar = avatarOf(next, value.color);
    // When a letter is deleted from a complete pair, held takes the single letter but the parent
    // still has the pair.
    if (avatar) onChange(avatar);
  }

  // The preview draws value only while held is valid; otherwise it shows the unfinished input, so
  // an older avatar doesn't pass for the current one. A colour skips change and goes straight onto
  // value, which leaves half-typed letters alone, and avatarOf picks it up from there at the next
  // change.
  return (
    <View style={styles.page}>
      <View style={styles.preview}>
        {valid ? (
          <ScheduleAvatar avatar={value} size={96} />
        ) : (
          <View style={styles.placeholder}>
            {mode === 'photo' ? (
              <PlusIcon size={32} color={colors.textSecondary} />
            ) : (
              <AppText style={styles.typed}>{letters || '··'}</AppText>
            )}
          </View>
        )}
      </View>
      <Segmented
        options={[
          { value: 'symbol', label: t('schedule.avatarSymbol') },
          { value: 'letters', label: t('schedule.avatarLetters') },
          { value: 'photo', label: t('schedule.avatarPhoto') },
        ]}
        value={mode}
        onChange={(next) => change({ mode: next })}
      />
      {mode === 'photo' && <ReportAvatarPhoto onChange={(photo) => change({ photo })} />}
      {mode === 'letters' && (
        <Field
          label={t('schedule.twoLetters')}
          placeholder={t('schedule.twoLetters')}
          value={letters}
          maxLength={2}
          autoCapitalize="characters"
          autoCorrect={false}
          onChangeText={(text) => change({ letters: avatarLetters(text, locale) })}
          style={styles.letters}
        />
      )}
      {mode === 'symbol' && (
        <View style={styles.grid}>
          {SCHEDULE_AVATAR_ICONS.map((icon) => (
            <Choice
              key={icon}
              label={t(glyphLabel(icon))}
              selected={icon === value.icon}
              style={styles.glyph}
              onPress={() => change({ icon })}
            >
              <ScheduleAvatar avatar={{ icon, color: value.color }} size={48} />
            </Choice>
          ))}
        </View>
      )}
      {mode !== 'photo' && (
        <View style={styles.colors}>
          <GroupLabel>{t('schedule.avatarColor')}</GroupLabel>
          <ColorChoices
            ring={colors.text}
            value={value.color}
            onChange={(color) => onChange({ ...value, color })}
          />
        </View>
      )}
    </View>
  );
}

/** Null while the mode lacks its letters or its photo. */
function avatarOf({ mode, icon, letters, photo }: Held, color: string): ScheduleAvatarValue | null {
  // This mode can't be null, since held starts with an icon and keeps one. Each branch clears or
  // omits what belongs to the other modes, because the editor tells the mode from the fields that
  // are filled when it opens.
  if (mode === 'symbol') return { icon, text: null, color };
  if (mode === 'letters')
    return areTwoLetters(letters) ? { icon: null, text: letters, color } : null;
  return photo ? { icon: null, text: null, color, image_base64: photo } : null;
}

/**
 * Four glyphs of 22% take 88% of a row, and the remaining 12% becomes the three gaps between them.
 * The negative margin of the colours cancels the page's gap of 20.
 */
const styles = StyleSheet.create({
  page: { gap: 20 },
  preview: { alignItems: 'center', paddingVertical: 12 },
  placeholder: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: '#e9ebf4',
  },
  typed: { fontFamily: fonts.bodySemi, fontSize: 30, color: colors.textSecondary },
  letters: { fontFamily: fonts.bodySemi, fontSize: 26, textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  glyph: { width: '22%', height: 72, borderRadius: 18, backgroundColor: colors.card },
  colors: { marginTop: -20 },
});
