import { createContext, type ReactNode, use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '../feedback/Private';
import { ChevronLeftIcon } from '../icons/icons';
import { AppText } from '../text/AppText';
import { colors } from '../tokens/colors';
import { fonts } from '../tokens/fonts';
import { tap } from '../tokens/haptics';
import { iconCircleBtn } from '../tokens/shape';
import { headerPadding } from './layoutOffsets';

const BOTTOM_PADDING = 12;

/** True where the header is at the root and has nothing to go back to. */
export const PushHeaderRootContext = createContext(false);

/** The height of a header with one row, known before it is laid out. */
export function pushHeaderHeight(topInset: number): number {
  return headerPadding(topInset) + iconCircleBtn.height + BOTTOM_PADDING;
}

type PushHeaderProps = {
  title?: string;
  caption?: string | null;
  onBack?: () => void;
  right?: ReactNode;
  /** Hides title and caption from screen recordings. */
  masked?: boolean;
  /** Leaves the background and divider to the host. */
  material?: boolean;
  /** For a header inside a page, away from the top of the screen. */
  compact?: boolean;
  children?: ReactNode;
};

export function PushHeader({
  title,
  caption,
  onBack,
  right,
  masked = false,
  material = false,
  compact = false,
  children,
}: PushHeaderProps) {
  const { top } = useSafeAreaInsets();
  const atRoot = use(PushHeaderRootContext);
  return (
    <View
      style={[
        styles.header,
        !material && styles.surface,
        { paddingTop: compact ? 8 : headerPadding(top) },
      ]}
    >
      <View style={styles.row}>
        {!atRoot && <BackButton onBack={onBack} />}
        <View style={styles.texts} {...(masked && PRIVATE_VIEW_PROPS)}>
          <AppText role={title ? 'heading' : undefined} numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          {caption != null && (
            <AppText variant="caption" numberOfLines={1}>
              {caption}
            </AppText>
          )}
        </View>
        {right}
      </View>
      {children}
    </View>
  );
}

function BackButton({ onBack }: Pick<PushHeaderProps, 'onBack'>) {
  const t = useT();
  return (
    <Pressable
      testID="push-header-back"
      accessibilityRole="button"
      accessibilityLabel={t('common.back')}
      style={iconCircleBtn}
      onPress={() => {
        tap();
        onBack?.();
      }}
    >
      <ChevronLeftIcon />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  header: { zIndex: 2, paddingHorizontal: 16, paddingBottom: BOTTOM_PADDING },
  surface: {
    backgroundColor: colors.bg,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, minWidth: 0 },
  title: { fontFamily: fonts.bodyBold, fontSize: 18 },
});
