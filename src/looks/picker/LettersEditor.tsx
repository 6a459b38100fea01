/*
 * Edits the one or two characters shown on a tile, by typing or by tapping a suggested idea. The
 * text itself lives with the caller: both ways report through `onChange`, and the field and the
 * highlighted idea follow the `letters` that come back. Local state holds nothing but the focus,
 * which draws the border.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { selectedProps } from '@/platform/accessibility/selectedProps';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { selection } from '@/ui/tokens/haptics';
import { cardBase, radii } from '@/ui/tokens/shape';
import { cleanLetters } from '../letters';

/**
 * The ideas have to differ from one another, because the text of each one is also its React key.
 */
type Props = {
  letters: string;
  ideas: string[];
  /**
   * `IconPage` mounts this editor only while letters are chosen, so each switch to letters hands
   * the flag to a new input.
   */
  autoFocus: boolean;
  onChange: (letters: string) => void;
};

/**
 * The length limit follows the current text. 'AB' gives 2 + 2 - 2 = 2 and an empty field gives 2,
 * which is enough for an emoji of two units. With that emoji in place it is 2 + 2 - 1 = 3, which
 * leaves room for one more plain letter.
 */
export function LettersEditor({ letters, ideas, autoFocus, onChange }: Props) {
  const t = useT();
  const [focused, setFocused] = useState(false);

  // Sends the idea as it is. Only typed text goes through `cleanLetters`.
  function pickIdea(idea: string) {
    selection();
    onChange(idea);
  }

  // An idea is marked by comparing text, so typing the same letters by hand marks it too.
  return (
    <SheetScroll contentContainerStyle={styles.editor}>
      <SheetTextInput
        aria-label={t('dlist.kindLetters')}
        value={letters}
        onChangeText={(text) => onChange(cleanLetters(text))}
        placeholder={t('dlist.lettersPlaceholder')}
        placeholderTextColor={colors.line}
        // `maxLength` counts UTF-16 units, so an emoji needs one more.
        maxLength={2 + letters.length - Array.from(letters).length}
        autoFocus={autoFocus}
        autoCapitalize="characters"
        autoCorrect={false}
        spellCheck={false}
        returnKeyType="done"
        selectTextOnFocus
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.field, focused && styles.focused]}
      />
      <AppText style={styles.hint}>{t('dlist.lettersHint')}</AppText>
      <View style={styles.ideas}>
        {ideas.map((idea) => (
          <Pressable
            key={idea}
            role="button"
            {...selectedProps(idea === letters)}
            onPress={() => pickIdea(idea)}
            style={[styles.idea, idea === letters && styles.ideaOn]}
          >
            <AppText style={[styles.ideaText, idea === letters && styles.ideaTextOn]}>
              {idea}
            </AppText>
          </Pressable>
        ))}
      </View>
    </SheetScroll>
  );
}

/**
 * The field's own outline is set to zero width because the thicker border in `focused` shows the
 * focus instead.
 */
const styles = StyleSheet.create({
  editor: { alignItems: 'center', gap: 14, paddingHorizontal: 28, paddingVertical: 24 },
  field: {
    ...cardBase,
    width: 132,
    height: 72,
    padding: 0,
    textAlign: 'center',
    fontFamily: fonts.bodySemi,
    fontSize: 34,
    color: colors.text,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  focused: { borderWidth: 2, borderColor: colors.brand },
  hint: {
    maxWidth: 320,
    fontSize: 13,
    lineHeight: 18,
    textAlign: 'center',
    color: colors.textTertiary,
  },
  ideas: { flexDirection: 'row', gap: 8 },
  idea: {
    ...cardBase,
    minWidth: 52,
    height: 40,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ideaOn: { backgroundColor: colors.text, borderColor: colors.text },
  ideaText: { fontFamily: fonts.bodySemi },
  ideaTextOn: { color: '#FFFFFF' },
});
