/*
 * Turns an update status and the release data into what the card displays. The table holds text
 * keys instead of finished texts, so translation happens at render time in the current language.
 * The functions below it format the two variable parts, the time of the last check and the line
 * about the running code.
 */
import { fmtTime24 } from '@/i18n/dates';
import type { TextKey } from '@/i18n/dictionary';
import type { Translate } from '@/i18n/translate';
import { formatUpdateCreatedAt, shortUpdateId, type AppReleaseInfo } from '@/lib/releaseInfo';
import type { OtaStatus } from './otaStatus';

type Content = {
  tone: 'brand' | 'ok' | 'bad';
  title: TextKey;
  sub: TextKey;
  /**
   * Without an action the card has no button. In the table below, no row has both `action` and
   * `busy`.
   */
  action?: TextKey;
  busy?: true;
};

/**
 * Typed as a Record over OtaStatus, so adding a status without a row here fails to compile.
 */
export const CARD_CONTENT: Record<OtaStatus, Content> = {
  checking: {
    tone: 'brand',
    title: 'profile.updateCheckingTitle',
    sub: 'profile.updateCheckingSub',
    busy: true,
  },
  downloading: {
    tone: 'brand',
    title: 'profile.updateDownloadingTitle',
    sub: 'profile.updateDownloadingSub',
    busy: true,
  },
  ready: {
    tone: 'ok',
    title: 'profile.updateReadyTitle',
    sub: 'profile.updateReadySub',
    action: 'profile.updateInstallCompactAction',
  },
  restarting: {
    tone: 'brand',
    title: 'profile.updateRestartingTitle',
    sub: 'profile.updateRestartingSub',
    busy: true,
  },
  available: {
    tone: 'brand',
    title: 'profile.updateAvailableTitle',
    sub: 'profile.updateAvailableSub',
    action: 'profile.updateDownloadCompactAction',
  },
  current: {
    tone: 'ok',
    title: 'profile.updateCurrentTitle',
    sub: 'profile.updateCurrentSub',
    action: 'profile.updateCheckCompactAction',
  },
  error: {
    tone: 'bad',
    title: 'profile.updateErrorTitle',
    sub: 'profile.updateErrorSub',
    action: 'profile.updateRetryCompactAction',
  },
  emergency: {
    tone: 'bad',
    title: 'profile.updateEmergencyTitle',
    sub: 'profile.updateEmergencySub',
    action: 'profile.updateRetryCompactAction',
  },
  disabled: {
    tone: 'brand',
    title: 'profile.updateDisabledTitle',
    sub: 'profile.updateDisabledSub',
  },
  idle: {
    tone: 'brand',
    title: 'profile.updateIdleTitle',
    sub: 'profile.updateIdleSub',
    action: 'profile.updateCheckCompactAction',
  },
};

/**
 * An invalid Date is still a truthy object, but its getTime() is NaN; both `undefined` and `new
 * Date('x')` therefore give null, and the caller chooses the placeholder.
 */
export function formatUpdateCheckTime(time: Date | undefined): string | null {
  return time && !Number.isNaN(time.getTime()) ? fmtTime24(time) : null;
}

/**
 * Has one key per release source other than 'ota'. `as const` keeps the values as literal types,
 * so they still pass as text keys.
 */
const BUILT_IN_CODE = {
  embedded: 'profile.embeddedVersion',
  emergency: 'profile.emergencyVersion',
  development: 'profile.developmentVersion',
} as const;

/** Where the running code came from. */
export function runningCodeLine(release: AppReleaseInfo, t: Translate): string {
  // This test also narrows the type: past it, `release.source` is known to be a key of
  // BUILT_IN_CODE. `||` puts a dash in place of an empty runtime version as well as an absent one.
  if (release.source !== 'ota') {
    return t(BUILT_IN_CODE[release.source], { runtime: release.runtimeVersion || '—' });
  }
  return t('profile.otaVersion', {
    channel: release.channel || '—',
    id: shortUpdateId(release.updateId),
    date: formatUpdateCreatedAt(release.updateCreatedAt) ?? '—',
  });
}
