/*
 * Runs the custom theme page: the user's wishes go in, a theme is created from them, and its build
 * is polled until it is ready, failed or out of time. The phase isn't stored but derived on each
 * render from the theme in view, the cache of themes read so far and two ids marked as given up.
 * An effect reads themes missing from the cache, and the poll takes over while one is pending.
 * Wishes are kept under the schedule form's name, and the start of polling is kept outside the
 * component, so both can outlast it.
 */
import { useEffect, useState } from 'react';
import type { ReportTheme } from '@/api/assistant/reportThemes';
import { createLatestRequest } from '@/lib/async/latestRequest';
import { createSessionMap } from '@/lib/state/sessionReset';
import { notifySaveFailed } from '@/ui/feedback/saveFeedback';
import { useKeptInput } from '@/ui/navigation/keptInput';
import { useForegroundPoll } from '@/ui/timing/foregroundPoll';
import type { ReportLogo } from './reportLogo';
import { createReportTheme, getReportTheme } from './reportThemes';

/**
 * Three minutes, counted from a theme's first poll and not from its creation.
 */
export const THEME_BUILD_CEILING_MS = 180_000;
const POLL_MS = 2000;
/**
 * viewed is null here, which leaves the page on initialId. That differs from an object whose id is
 * null, which forces the empty form.
 */
const NO_WISH: ThemeWish = { request: '', logo: null, viewed: null };

/** When each theme was first polled. Reopening the sheet doesn't give a stuck build more time. */
const firstPolls = createSessionMap<string, number>();

type ThemeWish = {
  request: string;
  logo: ReportLogo | null;
  /** The theme made of them, which may still be built; its id is null after "start over". */
  viewed: { id: string | null } | null;
};

type Inputs = {
  /** Of the schedule's form, under which unsent wishes are kept. */
  formName: string;
  /**
   * While false, no theme is read and no build is polled.
   */
  visible: boolean;
  /** The draft's theme. */
  selectedId: string | null;
  /** The theme that the page shows until the user starts another. */
  initialId: string | null;
};

export type CustomThemeState = ReturnType<typeof useCustomReportTheme>;

/** The custom theme page: its form, the theme in view, and the polling of that theme's build. */
export function useCustomReportTheme({ formName, visible, selectedId, initialId }: Inputs) {
  const [wish, setWish, settle] = useKeptInput(`${formName}/theme`, NO_WISH, visible);
  const { logo, request, viewed } = wish;
  const [submitting, setSubmitting] = useState(false);
  // Themes read or created so far, by id. An id that isn't here is unread, hence Partial.
  const [themes, setThemes] = useState<Partial<Record<string, ReportTheme>>>({});
  // The theme whose last read failed. It is left out of further reads until retry() clears it;
  // otherwise the effect would have no way to stop at a failure.
  const [unreadableId, setUnreadableId] = useState<string | null>(null);
  // The theme whose build ran out of time. The mark outweighs its cached status, which is still
  // pending.
  const [overdueId, setOverdueId] = useState<string | null>(null);
  // Passed as a lazy initialiser, so one tracker lasts as long as the component. It is dropped on
  // unmount, and create() asks it before reporting a failure.
  const [creations] = useState(createLatestRequest);
  useEffect(() => creations.drop, [creations]);

  // With initialId 'a', startOver() sets viewed to an object with a null id, so shownId is null
  // and the form shows. Falling back with ?? on the id would bring 'a' back.
  const shownId = viewed ? viewed.id : initialId;
  const themeOf = (id: string | null) => (id ? themes[id] : undefined);
  const shown = themeOf(shownId);
  const phase = shownId
    ? phaseOf(shown, shownId === unreadableId || shownId === overdueId)
    : 'form';
  // A logo alone is enough, and so is a text that isn't just spaces.
  const canCreate = !submitting && (logo !== null || request.trim() !== '');
  const cache = (theme: ReportTheme) => setThemes((old) => ({ ...old, [theme.id]: theme }));

  // One theme at a time, the one in view first. Once that is cached or marked unreadable, the next
  // render finds selectedId, if that is a different theme still to be read.
  const unreadId = [shownId, selectedId].find(
    (id) => visible && id && !themes[id] && id !== unreadableId,
  );
  useEffect(() => {
    if (!unreadId) return undefined;
    // The signal isn't passed to the request; it only marks the result as unwanted once the id
    // changes or the component unmounts.
    const reading = new AbortController();
    void getReportTheme(unreadId)
      .catch(() => null)
      .then((theme) => {
        if (reading.signal.aborted) return;
        if (theme) setThemes((old) => ({ ...old, [unreadId]: theme }));
        else setUnreadableId(unreadId);
      });
    return () => reading.abort();
  }, [unreadId]);

  // Runs only while the shown theme is pending, so the first read always comes from the effect
  // above. Caching a finished theme changes the phase, and that ends the polling.
  useForegroundPoll(
    async (isAlive) => {
      if (!shownId) return;
      const { theme, overdue } = await pollTheme(shownId);
      // The read may finish after the poll has stopped or restarted for another theme, so its
      // result is dropped then.
      if (!isAlive()) return;
      if (theme) cache(theme);
      if (overdue) setOverdueId(shownId);
    },
    { enabled: visible && phase === 'building', intervalMs: POLL_MS, restartKey: shownId },
  );

  const setLogo = (picked: ReportLogo) => setWish((wish) => ({ ...wish, logo: picked }));
  const setViewed = (id: string | null) => setWish((old) => ({ ...old, viewed: { id } }));
  const setRequest = (typed: string) => setWish((wish) => ({ ...wish, request: typed }));

  // The rejection is handled inside then(), so the line after it runs in both cases and submitting
  // is reset.
  async function create() {
    if (!canCreate) return;
    const isLatest = creations.begin();
    setSubmitting(true);
    await createReportTheme({ request: request.trim(), logo_base64: logo?.base64 ?? null }).then(
      (theme) => {
        settle(true);
        // Caching the reply together with showing its id takes the page straight from the form to
        // the theme's status, without a loading phase or a second read.
        cache(theme);
        setViewed(theme.id);
      },
      (error: unknown) => {
        settle(false);
        // The failure is reported only if this creation is still the latest one.
        if (isLatest()) notifySaveFailed(error);
      },
    );
    setSubmitting(false);
  }

  // Refills an empty form with the request of the theme in view, so the user can edit it; text
  // already typed is left alone. This has to use shown as it is now, before the theme leaves the
  // view.
  function startOver() {
    if (request.trim() === '' && shown?.request) setRequest(shown.request);
    setViewed(null);
  }

  // What a retry means depends on the failure. A failed read is simply repeated. A failed or
  // overdue build is created anew from the wishes if there are any; otherwise the form opens,
  // filled with the old theme's request.
  function retry() {
    if (submitting) return;
    if (shownId === unreadableId) setUnreadableId(null);
    else if (canCreate) void create();
    else startOver();
  }

  // The picker's card stands for the draft's theme or, without one, for a finished theme in view.
  // A theme still being built gives no id, just the building flag below.
  const cardId = selectedId ?? (phase === 'ready' ? shownId : null);
  const customCard = {
    id: cardId,
    theme: themeOf(cardId),
    building: !selectedId && (submitting || phase === 'building'),
  };
  return {
    logo,
    setLogo,
    request,
    setRequest,
    submitting,
    canCreate,
    phase,
    shown,
    selectedTheme: themeOf(selectedId),
    customCard,
    create,
    startOver,
    retry,
  };
}

/**
 * Giving up comes first, because an overdue theme is still cached as pending and an unreadable one
 * isn't cached at all. Statuses other than pending are themselves names of phases.
 */
function phaseOf(
  theme: ReportTheme | undefined,
  givenUp: boolean,
): 'form' | 'loading' | 'building' | 'ready' | 'failed' {
  if (givenUp) return 'failed';
  if (!theme) return 'loading';
  return theme.status === 'pending' ? 'building' : theme.status;
}

/**
 * A failed read counts as unfinished, so one lost request doesn't end the build but a long series
 * of them does. If the first poll was at 0 s, a theme still pending at 180 s is overdue, while one
 * found ready at 181 s is not.
 */
async function pollTheme(id: string) {
  const since = firstPolls.get(id) ?? Date.now();
  // Set before the request, so the clock runs even if this read fails. Later polls write the same
  // value back.
  firstPolls.set(id, since);
  const theme = await getReportTheme(id).catch(() => null);
  const unfinished = !theme || theme.status === 'pending';
  return { theme, overdue: unfinished && Date.now() - since >= THEME_BUILD_CEILING_MS };
}
