/*
 * Draws the top of a sheet in one of two forms: for a card the caller's `header` or else a title
 * bar with its buttons, for other sheets a grabber with an optional heading. `SheetPanel` wraps it
 * in a drag gesture and replaces `onClose` with its own request to close, so a press here on a
 * dirty sheet reports an attempt instead of closing.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../text/AppText';
import { colors } from '../../tokens/colors';
import { listGroupTitle } from '../../tokens/textStyles';
import { ModalTitleBar } from '../ModalTitleBar';
import type { SheetProps } from '../sheetProps';

/** The grabber or title bar, which always drags the sheet. */
export function SheetTop(props: SheetProps) {
  const { card = false, tall = false, title, header, onClose } = props;
  // A `header` replaces the whole title bar, including its close and back buttons; null counts as
  // none.
  if (card) {
    return (
      header ?? (
        <ModalTitleBar
          title={title ?? ''}
          onClose={onClose}
          onBack={props.onBack}
          showClose={props.showClose}
          leadingClose={props.leadingClose}
        />
      )
    );
  }
  // `header` and `onClose` have no effect from here on, and an empty title leaves just the
  // grabber.
  return (
    <>
      <View style={styles.grabber} />
      {title ? (
        <AppText role="heading" style={[styles.title, tall && styles.ruled]}>
          {title}
        </AppText>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  grabber: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginVertical: 10,
    borderRadius: 2,
    backgroundColor: colors.line,
  },
  title: { ...listGroupTitle, paddingHorizontal: 20, paddingBottom: 14 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
});
