/*
 * Opens the icon picker on the look suggested for a fixed name. Each draft the picker reports is
 * stored, and what lookBody makes of it is printed as JSON inside the page, so the effect of a
 * choice can be read at once.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { lookBody, lookDraft } from '@/looks/look';
import { IconPage } from '@/looks/picker/IconPage';
import { suggestLook } from '@/looks/suggestLook';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';

const NAME = 'Кофейня «Север»';
/**
 * Worked out once at module level, so the order passed to the picker is the same array on every
 * render.
 */
const { look, order } = suggestLook(NAME);

export default function IconPageSection() {
  const t = useT();
  const [draft, setDraft] = useState(lookDraft(look));
  return (
    <View style={styles.page}>
      <IconPage
        name={NAME}
        initial={draft}
        order={order}
        caption={t('dlist.lookMatched')}
        onDraft={setDraft}
      >
        <AppText testID="look-body" variant="caption" style={styles.body}>
          {JSON.stringify(lookBody(draft))}
        </AppText>
      </IconPage>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 20, backgroundColor: colors.card },
  body: { padding: 16, textAlign: 'center' },
});
