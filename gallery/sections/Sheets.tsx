/*
 * Opens the base sheet in its main shapes: fitted to its content, tall, as a card, as a card with
 * a back button, and with unsaved changes. Each opener owns its visibility and reports the sheet's
 * callbacks through a shared `log`. The words pile up in the "heard" text, so the order in which
 * callbacks arrive can be read off the screen.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/ui/controls/Button';
import { showToast } from '@/ui/feedback/toast';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll, SheetTextInput } from '@/ui/sheet/sheetContent';
import type { SheetProps } from '@/ui/sheet/sheetProps';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { States } from '../States';

export default function Sheets() {
  const [heard, setHeard] = useState<string[]>([]);
  // Appends through the updater form because several callbacks may fire before the next render.
  // With a plain `[...heard, what]`, two calls from the same render would both start from the old
  // list and the first word would be lost.
  const log = (what: string) => setHeard((all) => [...all, what]);
  return (
    <>
      <States>
        <AppText testID="heard">{heard.join(' ')}</AppText>
        <Opener label="Fitted" log={log} title="Атын өзгөртүү" name="rename">
          <SheetTextInput autoFocus placeholder="Аталышы" style={styles.field} />
          <Button label="Сактоо" onPress={() => showToast('Сакталды', 'edge')} />
        </Opener>
        <Opener label="Tall" log={log} tall title="Сатуу түйүндөрүн тандаңыз">
          <Rows count={30} />
        </Opener>
        <Opener label="Card" log={log} card title="Отчёт по выручке за неделю и ещё месяц">
          <Rows count={30} />
        </Opener>
        <Opener
          label="Card with back"
          log={log}
          card
          bodyPadded
          title="Veri kaynağı ayarları"
          onBack={() => log('back')}
        >
          <SheetTextInput placeholder="Bağlantı" style={styles.field} />
        </Opener>
        <Changed log={log} />
      </States>
      <ToastHost />
    </>
  );
}

/**
 * `Partial` lets each example pass just the sheet props it is about. The visibility and lifecycle
 * props are supplied by `Opener`.
 */
type OpenerProps = Partial<SheetProps> & {
  label: string;
  log: (what: string) => void;
  children: ReactNode;
};

/**
 * `label` and `log` are taken out and everything else, `children` included, goes to the sheet. The
 * spread comes first, so the props written after it win over any the caller passes under the same
 * names.
 */
function Opener({ label, log, ...sheet }: OpenerProps) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button label={label} onPress={() => setVisible(true)} />
      <Sheet
        {...sheet}
        visible={visible}
        onOpened={() => log('opened')}
        onDismissed={() => log('dismissed')}
        onClose={() => {
          // The sheet is controlled, so a close request has to be answered by clearing `visible`;
          // logging alone would leave the prop true.
          log('closed');
          setVisible(false);
        }}
      />
    </>
  );
}

/**
 * Marks the sheet as `dirty` and logs 'asked' for an attempted close without hiding anything. The
 * Discard button clears `visible` directly, so it does not pass through `onClose` and this
 * component adds no 'closed' to the log.
 */
function Changed({ log }: { log: (what: string) => void }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <Button label="Changed" onPress={() => setVisible(true)} />
      <Sheet
        card
        bodyPadded
        dirty
        title="Changed"
        visible={visible}
        onCloseAttempt={() => log('asked')}
        onClose={() => {
          log('closed');
          setVisible(false);
        }}
      >
        <Button label="Discard" onPress={() => setVisible(false)} />
      </Sheet>
    </>
  );
}

/**
 * Filler content for the scrolling cases: 30 rows with a gap of 24 between them. Rows have no
 * identity beyond their position, so the index serves as key.
 */
function Rows({ count }: { count: number }) {
  return (
    <SheetScroll contentContainerStyle={styles.rows}>
      {Array.from({ length: count }, (_, row) => (
        <AppText key={row}>Row {row + 1}</AppText>
      ))}
    </SheetScroll>
  );
}

const styles = StyleSheet.create({
  field: {
    marginBottom: 16,
    padding: 14,
    borderRadius: 12,
    backgroundColor: colors.bg,
    fontFamily: fonts.bodyMedium,
    fontSize: 17,
  },
  rows: { padding: 20, gap: 24 },
});
