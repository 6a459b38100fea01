import { useEffect } from 'react';
import { useAgentSection } from '@/session/agentSection';
import { useMe } from '@/session/me';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { useLingering } from '@/ui/motion/lingering';
import { agentsReplaceChat } from '@/ui/screen/homeTabs';
import { closeWhatsNew, RELEASE_AT, showPendingWhatsNew, useWhatsNew } from './whatsNew';

// Inline: while the code can't be fetched the app stays usable, and the release stays pending.
const WhatsNewScreen = lazyScreen(() => import('./WhatsNewScreen'), null, { inline: true });

/**
 * How long the closed screen still lies over the app, most of it invisibly: the tap guard doesn't hear of presses in
 * its page, so a second tap on the button that closed it would hit what is below.
 */
const LINGER_MS = 500;

/** Opens a pending release once the tabs are merged as it says, and shows the screen over the app. */
export function WhatsNewHost() {
  const { pending, open, closable } = useWhatsNew();
  const merged = agentsReplaceChat({ agentEnabled: useAgentSection().tabEnabled });
  const { createdAt } = useMe();

  useEffect(() => {
    if (!pending || !merged || !createdAt) return;
    if (Date.parse(createdAt) >= RELEASE_AT) closeWhatsNew();
    else showPendingWhatsNew();
  }, [pending, merged, createdAt]);

  const { drawn, leaving } = useLingering(open ? closable : null, LINGER_MS);
  return drawn === null ? null : <WhatsNewScreen closable={drawn} leaving={leaving} />;
}
