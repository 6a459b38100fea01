import { resolveServiceAddress } from '../network/serviceAddress';
import { buildSettings } from '../version/buildSettings';
import { links } from './links';
import type { PendingLink } from './links.types';

const PREFIX = resolveServiceAddress(buildSettings.telegramPrefix);

export function isBotLink(url: unknown): url is string {
  return typeof url === 'string' && PREFIX !== '' && url.startsWith(PREFIX);
}

/** False when nothing opened. The link is untrusted, so it is validated each time. */
export async function openBotLink(
  url: string,
  { open }: Pick<PendingLink, 'open'> = links,
): Promise<boolean> {
  return isBotLink(url) && open(url);
}
