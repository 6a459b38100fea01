import { useRef, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { shareAttachmentFile } from '@/composer/files/attachmentFiles';
import { useT } from '@/i18n/translate';
import { Private } from '@/ui/feedback/Private';
import { notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { CheckIcon } from '@/ui/icons/icons';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetScroll } from '@/ui/sheet/sheetContent';
import { SheetFooter } from '@/ui/sheet/SheetFooter';
import { AppText } from '@/ui/text/AppText';
import { useTimers } from '@/ui/timing/timers';
import { colors } from '@/ui/tokens/colors';
import { tap } from '@/ui/tokens/haptics';
import type { ExportPair } from './exportPairs';
import { printChat } from './printChat';

/** The system's share sheet doesn't open over a modal that is still leaving. */
const SHARE_DELAY_MS = 150;

type Props = {
  visible: boolean;
  onClose: () => void;
  pairs: readonly ExportPair[];
  org: string;
  user: string;
  chatTitle: string;
};

export function ExportSheet({ visible, onClose, pairs, ...info }: Props) {
  const t = useT();
  const timers = useTimers();
  const printed = useRef<string | null>(null);
  const [busy, setBusy] = useState(false);
  const [leftOut, setLeftOut] = useState<number[]>([]);
  const chosen = pairs.filter((_, index) => !leftOut.includes(index));

  function exportChosen() {
    setBusy(true);
    printChat(chosen, info)
      .then(
        (uri) => {
          printed.current = uri;
          onClose();
        },
        (error: unknown) => notifySaveFailed(error, 'bar'),
      )
      .finally(() => setBusy(false));
  }

  function afterClose() {
    onClose();
    setLeftOut([]);
    const uri = printed.current;
    printed.current = null;
    if (!uri) return;
    const share = () =>
      void shareAttachmentFile(uri, info.chatTitle, 'application/pdf').catch(() => {});
    timers.later(share, SHARE_DELAY_MS);
  }

  return (
    // Stays open while it prints: the file is shared on closing.
    <Sheet
      card
      name="chat_export"
      visible={visible}
      dirty={busy}
      title={t('chat.exportTitle')}
      onClose={afterClose}
    >
      <SheetScroll contentContainerStyle={styles.page}>
        <AppText variant="caption" style={styles.intro}>
          {t('chat.exportIntro')}
        </AppText>
        <CheckRow
          label={t('chat.selectAll')}
          checked={leftOut.length === 0}
          onPress={() => setLeftOut(leftOut.length === 0 ? [...pairs.keys()] : [])}
        />
        {pairs.map(({ question, answer }, index) => {
          const checked = !leftOut.includes(index);
          return (
            <CheckRow
              key={index}
              label={question}
              checked={checked}
              onPress={() =>
                setLeftOut(checked ? [...leftOut, index] : leftOut.filter((at) => at !== index))
              }
            >
              <AppText variant="caption" numberOfLines={1}>
                {answer.replace(/[*#`]/g, '')}
              </AppText>
            </CheckRow>
          );
        })}
      </SheetScroll>
      <SheetFooter
        label={t(busy ? 'dash.generating' : 'chat.exportBtn')}
        haptic={false}
        disabled={busy || chosen.length === 0}
        onPress={exportChosen}
      />
    </Sheet>
  );
}

type RowProps = { label: string; checked: boolean; onPress: () => void; children?: ReactNode };

function CheckRow({ label, checked, onPress, children }: RowProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={label}
      onPress={() => {
        tap();
        onPress();
      }}
      style={styles.row}
    >
      <View style={[styles.box, checked && styles.checked]}>
        {checked && <CheckIcon size={13} color={colors.card} strokeWidth={3.4} />}
      </View>
      <Private style={styles.texts}>
        <AppText variant="bodyMedium" numberOfLines={2}>
          {label}
        </AppText>
        {children}
      </Private>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { padding: 20, paddingTop: 14 },
  intro: { marginBottom: 6, fontSize: 13 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 13,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1.6,
    borderColor: colors.line,
  },
  checked: { borderColor: colors.brand, backgroundColor: colors.brand },
  texts: { flex: 1, gap: 3 },
});
