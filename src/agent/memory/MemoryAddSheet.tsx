/*
 * Offers a form for a new memory: a required text and at most one photo or document. The outer
 * sheet handles visibility and gives the form a key per opening, while the form holds the input,
 * runs the pickers and sends the result to onSave. A successful save closes the sheet; a failed
 * one leaves it open with what was entered. Text and file live in kept inputs, which are told how
 * each save ended.
 */
import { Image, StyleSheet, View } from 'react-native';
import { FileCard } from '@/composer/files/FileCard';
import { useT } from '@/i18n/translate';
import { useMountGuard } from '@/lib/async/useMountGuard';
import { useSingleFlight } from '@/lib/async/useSingleFlight';
import { files } from '@/platform/files/files';
import { GROWS_WITH_TEXT } from '@/platform/input/growingField';
import { Button } from '@/ui/controls/Button';
import { TapTarget } from '@/ui/controls/TapTarget';
import { Private } from '@/ui/feedback/Private';
import { notifySaveFailed, saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { CloseIcon, CameraIcon, DocumentIcon } from '@/ui/icons/icons';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { useOpeningKey } from '@/ui/sheet/openingKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { SheetTextInput } from '@/ui/sheet/sheetContent';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { disc } from '@/ui/tokens/shape';
import { AgentPill } from '../kit/AgentPill';
import { MEMORY_TEXT_LIMIT } from './memoryEntries';
import { pickMemoryDocument, pickMemoryPhoto, type MemoryFile } from './pickMemoryFile';

type Props = {
  onClose: () => void;
  /** Rejects on failure. */
  onSave: (text: string, file: MemoryFile | null) => Promise<void>;
};

export function MemoryAddSheet({ visible, ...props }: Props & { visible: boolean }) {
  const t = useT();
  // A changed key mounts a new form, so the saving flag and the mount guard of an earlier opening
  // don't carry over.
  const opening = useOpeningKey(visible);
  return (
    <Sheet visible={visible} title={t('agent.memAdd')} onClose={props.onClose}>
      <MemoryForm key={opening} {...props} />
    </Sheet>
  );
}

function MemoryForm({ onClose, onSave }: Props) {
  const t = useT();
  const [text, setText, settleText] = useKeptInput('memory/text', '');
  const [file, setFile, settleFile] = useKeptInput<MemoryFile | null>('memory/file', null);
  // While saving is true, the pickers and the remove button are disabled, so the attachment can't
  // be changed during the request.
  const [saving, runAlone] = useSingleFlight();
  const isMounted = useMountGuard();

  // Null from a picker leaves the current file alone. The failure handler is the second argument
  // of then, so it hears about a rejected picker and not about errors from setFile.
  function pick(picker: () => Promise<MemoryFile | null>) {
    picker().then((picked) => picked && setFile(picked), notifySaveFailed);
  }

  // Start it through runAlone, as the button does, so that saves don't overlap. The text is
  // trimmed only here, which leaves the spaces in the field while typing; the button is disabled
  // for blank text, so a file can't be saved on its own.
  async function save() {
    const { ok } = await saveWithFeedback(() => onSave(text.trim(), file), {
      saved: t('agent.memSaved'),
      failed: t('agent.memSaveFailed'),
    });
    // Both inputs must get the same result, or the text and its file would part ways after a save.
    settleText(ok);
    settleFile(ok);
    // The form may be gone by the time the request ends. If the sheet has been opened again
    // meanwhile, an unguarded call would close that new form under the user.
    if (ok && isMounted()) onClose();
  }

  return (
    <View style={styles.form}>
      <SheetTextInput
        autoFocus
        multiline
        value={text}
        onChangeText={setText}
        maxLength={MEMORY_TEXT_LIMIT}
        aria-label={t('agent.memAdd')}
        placeholder={t('agent.memAddPlaceholder')}
        placeholderTextColor={colors.textTertiary}
        style={styles.field}
      />
      {file ? (
        <Private style={styles.attachment}>
          {file.kind === 'photo' ? (
            <Image source={{ uri: files.loadableUri(file.uri) }} style={styles.thumbnail} />
          ) : (
            <FileCard compact name={file.name} size={file.size} />
          )}
          <TapTarget
            aria-label={t('chat.attachRemove')}
            disabled={saving}
            hitSlop={10}
            onPress={() => setFile(null)}
            style={styles.remove}
          >
            <CloseIcon size={12} color={colors.card} />
          </TapTarget>
        </Private>
      ) : (
        <View style={styles.attach}>
          <View style={styles.pickers}>
            <AgentPill
              kind="plain"
              icon={<CameraIcon size={18} color={colors.text} />}
              label={t('chat.attachPhoto')}
              disabled={saving}
              onPress={() => pick(pickMemoryPhoto)}
            />
            <AgentPill
              kind="plain"
              icon={<DocumentIcon size={18} color={colors.text} />}
              label={t('chat.attachFile')}
              disabled={saving}
              onPress={() => pick(pickMemoryDocument)}
            />
          </View>
          <AppText style={styles.hint}>{t('agent.memAttachHint')}</AppText>
        </View>
      )}
      <Button
        label={t('common.save')}
        haptic={false}
        disabled={!text.trim()}
        loading={saving}
        onPress={() => void runAlone(save)}
      />
    </View>
  );
}

/**
 * The field starts at 112 high and stops growing at 220. The attachment's padding of 6 at the top
 * and right lets the remove button, pinned to the corner of the padded box, overhang the thumbnail
 * without leaving its parent. That button is 22 wide, and its hitSlop of 10 on each side makes the
 * touch area 42.
 */
const styles = StyleSheet.create({
  form: { gap: 14 },
  field: {
    ...GROWS_WITH_TEXT,
    minHeight: 112,
    maxHeight: 220,
    padding: 14,
    borderRadius: 16,
    backgroundColor: colors.bg,
    textAlignVertical: 'top',
    fontFamily: fonts.body,
    fontSize: 16,
    color: colors.text,
  },
  attach: { gap: 8 },
  pickers: { flexDirection: 'row', gap: 8 },
  hint: { fontSize: 13, color: colors.textTertiary },
  attachment: { alignSelf: 'flex-start', maxWidth: '100%', paddingTop: 6, paddingRight: 6 },
  thumbnail: { width: 72, height: 72, borderRadius: 14 },
  remove: {
    ...disc(22),
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.text,
  },
});
