/*
 * Fills a dialog that has no messages yet. With the keyboard up it shows examples to pick from,
 * otherwise the full welcome. Both draw on the same suggestions and report a choice through
 * onPick, which takes plain text.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { ChatTenant } from '@/session/chatTenant';
import { useCurrentOrgObject } from '@/session/currentOrg';
import { useKeyboardShown } from '@/ui/keyboard/keyboardShown';
import { emptyCenterGrow } from '@/ui/tokens/textStyles';
import { AgentFocusExamples } from '../starters/AgentFocusExamples';
import { AgentWelcome } from '../starters/AgentWelcome';
import {
  useAgentSuggestions,
  useAgentSuggestionsState,
  useAgentWatch,
} from '../stores/suggestions';

type Props = { tenant: ChatTenant; onPick: (text: string) => void };

export function NewDialogBody({ tenant, onPick }: Props) {
  const suggestions = useAgentSuggestions(tenant, true);
  const watch = useAgentWatch(tenant);
  const state = useAgentSuggestionsState(tenant);
  // Undefined without a current organisation, and passed on as such.
  const industry = useCurrentOrgObject()?.industry;
  const typing = useKeyboardShown();

  // The hooks sit above this branch, so switching with the keyboard keeps their order and the data
  // already loaded.
  if (typing) {
    return (
      <AgentFocusExamples
        suggestions={suggestions}
        loading={state === 'loading'}
        industry={industry}
        onPick={onPick}
      />
    );
  }
  // With taps set to handled, a press on an example reaches it instead of merely closing the
  // keyboard.
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <AgentWelcome
        suggestions={suggestions}
        watch={watch}
        state={state}
        industry={industry}
        onExample={onPick}
        onTemplate={onPick}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ content: { ...emptyCenterGrow, paddingVertical: 16 } });
