import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '../../src/i18n/translate';
import { Button } from '../../src/ui/controls/Button';
import { ToastHost } from '../../src/ui/feedback/ToastHost';
import { MoreIcon } from '../../src/ui/icons/icons';
import { usePullRefreshControl } from '../../src/ui/refresh/pullRefresh';
import { PushHeader } from '../../src/ui/screen/PushHeader';
import { StickyFooter } from '../../src/ui/screen/StickyFooter';
import { AppText } from '../../src/ui/text/AppText';
import { cardBase, iconCircleBtn } from '../../src/ui/tokens/shape';

const nothing = () => {};

/** A whole screen; every second refresh fails. */
export default function PushedScreenSection() {
  const t = useT();
  const loads = useRef(0);
  const [loaded, setLoaded] = useState(0);

  const refreshControl = usePullRefreshControl(async () => {
    loads.current += 1;
    await new Promise((resolve) => setTimeout(resolve, 1500));
    if (loads.current % 2 === 0) throw new Error('No connection');
    setLoaded(loads.current);
  });

  return (
    <View style={styles.screen}>
      <PushHeader
        title="Башкаруучулардын жана кызматкерлердин укуктары"
        caption="Ысык-Көл, Чолпон-Ата"
        onBack={nothing}
        right={
          <View style={iconCircleBtn}>
            <MoreIcon />
          </View>
        }
      />
      <ScrollView refreshControl={refreshControl} contentContainerStyle={styles.content}>
        <AppText testID="loaded">Loaded {loaded}</AppText>
        {Array.from({ length: 9 }, (_, index) => (
          <View key={index} style={styles.card} />
        ))}
      </ScrollView>
      <StickyFooter>
        <Button label={t('common.save')} onPress={nothing} />
      </StickyFooter>
      <ToastHost />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, gap: 12 },
  card: { ...cardBase, height: 110 },
});
