/*
 * Places the glass tab bar over a scrolling page, so that content can be seen passing beneath it.
 * Above the filler cards, each tab icon is drawn in its inactive and active form. The chosen tab
 * is local state, and pressing a tab does not change the page.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GlassTabBar } from '@/ui/screen/GlassTabBar';
import type { HomeTab } from '@/ui/screen/homeTabs';
import { useTabBarClearance } from '@/ui/screen/layoutOffsets';
import { tabBarCover } from '@/ui/screen/tabBarCover';
import { TabBarIcon } from '@/ui/screen/TabBarIcon';
import { AppText } from '@/ui/text/AppText';
import { cardBase } from '@/ui/tokens/shape';

/**
 * `as const` keeps the literal names, which `TabBarIcon` needs for its `tab` prop; a plain array
 * would widen them to `string`.
 */
const GLYPHS = ['reports', 'chat', 'agent', 'pulse', 'profile'] as const;

export default function TabBarSection() {
  const [tab, setTab] = useState<HomeTab>('reports');
  // Used as bottom padding of the scroll content, so the last card can be scrolled clear of the
  // bar.
  const clearance = useTabBarClearance();
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: clearance }]}>
        {GLYPHS.map((key) => (
          <View key={key} style={styles.glyphs}>
            <TabBarIcon tab={key} color="#000000" active={false} />
            <TabBarIcon tab={key} color="#0076FE" active />
          </View>
        ))}
        <AppText onPress={() => tabBarCover.set(!tabBarCover.get())}>Cover or uncover</AppText>
        {Array.from({ length: 6 }, (_, index) => (
          <View key={index} style={styles.card} />
        ))}
      </ScrollView>
      <GlassTabBar active={tab} onChange={setTab} unreadCount={128} agentUnread={5} agentEnabled />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { padding: 16, gap: 16 },
  glyphs: { flexDirection: 'row', gap: 24 },
  card: { ...cardBase, height: 120 },
});
