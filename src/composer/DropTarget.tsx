/*
 * Listens for dragged files while its screen is focused and its scene active, and draws a dashed
 * overlay during a drag. The hook delivers the dropped files straight to `onFiles`; the overlay is
 * only a visual hint.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { useFileDrop } from '@/platform/files/fileDrop';
import { useSceneActive } from '@/ui/motion/sceneActivity';
import { useScreenFocused } from '@/ui/navigation/screenFocus';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { absoluteFill } from '@/ui/tokens/shape';

/** Takes files dropped on a browser's window, and covers its parent while they are being dragged. */
export function DropTarget({ onFiles }: { onFiles: (files: File[]) => void }) {
  const t = useT();
  const focused = useScreenFocused();
  const sceneActive = useSceneActive();
  // Both conditions matter when several composers are mounted: one on a screen without focus must
  // not take the files.
  const dragging = useFileDrop(focused && sceneActive, onFiles);
  // Comes after the hooks, so listening goes on while nothing is drawn.
  if (!dragging) return null;
  return (
    <View style={styles.target}>
      <AppText variant="bodyMedium" style={styles.title}>
        {t('chat.dropTitle')}
      </AppText>
      <AppText variant="caption">{t('chat.dropHint')}</AppText>
    </View>
  );
}

/**
 * The overlay ignores pointer events, so it never becomes the target of the drag itself.
 */
const styles = StyleSheet.create({
  target: {
    ...absoluteFill,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 27,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: colors.brand,
    backgroundColor: colors.brandSoft,
    pointerEvents: 'none',
  },
  title: { fontSize: 14, color: colors.brand },
});
