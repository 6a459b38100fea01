import type { ExpoConfig } from 'expo/config';
import { readdirSync } from 'node:fs';
import path from 'node:path';

const FONTS = path.join(__dirname, 'assets/fonts');
const faces = readdirSync(FONTS).filter((file) => file.endsWith('.ttf'));

/** The hosts whose report and invitation links open the app. */
const linkHosts = [process.env.EXPO_PUBLIC_LINK_HOST, process.env.EXPO_PUBLIC_STAGING_LINK_HOST];

const config: ExpoConfig = {
  name: 'Pelmora',
  slug: 'pelmora',
  scheme: 'pelmora',
  version: '1.0.0',
  orientation: 'portrait',
  platforms: ['android', 'web'],
  icon: './assets/app-icon.png',
  android: {
    package: 'app.pelmora.client',
    // From 14 on agents take the place of the chat and pulse tabs for those who may use them.
    versionCode: 13,
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-mark.png',
      backgroundImage: './assets/adaptive-ground.png',
      monochromeImage: './assets/adaptive-mark.png',
    },
    intentFilters: linkHosts
      .filter((host) => host !== undefined)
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
    ['expo-font', { fonts: faces.map((file) => `./assets/fonts/${file}`) }],
    [
      'expo-splash-screen',
      { image: './assets/splash.png', imageWidth: 120, backgroundColor: '#0B1230' },
    ],
    'expo-secure-store',
    'expo-notifications',
    'expo-localization',
  ],
};

export default config;
