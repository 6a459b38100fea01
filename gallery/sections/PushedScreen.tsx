/*
 * Lays out a full-height screen with a long title, a scrolling list of blank cards, a sticky
 * footer and a toast host. Pulling the list runs a simulated load, whose attempt number appears
 * above the cards when it succeeds.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useT } from '@/i18n/translate';
import { Button } from '@/ui/controls/Button';
import { ToastHost } from '@/ui/feedback/ToastHost';
import { MoreIcon } from '@/ui/icons/icons';
import { usePullRefreshControl } from '@/ui/refresh/pullRefresh';
import { PushHeader } from '@/ui/screen/PushHeader';
import { StickyFooter } from '@/ui/screen/StickyFooter';
import { AppText } from '@/ui/text/AppText';
import { cardBase, iconCircleBtn } from '@/ui/tokens/shape';

/**
 * The back and save buttons need handlers, but pressing them here has no effect.
 */
const nothing = () => {};

/** A whole screen; every second refresh fails. */
export default function PushedScreenSection() {
  const t = useT();
  // A ref counts attempts because the callback must read the new number straight after raising it,
  // and raising it must not cause a render.
  const loads = useRef(0);
  const [loaded, setLoaded] = useState(0);

  const refreshControl = usePullRefreshControl(async () => {
    loads.current += 1;
    await new Promise((resolve) => setTimeout(resolve, 1500));
    // Attempts 2, 4 and so on throw before `setLoaded`, so the text keeps its last value: after
    // three pulls it has read 1, 1, 3.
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
