/*
 * Renders the shared sample texts through Markdown, one card for each combination of props. The
 * same report comes twice, plain and with a selection handler, so that the two can be compared;
 * the other texts use the rich form, with a lead or highlights on some.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Markdown } from '@/ui/markdown/Markdown';
import { AppText } from '@/ui/text/AppText';
import { cardBase } from '@/ui/tokens/shape';
import { answer, broken, plans, report, tables } from '../answers';
import { State, States } from '../States';

export default function MarkdownSection() {
  // Holds the last passage reported by the second card, which prints it below its text. It is
  // empty until something is selected.
  const [fragment, setFragment] = useState('');
  return (
    <States>
      <State name="plain">
        <View style={card}>
          <Markdown>{report}</Markdown>
        </View>
      </State>
      <State name="joined, so that a passage can reach across blocks">
        <View style={card}>
          <Markdown onSelectFragment={setFragment}>{report}</Markdown>
          <AppText variant="caption">{`Selected: ${fragment}`}</AppText>
        </View>
      </State>
      <State name="answer with a lead and highlights">
        <View style={card}>
          <Markdown rich lead highlight>
            {answer}
          </Markdown>
        </View>
      </State>
      <State name="plans, callout and review">
        <View style={card}>
          <Markdown rich>{plans}</Markdown>
        </View>
      </State>
      <State name="tables: folded, scrolling">
        <View style={card}>
          <Markdown rich>{tables}</Markdown>
        </View>
      </State>
      <State name="broken">
        <View style={card}>
          <Markdown rich highlight>
            {broken}
          </Markdown>
        </View>
      </State>
    </States>
  );
}

/**
 * Can stand below the component because it is read only during rendering, when the module has
 * finished loading. Reading it at module level above this line would throw.
 */
const card = { ...cardBase, padding: 16 };
