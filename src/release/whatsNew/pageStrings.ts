/*
 * Builds the tables of translated texts that go into the release pages, keyed by the names the
 * pages use. The merge cover takes the tab labels alone; the tour adds texts borrowed from the
 * app, a few made with sample numbers, and its own. The texts are translated at the time of the
 * call, so a caller that keeps the table keeps that language.
 */
import { capitalized } from '@/i18n/capitalized';
import type { TextKey } from '@/i18n/dictionary';
import { getLocale } from '@/i18n/locale';
import { textKeys } from '@/i18n/messages';
import { fmtDecimal } from '@/i18n/numbers';
import { t } from '@/i18n/translate';
import { HOME_TABS } from '@/ui/screen/homeTabs';

/**
 * Made-up figures for the sample presentation: 5 pages, and 1.2 MB formatted to one decimal.
 */
const SAMPLE_DECK = { slides: 5, megabytes: 1.2 };

/** The app's own texts that the miniature screens show. The page fills their placeholders. */
const BORROWED = {
  'ui.header': 'agent.headerTitle',
  'ui.allTasks': 'agent.allTasks',
  'ui.new': 'agent.asgNewBlock',
  'ui.dialogs': 'agent.historyTitle',
  'ui.today': 'common.today',
  'ui.composer': 'agent.composerPlaceholder',
  'ui.newDialog': 'agent.newDialog',
  'ui.dialog': 'agent.dialogSubtitle',
  'ui.thinking': 'agent.rowThinking',
  'ui.when': 'agent.asgWhen',
  'ui.objects': 'agent.asgPoints',
  'ui.what': 'agent.asgWhat',
  'ui.enable': 'agent.asgLaunch',
  'ui.edit': 'common.edit',
  'ui.enabled': 'agent.asgLaunched',
  'ui.firstRun': 'agent.enabledFirstRun',
  'ui.here': 'agent.enabledHere',
  'ui.askAbout': 'agent.asgThreadPlaceholder',
  'ui.building': 'agent.threadBuilding',
  'ui.watch': 'agent.deckView',
  'ui.presentation': 'notif.presentationTitle',
  'ui.ask': 'agent.reviewAskPlaceholder',
  'ui.memTitle': 'agent.memTitle',
  'ui.last30': 'chat.historyGroupMonth',
  'ui.memFooter': 'agent.memFooter',
} satisfies Record<string, TextKey>;

/**
 * A tab with the key 'agents' would come out as 'ui.tab.agents'.
 */
export function tabStrings(): Record<string, string> {
  return Object.fromEntries(HOME_TABS.map(({ key, label }) => [`ui.tab.${key}`, t(label)]));
}

export function whatsNewStrings(): Record<string, string> {
  // The tour's own texts are found by prefix, so a new 'release.wn.' key needs no entry here. Only
  // 'release.' is cut off below: 'release.wn.title' would reach the page as 'wn.title', which
  // can't clash with the 'ui.' names.
  const ownKeys = textKeys(getLocale()).filter((key) => key.startsWith('release.wn.'));
  return {
    ...tabStrings(),
    ...Object.fromEntries(Object.entries(BORROWED).map(([name, key]) => [name, t(key)])),
    'ui.count': t('agent.asgWorking', { n: 3 }),
    'ui.answering': `${t('agent.inputThinking')}…`,
    'ui.deckMeta': deckMeta(),
    'ui.memCount': t('agent.memCount', { n: 3 }),
    ...Object.fromEntries(ownKeys.map((key) => [key.replace(/^release\./, ''), t(key)])),
  };
}

function deckMeta(): string {
  const line = [
    t('notif.presentationPortrait'),
    t('notif.presentationPages', { n: SAMPLE_DECK.slides }),
    t('notif.presentationSizeMb', { n: fmtDecimal(SAMPLE_DECK.megabytes, 1) }),
  ].join(' · ');
  // Applied after joining, so it treats the three parts as one line.
  return capitalized(line);
}
