/*
 * Maps the phase of the custom theme page to the one button in its footer: build from the form,
 * retry after a failure, otherwise choose the theme or finish. It holds no state; the caller
 * supplies what choosing and finishing do.
 */
import type { TextKey } from '@/i18n/dictionary';
import type { CustomThemeState } from './useCustomReportTheme';

type Action = { label: TextKey; disabled?: boolean; loading?: boolean; onPress: () => void };

/** The footer button of the custom theme page. */
export function customThemeAction(
  custom: CustomThemeState,
  themeId: string | null,
  choose: (themeId: string) => void,
  done: () => void,
): Action {
  const { phase, shown, submitting } = custom;
  // The button is disabled until there is a wish to build from. create() checks canCreate again
  // itself.
  if (phase === 'form')
    return {
      label: 'schedule.themeBuild',
      disabled: !custom.canCreate,
      loading: submitting,
      // create() handles its own failures, so its promise can be dropped.
      onPress: () => void custom.create(),
    };
  if (phase === 'failed')
    return {
      label: 'schedule.themeRetry',
      disabled: submitting,
      loading: submitting,
      onPress: custom.retry,
    };
  // The theme in view is already the chosen one, so there is nothing left to choose and the button
  // just closes the page.
  if (phase === 'ready' && shown?.id === themeId) return { label: 'common.done', onPress: done };
  // Covers a ready theme that isn't chosen yet, and also loading and building, where the same
  // label shows but is disabled.
  return {
    label: 'schedule.themeChoose',
    disabled: phase !== 'ready',
    // shown is undefined until the theme has been read, so the guard also gives choose() a
    // definite id.
    onPress: () => shown && choose(shown.id),
  };
}
