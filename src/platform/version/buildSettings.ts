/** Build-time settings. Each variable must be spelt out: the bundler inlines them by text replacement. */
export const buildSettings = {
  apiBase: process.env.EXPO_PUBLIC_API_BASE ?? '',
  /** The link host whose addresses open reports and invitations, such as "app.example.com". */
  linkHost: process.env.EXPO_PUBLIC_LINK_HOST ?? '',
  stagingLinkHost: process.env.EXPO_PUBLIC_STAGING_LINK_HOST ?? '',
  /** The URL that the diagnostics fetch to tell a dead network from a dead service. */
  probeUrl: process.env.EXPO_PUBLIC_PROBE_URL ?? '',
  telegramPrefix: process.env.EXPO_PUBLIC_TELEGRAM_PREFIX ?? 'https://t.me/',
  legalBase: process.env.EXPO_PUBLIC_LEGAL_BASE ?? '',
  supportUrl: process.env.EXPO_PUBLIC_SUPPORT_URL ?? '',
  pushProjectId: process.env.EXPO_PUBLIC_PUSH_PROJECT ?? '',
  /** The sign-in code of the offline demo; it opens nothing while a service is set. */
  offlineCode: process.env.EXPO_PUBLIC_OFFLINE_CODE ?? '',
  /** Names the capture app that a build for filming shows in place of the client. */
  captureMode: process.env.EXPO_PUBLIC_CAPTURE_MODE ?? '',
  /** The offline demo's connection probe rejects this password, and refuses this login its rights. */
  offlineRejectedPassword: process.env.EXPO_PUBLIC_OFFLINE_REJECTED_PASSWORD ?? 'bluff',
  offlineRefusedLogin: process.env.EXPO_PUBLIC_OFFLINE_REFUSED_LOGIN ?? 'mirth',
  /** Where a spreadsheet that was connected by its bare id opens. */
  sheetsHost: process.env.EXPO_PUBLIC_SHEETS_HOST ?? 'docs.google.com',
  /** The latest Android package, for a forced update whose service names no address. */
  androidApkUrl: process.env.EXPO_PUBLIC_ANDROID_APK_URL ?? '',
  posthogKey: process.env.EXPO_PUBLIC_POSTHOG_KEY ?? '',
  posthogHost: process.env.EXPO_PUBLIC_POSTHOG_HOST ?? '',
  posthogDev: process.env.EXPO_PUBLIC_POSTHOG_DEV ?? '',
  posthogDisabled: process.env.EXPO_PUBLIC_POSTHOG_DISABLED ?? '',
};
