import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  type ConfigPlugin,
} from 'expo/config-plugins';
import { readdirSync } from 'node:fs';
import path from 'node:path';

const FONTS = path.join(__dirname, 'assets/fonts');

/**
 * Each file is a family of its own. Registered as XML families, because for a font in the assets React Native
 * looks for a separate italic file and otherwise falls back to the system font.
 */
const fonts = readdirSync(FONTS)
  .filter((file) => file.endsWith('.ttf'))
  .map((file) => ({
    fontFamily: path.basename(file, '.ttf'),
    fontDefinitions: [{ path: `./assets/fonts/${file}`, weight: Number(/_(\d+)/.exec(file)?.[1]) }],
  }));

/** The hosts whose report and invitation links open the app. */
const linkHosts = [process.env.EXPO_PUBLIC_LINK_HOST, process.env.EXPO_PUBLIC_STAGING_LINK_HOST];

const { UPDATES_URL = '', UPDATES_CERTIFICATE, UPDATES_CHANNEL = 'production' } = process.env;

/** Downloaded code runs with all the app's rights, so there are no updates without HTTPS and a signature. */
const updates: ExpoConfig['updates'] =
  UPDATES_URL.startsWith('https://') && UPDATES_CERTIFICATE
    ? {
        url: UPDATES_URL,
        requestHeaders: { 'expo-channel-name': UPDATES_CHANNEL },
        codeSigningCertificate: UPDATES_CERTIFICATE,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
      }
    : { enabled: false };

const config: ExpoConfig = {
  name: 'Pelmora',
  slug: 'pelmora',
  scheme: 'pelmora',
  version: '1.0.0',
  // An update reaches only the native build that it was made for.
  runtimeVersion: { policy: 'nativeVersion' },
  updates,
  orientation: 'portrait',
  platforms: ['android', 'web'],
  icon: './assets/app-icon.png',
  android: {
    package: 'app.pelmora.client',
    // From 14 on agents take the place of the chat and pulse tabs for those who may use them.
    versionCode: 14,
    // Without it Firebase doesn't start, and the app gets no push token.
    googleServicesFile: process.env.GOOGLE_SERVICES_JSON || undefined,
    // The forced update hands its package to the system's installer.
    permissions: ['android.permission.REQUEST_INSTALL_PACKAGES'],
    // The template and packages ask for these; the system's pickers need none of them.
    blockedPermissions: [
      'CAMERA',
      'SYSTEM_ALERT_WINDOW',
      'READ_EXTERNAL_STORAGE',
      'WRITE_EXTERNAL_STORAGE',
    ].map((name) => `android.permission.${name}`),
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-mark.png',
      backgroundImage: './assets/adaptive-ground.png',
      monochromeImage: './assets/adaptive-mark.png',
    },
    intentFilters: linkHosts
      .filter((host) => Boolean(host))
      .map((host) => ({
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: ['/r/', '/i/'].map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
      })),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  // A package that only some screens use stays out of what every start loads.
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  plugins: [
    ['expo-font', { android: { fonts } }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 120, backgroundColor: '#0B1230' },
    ],
    // Dictation stops in the background, so it needs no foreground service.
    ['expo-audio', { enableBackgroundPlayback: false }],
    'expo-secure-store',
    ['expo-notifications', { icon: './assets/push-mark.png', color: '#2E45F0' }],
    'expo-localization',
    './scripts/configPlugins/withReleaseSigning.cjs',
    './scripts/configPlugins/withIntentsOnce.cjs',
    './scripts/configPlugins/withStrictWebView.cjs',
    ...(process.env.EXPO_PUBLIC_CAPTURE_MODE === 'site-showcase'
      ? ['./scripts/configPlugins/withLoopbackCleartext.cjs']
      : []),
  ],
};

/** The app has no dark look, but the template's DayNight theme would give it dark alerts and menus. */
const withLightTheme: ConfigPlugin = (base) =>
  withAndroidStyles(base, (mod) => {
    const theme = mod.modResults.resources.style?.find(({ $ }) => $.name === 'AppTheme');
    if (!theme) throw new Error('The Android template has no AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    // Some makers invert light apps in dark mode unless they opt out.
    const name = 'android:forceDarkAllowed';
    theme.item = [...theme.item.filter(({ $ }) => $.name !== name), { $: { name }, _: 'false' }];
    return mod;
  });

/** Without an affinity another app can't put a look-alike screen into this app's task. */
const withOwnTask: ConfigPlugin = (base) =>
  withAndroidManifest(base, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    activity.$['android:taskAffinity'] = '';
    return mod;
  });

export default withOwnTask(withLightTheme(config));
