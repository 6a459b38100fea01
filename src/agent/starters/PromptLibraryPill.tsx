/*
 * Draws the primary pill that opens the prompt library; what opening means is left to the handler
 * it is given.
 */
import { useT } from '@/i18n/translate';
import { TemplatesIcon } from '@/ui/icons/icons';
import { colors } from '@/ui/tokens/colors';
import { AgentPill } from '../kit/AgentPill';

export function PromptLibraryPill({ onPress }: { onPress: () => void }) {
  const t = useT();
  return (
    <AgentPill
      kind="primary"
      label={t('agent.promptLibrary')}
      icon={<TemplatesIcon size={17} color={colors.card} />}
      onPress={onPress}
    />
  );
}
