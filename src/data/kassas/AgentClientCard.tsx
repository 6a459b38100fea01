/*
 * Shows whether an organisation has a client id and lets the user enter or replace it. The id read
 * from the loaded data drives the dot, the texts and the button's label; the only local state is
 * whether the edit sheet is open. Saving sends the new id and then reloads, and the reloaded data
 * is what updates the card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { kassas } from '@/api/data/kassas';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { RenameSheet } from '@/ui/sheet/RenameSheet';
import { AppText } from '@/ui/text/AppText';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { cardBase } from '@/ui/tokens/shape';
import { Dot } from '../status/Dot';
import { useKassas } from './useKassas';

/** Lets the support team tie an organisation to its client record in the admin console. */
export function AgentClientCard({ orgId }: { orgId: string }) {
  const t = useT();
  const { data, refresh } = useKassas(orgId, { poll: false });
  const [editing, setEditing] = useState(false);
  // Renders nothing until data is there, so an organisation isn't shown as unlinked before its id
  // is known. It stands after the hooks because React needs them called in the same order on each
  // render.
  if (!data) return null;
  // A missing id becomes an empty string, which counts as unlinked below and also starts the sheet
  // with an empty field.
  const id = data.agent_client_id ?? '';

  // Reloading starts only after the link call has succeeded; if that rejects, the error goes to
  // the caller of onSave. The reload isn't awaited, so saving doesn't wait for it.
  async function link(text: string) {
    await kassas.link(orgId, text);
    void refresh();
  }

  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <Dot size={8} color={id ? colors.ok : colors.warn} />
        <AppText style={styles.title}>
          {t(id ? 'mng.kassa.agentLinked' : 'mng.kassa.agentUnlinked')}
        </AppText>
      </View>
      <AppText style={styles.sub}>
        {id ? t('mng.kassa.agentClientId', { id }) : t('mng.kassa.agentHint')}
      </AppText>
      <Button
        variant="ghost"
        label={t(id ? 'mng.kassa.agentRelink' : 'mng.kassa.agentLink')}
        onPress={() => setEditing(true)}
        style={styles.button}
      />
      <RenameSheet
        visible={editing}
        title={t('mng.kassa.agentPrompt')}
        subjectId="agentClient"
        initialName={id}
        savedMessage={t('mng.kassa.agentLinked')}
        onSave={link}
        onClose={() => setEditing(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...cardBase, gap: 4, marginBottom: 12, padding: 14 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontFamily: fonts.bodySemi },
  sub: { fontSize: 13, lineHeight: 18, color: colors.textSecondary },
  button: { marginTop: 8, paddingVertical: 10 },
});
