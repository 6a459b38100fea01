/*
 * Lists what the agent remembers for one organisation and lets those with edit rights add to it.
 * The screen loads the memory by orgId and reloads it through useForegroundReload; adding and
 * forgetting then patch the loaded data in place through replaceEntry, with no second request.
 * MemoryList groups the entries into titled sections and renders the cards, while the add sheet
 * stays mounted beside it and calls save.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { agent } from '@/api/agent/agent';
import type { MemoryEntry } from '@/api/agent/memory';
import { useImagePreview } from '@/composer/images/useImagePreview';
import { HEADER_ICONS, HeaderCircleButton } from '@/conversation/HeaderCircleButton';
import { useT } from '@/i18n/translate';
import { useLocalized } from '@/i18n/useLocalized';
import { useLoad } from '@/lib/async/useLoad';
import type { ScreenProps } from '@/lib/routes';
import { useMe } from '@/session/me';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { saveWithFeedback } from '@/ui/feedback/saveFeedback';
import { LazyRows } from '@/ui/lists/LazyRows';
import { LazyRowsScroll } from '@/ui/lists/LazyRowsScroll';
import { useRouteOrg } from '@/ui/navigation/routeOrg';
import { EMPTY_IMAGES } from '@/ui/placeholders/emptyImages';
import { EmptyState } from '@/ui/placeholders/EmptyState';
import { FailedBlock } from '@/ui/placeholders/FailedBlock';
import { PushHeader } from '@/ui/screen/PushHeader';
import { AppText } from '@/ui/text/AppText';
import { useForegroundReload } from '@/ui/timing/appActive';
import { useMinute } from '@/ui/timing/useMinute';
import { colors } from '@/ui/tokens/colors';
import { fonts } from '@/ui/tokens/fonts';
import { MemoryAddSheet } from './MemoryAddSheet';
import { MemoryCard, MemorySkeleton } from './MemoryCard';
import { memoryMeta, memorySections, memoryShort } from './memoryEntries';
import type { MemoryFile } from './pickMemoryFile';

/** What the agent remembers about the organisation. */
export default function AgentMemoryScreen({
  params: { orgId },
  navigation,
}: ScreenProps<'agent-memory'>) {
  const t = useT();
  const org = useRouteOrg(orgId, navigation);
  const { status, data, retry, refresh, setData } = useLoad(orgId, () => agent.memory.list(orgId));
  useForegroundReload(refresh);
  const [adding, setAdding] = useState(false);
  // Until data arrives there are no entries and no right to edit, so the add button stays away
  // during loading and after a failed first load.
  const { entries = [], can_edit: canEdit = false } = data ?? {};
  // An unknown organisation name and a zero count are both falsy and get filtered out, which
  // leaves no stray comma in the header.
  const caption = [org?.name, entries.length > 0 && t('agent.memCount', { n: entries.length })];
  // One action for two places: the header's plus button and the empty state.
  const add = { label: t('agent.memAdd'), onPress: () => setAdding(true) };

  // Adds, replaces or removes, depending on what is passed. With entries a and b, passing b's id
  // and a new b gives b, a; passing b's id and an empty array gives just a. The updater form works
  // on the latest data, so a change made while a request was under way isn't lost.
  function replaceEntry(id: string, added: MemoryEntry[]) {
    setData((memory) => ({
      ...memory,
      entries: [...added, ...memory.entries.filter((entry) => entry.id !== id)],
    }));
  }

  // Has no catch on purpose: the sheet's form needs the rejection to report the failure and stay
  // open. The id comes from the server's entry, and filtering by it avoids a duplicate if the list
  // already holds that entry.
  async function save(text: string, file: MemoryFile | null) {
    const entry = await agent.memory.add(orgId, { text, file });
    replaceEntry(entry.id, [entry]);
  }

  async function forget({ id }: MemoryEntry) {
    const { ok } = await saveWithFeedback(() => agent.memory.remove(orgId, id), {
      saved: t('agent.memForgotten'),
      failed: t('agent.memForgetFailed'),
    });
    // The card leaves the list only after the server has removed the entry; on failure it stays
    // where it was.
    if (ok) replaceEntry(id, []);
  }

  // Forgetting is destructive, so it starts from the confirm sheet's action and not from the card
  // directly.
  function offerForget(entry: MemoryEntry) {
    confirmSheet({
      title: memoryShort(entry.text),
      actions: [
        { label: t('agent.memForget'), destructive: true, onPress: () => void forget(entry) },
      ],
    });
  }

  // The empty state also asks for the ready status, because entries is empty during loading and
  // after an error too. The add sheet is keyed by orgId, so another organisation gets a newly
  // mounted one.
  return (
    <View style={styles.screen}>
      <PushHeader
        masked
        title={t('agent.memTitle')}
        caption={caption.filter(Boolean).join(', ')}
        onBack={navigation.goBack}
        right={canEdit && <HeaderCircleButton {...add} path={HEADER_ICONS.plus} />}
      />
      {status === 'loading' && <MemorySkeleton label={t('common.loading')} />}
      {status === 'error' && <FailedBlock fill text={t('agent.memLoadError')} onRetry={retry} />}
      {status === 'ready' && entries.length === 0 && (
        <EmptyState
          fill
          image={EMPTY_IMAGES.rules}
          title={t('agent.memEmptyTitle')}
          sub={t('agent.memEmptyText')}
          action={canEdit ? add : undefined}
        />
      )}
      {entries.length > 0 && (
        <MemoryList orgId={orgId} entries={entries} canEdit={canEdit} onActions={offerForget} />
      )}
      <MemoryAddSheet key={orgId} visible={adding} onClose={() => setAdding(false)} onSave={save} />
    </View>
  );
}

type ListProps = {
  orgId: string;
  entries: MemoryEntry[];
  canEdit: boolean;
  onActions: (entry: MemoryEntry) => void;
};

/**
 * Renders only when there is at least one entry. Without edit rights the footer gains a sentence
 * saying so.
 */
function MemoryList({ orgId, entries, canEdit, onActions }: ListProps) {
  const t = useT();
  // A single now feeds both the sections and each card's meta, so a card's time and the section it
  // falls in are judged by the same moment.
  const now = useMinute();
  // Goes into each file's source key together with the organisation and entry ids, which keeps the
  // keys of different accounts apart.
  const userId = useMe().userId ?? '';
  const paddingBottom = useSafeAreaInsets().bottom + 32;
  const sections = useLocalized(memorySections)(entries, now);
  const metaOf = useLocalized(memoryMeta);
  // One viewer serves all the cards; it is rendered next to the scroll view, not inside it.
  const { openImage, imageViewer } = useImagePreview();

  return (
    <>
      <LazyRowsScroll contentContainerStyle={[styles.content, { paddingBottom }]}>
        {sections.map((section) => (
          <View key={section.key} style={styles.section}>
            <AppText role="heading" style={styles.title}>
              {section.title}
            </AppText>
            <LazyRows gap={styles.section.gap}>
              {section.entries.map((entry) => (
                <MemoryCard
                  key={entry.id}
                  entry={entry}
                  meta={metaOf(entry, now)}
                  source={{
                    key: [userId, orgId, 'memory', entry.id],
                    url: agent.memory.fileUrl(orgId, entry.id) ?? '',
                  }}
                  onOpenPhoto={(uri) => openImage({ uri })}
                  onActions={onActions}
                />
              ))}
            </LazyRows>
          </View>
        ))}
        <AppText style={styles.footer}>
          {t('agent.memFooter')}
          {!canEdit && ` ${t('agent.memReadOnly')}`}
        </AppText>
      </LazyRowsScroll>
      {imageViewer}
    </>
  );
}

/**
 * The section's gap is read twice, as a style between title and rows and as the gap prop of
 * LazyRows, so changing it moves both.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.bg },
  content: { gap: 20, padding: 16 },
  section: { gap: 10 },
  title: { fontFamily: fonts.bodySemi },
  footer: { paddingHorizontal: 4, fontSize: 13, lineHeight: 18, color: colors.textTertiary },
});
