import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { exposeGlobal } from '../captureClock';
import { useCaptureReady } from '../useCaptureReady';
import { acknowledge, followCaptureServer, NO_REQUEST, reportReady } from './captureServer';
import { H, W } from './kit/canvas';
import { findScene } from './scenes/sceneTable';
import { showcaseLang } from './text/language';

/**
 * Draws whichever scene and time the capture server asks for, and tells it when the frame is on the screen. Between
 * two requests a tool can also wind the shown scene through a global function.
 */
export default function ShowcaseCaptureApp() {
  const ready = useCaptureReady(showcaseLang());
  const [{ scene: name, n, t }, setRequest] = useState(NO_REQUEST);
  const scene = findScene(name);
  const duration = scene?.duration;

  useEffect(() => (ready ? followCaptureServer(setRequest) : undefined), [ready]);

  useEffect(
    () =>
      exposeGlobal('__setShowcaseTime', (t: number) => setRequest((shown) => ({ ...shown, t }))),
    [],
  );

  useEffect(() => {
    if (duration === undefined) return;
    reportReady(duration);
    return exposeGlobal('__showcaseDuration', duration);
  }, [duration]);

  useEffect(() => {
    if (n >= 0) acknowledge(n);
  }, [n]);

  return scene ? <scene.Component timeMs={t} /> : <View style={styles.blank} />;
}

const styles = StyleSheet.create({ blank: { width: W, height: H, backgroundColor: '#fff' } });
