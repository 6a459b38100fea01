import { buildSettings } from '@/platform/version/buildSettings';

const LATIN: Record<string, string> = Object.fromEntries(
  (
    'а a б b в v г g д d е e ё e ж zh з z и i й y к k л l м m н n о o п p р r с s т t у u ф f х h ц ts ' +
    'ч ch ш sh щ sch ы y э e ю yu я ya қ q ғ g ң n ү u ұ u ө o ә a і i һ h'
  )
    .match(/\S+ \S+/g)
    ?.map((pair) => pair.split(' ')) ?? [],
);

/**
 * What an invitation of the offline demo looks like; nobody is invited by it.
 *
 * @public The demo has no screen that shows it.
 */
export function inviteLink(orgName: string): string {
  const latin = Array.from(orgName.toLowerCase(), (letter) => LATIN[letter] ?? letter).join('');
  const slug = latin
    .replace(/[ъь]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');
  return `${buildSettings.linkHost}/i/${slug || 'org'}-x7f2`;
}
