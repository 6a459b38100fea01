import { resolveServiceAddress } from '../network/serviceAddress';
import { buildSettings } from '../version/buildSettings';
import { links } from './links';

const PREFIX = resolveServiceAddress(buildSettings.telegramPrefix);

export function isBotLink(url: unknown): url is string {
  return typeof url === 'string' && PREFIX !== '' && url.startsWith(PREFIX);
}

/** False when nothing opened. The link is untrusted, so it is validated each time. */
export async function openBotLink(url: string): Promise<boolean> {
  return isBotLink(url) && links.open(url);
}
