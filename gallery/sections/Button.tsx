/*
 * Lays out the button in its states, each under a caption, with handlers that do nothing. Loading
 * is shown alone and together with disabled, to compare the two. Shine is shown once running by
 * itself and once held at 0.5, which gives a picture that stands still.
 */
import { View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { State, States } from '../States';

const nothing = () => {};

export default function ButtonSection() {
  // Short labels follow the chosen language. The long ones are written out below, so they stay
  // just as long in every language.
  const t = useT();
  return (
    <States>
      <State name="primary">
        <Button label={t('common.save')} onPress={nothing} />
      </State>
      <State name="ghost">
        <Button variant="ghost" label={t('common.cancel')} onPress={nothing} />
      </State>
      <State name="loading, and disabled as well">
        <View style={{ gap: 10 }}>
          <Button loading label={t('common.save')} onPress={nothing} />
          <Button loading disabled variant="ghost" label={t('common.save')} onPress={nothing} />
        </View>
      </State>
      <State name="disabled">
        <View style={{ gap: 10 }}>
          <Button disabled label={t('common.save')} onPress={nothing} />
          <Button disabled variant="ghost" label={t('common.save')} onPress={nothing} />
        </View>
      </State>
      <State name="shine: now and then, half-way">
        <Button shine label={t('common.save')} onPress={nothing} style={{ marginBottom: 10 }} />
        <Button shine shineProgress={0.5} label={t('common.save')} onPress={nothing} />
      </State>
      <State name="long texts">
        <View style={{ gap: 10 }}>
          <Button label="Башкаруу панелин үйдүн экранына чыгаруу" onPress={nothing} />
          <Button
            label="Bu gösterge panelini bütün ekip üyeleriyle hemen paylaş"
            onPress={nothing}
          />
        </View>
      </State>
    </States>
  );
}
