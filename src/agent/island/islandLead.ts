import type { IslandLead } from '@/lib/pages/islandProtocol';
import { createSessionStore } from '@/lib/state/sessionReset';

const lead = createSessionStore<IslandLead | null>(null);

/** The agent that the island's window follows, for the header's subtitle. */
export const setIslandLead = lead.setIfChanged;
export const useIslandLead = lead.useValue;
