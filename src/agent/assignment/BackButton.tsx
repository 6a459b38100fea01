/*
 * Gives the shared circle button its back icon and translated label; the caller decides where a
 * press leads.
 */
import { useT } from '@/i18n/translate';
import { AgentCircleButton } from '../kit/AgentCircleButton';
import { AGENT_ICONS } from '../kit/AgentIcon';

export function BackButton({ onPress }: { onPress: () => void }) {
  const t = useT();
  return <AgentCircleButton label={t('common.back')} path={AGENT_ICONS.back} onPress={onPress} />;
}
