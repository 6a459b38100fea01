/*
 * Turns the state of an update into what its screens show. Mode and progress pass through
 * unchanged, while the mode picks the message, the button label and the note.
 */
import { t } from '@/i18n/translate';
import type { UpdateMode, UpdateView } from '@/lib/pages/releasePage';

export type UpdateState = {
  mode: UpdateMode;
  /** A whole percent. */
  progress: number;
  /** The complete package. */
  uri: string | null;
};

export const UPDATE_IDLE: UpdateState = { mode: 'idle', progress: 0, uri: null };

export function updateView(
  { mode, progress }: Pick<UpdateState, 'mode' | 'progress'>,
  inApp: boolean,
  platform: 'android' | 'ios' = 'android',
): UpdateView {
  const view = (text: string, button: string, note: string) => ({
    mode,
    progress,
    text,
    button,
    note,
  });
  // Shared by the idle and failed modes, which differ only in button and note.
  const outdated = t(platform === 'ios' ? 'release.update.textIos' : 'release.update.textAndroid');
  switch (mode) {
    // The button doubles as the progress display: at 42 percent its label is translated with p set
    // to 42.
    case 'dl':
      return view(
        t('release.update.textDownloading'),
        t('release.update.downloading', { p: progress }),
        t('release.update.noteDownloading'),
      );
    case 'ready':
      return view(
        t('release.update.textReady'),
        t('release.update.install'),
        t('release.update.noteInstall'),
      );
    case 'failed':
      return view(outdated, t('release.update.retry'), t('release.update.failed'));
    // Covers 'idle'. Only here do the platform's button and note matter, and inApp changes nothing
    // but the Android note.
    default:
      if (platform === 'ios')
        return view(outdated, t('release.update.btnIos'), t('release.update.noteIos'));
      return view(
        outdated,
        t('release.update.btnAndroid'),
        t(inApp ? 'release.update.noteAndroid' : 'release.update.noteBrowser'),
      );
  }
}
