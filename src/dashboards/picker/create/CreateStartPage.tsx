/*
 * Offers a blank start or a copy as two cards, and leaves the draft and the move to the next page
 * to its callbacks.
 */
import { StyleSheet } from 'react-native';
import { useT } from '@/i18n/translate';
import { PlusIcon } from '@/ui/icons/icons';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { CopyGlyph } from '../glyphs';
import { Option } from './Option';

/**
 * Neither card is given `selected`, so both appear as buttons with a chevron instead of radios: a
 * press leads straight on, and no choice is kept here.
 */
export function CreateStartPage({ onBlank, onCopy }: { onBlank: () => void; onCopy: () => void }) {
  const t = useT();
  return (
    <SheetScroll contentContainerStyle={styles.page}>
      <AppText style={styles.question}>{t('dlist.howTitle')}</AppText>
      <Option
        icon={PlusIcon}
        title={t('dlist.blank')}
        text={t('dlist.blankText')}
        onPress={onBlank}
      />
      <Option
        icon={CopyGlyph}
        title={t('dlist.copy')}
        text={t('dlist.copyText')}
        onPress={onCopy}
      />
    </SheetScroll>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20 },
  question: { ...listGroupTitle, marginTop: 8, marginBottom: 20, textAlign: 'center' },
});
