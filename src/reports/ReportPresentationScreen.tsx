/*
 * Hosts the notification detail as a full screen and ties it to the system's zoom transition. The
 * screen decides whether the system may dismiss it by gesture, passes that on to the detail, and
 * turns the gesture on and off as the viewer comes to the front or is covered. The layout
 * component below supplies the other half of the transition, and both leave it out under reduced
 * motion.
 */
import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownColors } from '@/platform/display/ownColors';
import {
  PelmoraWidgetZoomAlignmentTarget,
  PelmoraWidgetZoomEnabler,
  supportsNativeWidgetSystemZoom,
} from '@/platform/system/nativeWidgets';
import { useCurrentOrgId } from '@/session/currentOrg';
import type { FeedItem } from '@/session/feedItem';
import { useReducedMotionSetting } from '@/ui/motion/reducedMotion';
import { absoluteFill } from '@/ui/tokens/shape';
import NotificationDetail from './NotificationDetail';
import { viewerColors } from './viewer/viewerColors';

export type ReportPresentationParams = {
  item: FeedItem;
  initialEditing?: boolean;
  /** The view that the screen zooms out of, where the system has that transition. */
  sourceIdentifier?: string;
};

type Props = {
  params: ReportPresentationParams;
  navigation: { goBack(): void; setOptions?(options: { gestureEnabled: boolean }): void };
};

/** A delivered report full screen: on the stack, or over a sheet through `useModalOverlayRoute`. */
export default function ReportPresentationScreen({ params, navigation }: Props) {
  // Both conditions are needed: with reduced motion, or without system support, the gesture stays
  // disabled and the viewer is not told to leave the drag to the system.
  const nativeDismiss = !useReducedMotionSetting() && supportsNativeWidgetSystemZoom();

  // A push or a link may switch the organisation; the editor would then look for this report in the new one.
  const orgId = useCurrentOrgId();
  // State keeps the organisation of the first render, so later values of `orgId` can be compared
  // with it.
  const [openedIn] = useState(orgId);
  // The item is withheld in the same render that notices the switch. Going back happens
  // afterwards, in the effect.
  const isForeign = orgId !== openedIn;
  const leave = useEffectEvent(() => navigation.goBack());
  useEffect(() => {
    if (isForeign) leave();
  }, [isForeign]);

  return (
    <View style={styles.root}>
      <PelmoraWidgetZoomAlignmentTarget identifier={params.sourceIdentifier ?? ''}>
        <View collapsable={false} style={styles.zoomTarget} />
      </PelmoraWidgetZoomAlignmentTarget>
      <NotificationDetail
        item={isForeign ? null : params.item}
        initialEditing={params.initialEditing}
        presentation="screen"
        nativeDismiss={nativeDismiss}
        onViewerActive={(active) =>
          navigation.setOptions?.({ gestureEnabled: nativeDismiss && active })
        }
        onClose={navigation.goBack}
      />
    </View>
  );
}

/**
 * Wraps the screen's content and renders it either way; reduced motion leaves out just the zoom
 * enabler.
 */
export function ReportPresentationZoomLayout({
  params,
  children,
}: {
  params: ReportPresentationParams;
  children: ReactNode;
}) {
  const reducedMotion = useReducedMotionSetting();
  return (
    <>
      {!reducedMotion && <PelmoraWidgetZoomEnabler identifier={params.sourceIdentifier ?? ''} />}
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  root: { ...ownColors, flex: 1, backgroundColor: viewerColors.bg },
  zoomTarget: { ...absoluteFill, pointerEvents: 'none' },
});
