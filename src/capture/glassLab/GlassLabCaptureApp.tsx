/*
 * Shows one backdrop with the real tab bar over it and lets several sources choose the scene and
 * the tab. All of them write to the same two state values, so whichever comes last wins. Each
 * change also remounts a marker whose test id tells a capture tool when it may take its picture.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { appSetting } from '@/platform/system/launchSettings';
import { links } from '@/platform/system/links';
import { GlassTabBar } from '@/ui/screen/GlassTabBar';
import type { HomeTab } from '@/ui/screen/homeTabs';
import { LabRoot } from '../CaptureRoot';
import { useCaptureReady } from '../useCaptureReady';
import { DarkFixture, LightFixture, SplitFixture } from './fixtures';
import {
  DEFAULT_CHOICE,
  GLASS_LAB_TIMELINE,
  parseLabLaunchValue,
  parseLabTab,
  parseLabUrl,
  type LabChoice,
} from './labChoice';

/**
 * The badge scene has no backdrop of its own: it is the dark one with an unread count of 9 on the
 * bar.
 */
const FIXTURES = {
  light: LightFixture,
  dark: DarkFixture,
  split: SplitFixture,
  badge: DarkFixture,
};

const MOTION_DELAY_MS = 2400;
/**
 * Counted from the latest change of scene or tab, not from the start.
 */
const SETTLE_MS = 900;

/** The floating tab bar over backdrops that test how its glass reads. */
export default function GlassLabCaptureApp() {
  const ready = useCaptureReady('ru');
  const { scene, tab, setTab } = useLabChoice();
  const Fixture = FIXTURES[scene];
  return (
    <LabRoot ready={ready}>
      <Fixture />
      <SettleMarker key={`${scene}/${tab}`} />
      <GlassTabBar active={tab} onChange={setTab} unreadCount={scene === 'badge' ? 9 : 0} />
    </LabRoot>
  );
}

/** The latest of: the launch value, the launch link, the timeline, an opened link, a pressed tab. */
function useLabChoice() {
  // Read once, in the state initialiser, so the object keeps its identity. Parsed on each render,
  // a new object would restart the effect below and its timers.
  const [launchValue] = useState(() => parseLabLaunchValue(appSetting('PelmoraGlassLabScene')));
  const start = launchValue ?? DEFAULT_CHOICE;
  const [scene, setScene] = useState(start.scene);
  const [tab, setTab] = useState<HomeTab>(start.tab);

  useEffect(() => {
    function apply(choice: LabChoice | null) {
      if (!choice) return;
      setScene(choice.scene);
      setTab(choice.tab);
    }
    const applyLink = (url: string | null) => apply(parseLabUrl(url));
    // A launch value rules out both the launch link and the timeline, so the chosen scene stays
    // put. Links opened later still apply.
    if (!launchValue) links.initial().then(applyLink, () => {});
    const stopListening = links.onOpened(applyLink);

    // The first entry gets no timer; the lab begins with `start` instead.
    const timeline = launchValue ? [] : GLASS_LAB_TIMELINE.slice(1);
    const timers = timeline.map((entry) => setTimeout(() => apply(entry), entry.atMs));
    const motion = parseLabTab(appSetting('PelmoraGlassLabMotion'));
    // Moves only the tab, so the bar can be filmed in motion over an unchanged backdrop. A tab
    // equal to the starting one would move nothing.
    if (motion && motion !== start.tab) {
      timers.push(setTimeout(() => setTab(motion), MOTION_DELAY_MS));
    }
    return () => {
      stopListening();
      timers.forEach(clearTimeout);
    };
  }, [launchValue, start]);

  return { scene, tab, setTab };
}

/** Tells a capture tool when the bar has come to rest. Remounted on every change. */
function SettleMarker() {
  // The key of scene and tab gives every change a fresh marker, so this begins at false again and
  // the old timer is cleared.
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View testID={settled ? 'glass-lab-ready' : 'glass-lab-settling'} style={styles.marker} />;
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', width: 1, height: 1, pointerEvents: 'none' },
});
