/*
 * Shows the text styles with samples in several languages, then tries out text selection. Two
 * selectable passages report into the same `fragment` state, and a quote button copies that into
 * `asked`. The caption between guillemets shows the quoted text once there is one, and the live
 * selection until then.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { AppText } from '@/ui/text/AppText';
import { SelectableText } from '@/ui/text/SelectableText';
import { fonts } from '@/ui/tokens/fonts';
import { State, States } from '../States';

/**
 * Only the values are rendered; the keys just tell which language a sample is in. The text itself
 * is used as the React key, so two samples must not be identical.
 */
const HEADING = {
  ru: 'Выручка за неделю',
  ky: 'Жумалык түшкөн акча',
  kk: 'Апталық түсім өсіп келеді',
  tr: 'Haftalık ciro güçlü',
};

export default function TextSection() {
  const t = useT();
  // Holds the latest fragment reported by either passage, with no record of which one it came
  // from. An empty fragment hides the quote button, so an empty quote cannot be taken.
  const [fragment, setFragment] = useState('');
  // Once set, this takes precedence over the live selection. If "12" is quoted and "sepet" is
  // selected next, the caption stays at «12» until the button is pressed again.
  const [asked, setAsked] = useState('');
  return (
    <States>
      <State name="headings">
        {Object.values(HEADING).map((text) => (
          <AppText key={text} variant="display">
            {text}
          </AppText>
        ))}
      </State>
      <State name="the other variants">
        <AppText variant="title">Бүгүнкү көрсөткүчтөр</AppText>
        <AppText>Şubelerin günlük cirosu ve ortalama sepet tutarı</AppText>
        <AppText variant="bodyMedium">Şubelerin günlük cirosu ve ortalama sepet tutarı</AppText>
        <AppText variant="caption">Акыркы жаңыртуу беш мүнөт мурун</AppText>
      </State>
      <State name="digits of one width">
        <AppText tabular>1 111 111 ₸</AppText>
        <AppText tabular>8 888 888 ₸</AppText>
      </State>
      <State name="selectable">
        <View style={{ gap: 8 }}>
          <SelectableText
            testID="first"
            style={{ fontFamily: fonts.body, fontSize: 15 }}
            onSelectFragment={setFragment}
          >
            Түшкөн акча <AppText style={{ fontFamily: fonts.bodyBold }}>12 пайызга</AppText> өстү
          </SelectableText>
          <SelectableText
            testID="second"
            style={{ fontFamily: fonts.body, fontSize: 15 }}
            onSelectFragment={setFragment}
          >
            Ortalama sepet tutarı değişmedi
          </SelectableText>
          <AppText testID="fragment" variant="caption">
            «{asked || fragment}»
          </AppText>
          {fragment !== '' && (
            <Button variant="ghost" label={t('chat.quote')} onPress={() => setAsked(fragment)} />
          )}
        </View>
      </State>
    </States>
  );
}
