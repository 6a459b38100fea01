/*
 * Holds a table of line-icon paths and draws one of them, or another path, at a chosen size and
 * colour.
 */
import { LinePath } from '@/ui/icons/lineIcon';
import { colors } from '@/ui/tokens/colors';

/**
 * `as const` makes the names a closed set of literal strings, so a misspelt icon name does not
 * compile.
 */
export const AGENT_ICONS = {
  back: 'M15 5l-7 7 7 7',
  tasks: 'M5 7h14M5 12h14M5 17h14',
  gear: 'M10.2 2.5h3.6l.6 2.9 2.1 1.2 2.8-.9 1.8 3.1-2.2 2v2.4l2.2 2-1.8 3.1-2.8-.9-2.1 1.2-.6 2.9h-3.6l-.6-2.9-2.1-1.2-2.8.9-1.8-3.1 2.2-2v-2.4l-2.2-2 1.8-3.1 2.8.9 2.1-1.2zM15 12a3 3 0 1 1-6 0 3 3 0 0 1 6 0',
  search: 'M17.5 11a6.5 6.5 0 1 1-13 0 6.5 6.5 0 0 1 13 0M16 16l4.5 4.5',
  chat: 'M5 5h14a1 1 0 0 1 1 1v9a1 1 0 0 1-1 1H9l-5 4V6a1 1 0 0 1 1-1z',
  chev: 'M9 6l6 6-6 6',
  pin: 'M12 16v5M7 4h10l-1.5 6.5 3 3.5h-13l3-3.5z',
  close: 'M6 6l12 12M18 6L6 18',
} as const;

type Props = { path: string; size?: number; color?: string };

export function AgentIcon({ path, size = 21, color = colors.text }: Props) {
  return <LinePath path={path} size={size} color={color} strokeWidth={1.7} />;
}
