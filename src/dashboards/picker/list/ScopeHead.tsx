/*
 * Renders a scope's title as a heading with one line of text beside it: a dashboard's name if
 * given, otherwise a hint that depends on the scope.
 */
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { PRIVATE_VIEW_PROPS } from '@/ui/feedback/Private';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { listGroupTitle } from '@/ui/tokens/textStyles';
import { SCOPE_LABEL, type Scope } from '../sections';

/** "Mine" or "Shared", and beside it who sees that section, or else the dashboard in question. */
export function ScopeHead({ scope, dashboardName }: { scope: Scope; dashboardName?: string }) {
  const t = useT();
  // Only a dashboard's name gets the private props, as the hints are fixed translations. Both
  // checks look for undefined, so an empty name is still masked and doesn't fall back to the hint.
  return (
    <View style={styles.head}>
      <AppText role="heading" style={listGroupTitle}>
        {t(SCOPE_LABEL[scope])}
      </AppText>
      <View style={styles.side} {...(dashboardName === undefined ? null : PRIVATE_VIEW_PROPS)}>
        <AppText numberOfLines={1} style={styles.hint}>
          {dashboardName ?? t(scope === 'mine' ? 'dlist.mineHint' : 'dlist.sharedHint')}
        </AppText>
      </View>
    </View>
  );
}

/**
 * side may shrink, which lets a long name be cut to one line instead of pushing the title away.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 20,
  },
  side: { flexShrink: 1 },
  hint: { fontSize: 13, color: colors.textTertiary },
});
