import { StyleSheet, View } from 'react-native';
import type { PluginRef } from '@/api/dashboards/liveWidgets';
import { LOGO_CORNER, SysLogo } from '@/data/catalogue/SysLogo';
import { systemFor } from '@/data/catalogue/systemFor';
import { lineIcon } from '@/ui/icons/lineIcon';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';

export const PlugIcon = lineIcon('M9 2v5M15 2v5M6 7h12v5a6 6 0 0 1-12 0V7zM12 18v4', {
  size: 16,
  color: colors.warn,
  strokeWidth: 2,
});

/** A data source's logo. Unlike `SysLogo`'s, its fallback letters scale down with the plate. */
export function PluginMark({ plugin, size = 22 }: { plugin: PluginRef; size?: number }) {
  const sys = systemFor(plugin);
  if (sys.logo || sys.glyph === 'weather') return <SysLogo sys={sys} size={size} />;
  const plate = { width: size, height: size, borderRadius: size * LOGO_CORNER };
  return (
    <View aria-hidden style={[styles.plate, plate, { backgroundColor: sys.bg }]}>
      <AppText
        allowFontScaling={false}
        style={[styles.letters, { fontSize: size * 0.4, lineHeight: size * 0.5 }]}
      >
        {sys.mark.toUpperCase()}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  plate: { alignItems: 'center', justifyContent: 'center' },
  letters: { fontFamily: fonts.bodyBold, color: colors.card },
});
