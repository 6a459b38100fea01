/*
 * Runs the flow in which a dashboard's public links are created, inspected and revoked. The link
 * store keeps the list and the state of its requests, while useOpening keeps the current page and
 * the draft form; the pages get both as props and answer through callbacks. The overview is the
 * root: period, expiry and detail go back to it, and the page of a new link ends by closing the
 * sheet. Each time the sheet becomes visible the list is loaded.
 */
import { useEffect, useState } from 'react';
import { useT } from '@/i18n/translate';
import type { PeriodSelection } from '@/lib/calendar/periodSelection';
import { serviceDate } from '@/lib/calendar/serviceClock';
import { useStoreValue } from '@/lib/state/store';
import { confirmSheet } from '@/ui/feedback/confirmSheet';
import { PageSheetTransition } from '@/ui/sheet/paging/PageSheetTransition';
import { Sheet } from '@/ui/sheet/Sheet';
import { nextValidExpiry } from './customExpiry';
import { canCreate, linkRequest, newLinkForm, type LinkForm } from './linkForm';
import { CreatedPage } from './pages/CreatedPage';
import { DetailPage } from './pages/DetailPage';
import { ExpiryPage } from './pages/ExpiryPage';
import { LinkList } from './pages/LinkList';
import { OverviewPage } from './pages/OverviewPage';
import { PeriodPage } from './pages/PeriodPage';
import type { PublicLink } from './publicLink';
import { createPublicLinks } from './publicLinks';

type Props = {
  visible: boolean;
  /** Both ids are read once: key the sheet by its dashboard. */
  orgId: string;
  dashboardId: string;
  dashboardName: string;
  organizationName: string;
  initialSelection: PeriodSelection;
  periodLabel: string;
  onClose: () => void;
};

type Page =
  | { kind: 'overview' | 'period' | 'expiry' }
  | { kind: 'created' | 'detail'; link: PublicLink };

const OVERVIEW: Page = { kind: 'overview' };

const TITLES = {
  overview: 'dash.shareTitle',
  period: 'dash.sharePeriodTitle',
  expiry: 'dash.shareExpiryCustom',
  created: 'dash.shareReadyTitle',
  detail: 'dash.shareStatsTitle',
} as const;

/** Creates, inspects and revokes the public links of one dashboard. */
export default function DashboardShareSheet(props: Props) {
  const { visible, orgId, dashboardId, dashboardName, onClose } = props;
  const t = useT();
  // The initializer runs on mount only, so the store and its methods stay the same across renders,
  // and the effect below does not reload the list each time.
  const [links] = useState(() => createPublicLinks(orgId, dashboardId));
  const state = useStoreValue(links.store);
  const { page, form, turn, changeForm } = useOpening(props);

  useEffect(() => {
    if (!visible) return undefined;
    void links.load();
    // React calls this on hiding and on unmounting, without a receiver, so dropLoads must work
    // without `this`.
    return links.dropLoads;
  }, [visible, links]);

  // Shared by the sheet's back action and by the Apply buttons of the period and expiry pages.
  function back() {
    links.dropVisitLoad();
    turn(OVERVIEW);
  }

  function openExpiry() {
    // Moves a passed moment ahead before the page shows it. With today at 18:00 chosen and the
    // clock at 18:05, the page opens on today at 23:00.
    changeForm({ custom: nextValidExpiry(form.custom, serviceDate()) });
    turn({ kind: 'expiry' });
  }

  async function create() {
    // The chosen moment may have passed since the page was rendered.
    if (!canCreate(form, serviceDate())) return openExpiry();
    const link = await links.create(linkRequest(form));
    // This `turn` belongs to the opening in which the button was pressed. If the sheet is closed
    // and opened again during the request, the new opening keeps its own page. A failed creation
    // leaves page and form as they are.
    if (link) turn({ kind: 'created', link });
  }

  function openDetails(link: PublicLink) {
    turn({ kind: 'detail', link });
    void links.loadVisits(link, false);
  }

  function askToRevoke({ id }: PublicLink) {
    const revoke = async () => {
      // The page object is compared by identity. If the user went back and opened another link's
      // details, or even the same link's again, that page is a new object and the late answer does
      // not close it.
      if (await links.revoke(id)) turn(OVERVIEW, page);
    };
    confirmSheet({
      title: t('dash.shareRevokeConfirm'),
      actions: [{ label: t('dash.shareRevoke'), destructive: true, onPress: () => void revoke() }],
    });
  }

  function renderPage() {
    switch (page.kind) {
      case 'overview':
        return (
          <OverviewPage
            form={form}
            dashboardName={dashboardName}
            organizationName={props.organizationName}
            creating={state.creating}
            onExpiry={(expiry) => changeForm({ expiry })}
            onOpenPeriod={() => turn({ kind: 'period' })}
            onOpenExpiry={openExpiry}
            onCreate={() => void create()}
          >
            <LinkList
              state={state}
              dashboardName={dashboardName}
              onOpen={openDetails}
              onRetry={() => void links.load()}
            />
          </OverviewPage>
        );
      case 'period':
        return (
          <PeriodPage
            initial={form.selection}
            onApply={(selection) => {
              // The old label describes the old selection. Clearing it makes the overview build
              // one from the new days.
              changeForm({ selection, label: undefined });
              back();
            }}
          />
        );
      case 'expiry':
        return (
          <ExpiryPage
            expiry={form.custom}
            onChange={(custom) => changeForm({ custom })}
            onApply={back}
          />
        );
      case 'created':
        return <CreatedPage link={page.link} dashboardName={dashboardName} onDone={onClose} />;
      case 'detail': {
        // A link that has just been revoked stays on its page while that slides away.
        const link = state.links.find(({ id }) => id === page.link.id) ?? page.link;
        return (
          <DetailPage
            link={link}
            dashboardName={dashboardName}
            state={state}
            onLoadVisits={(more) => void links.loadVisits(link, more)}
            onRevoke={() => askToRevoke(link)}
          />
        );
      }
    }
  }

  return (
    <Sheet
      card
      name="dashboard_share"
      title={t(TITLES[page.kind])}
      visible={visible}
      onClose={onClose}
      onBack={page.kind === 'overview' || page.kind === 'created' ? undefined : back}
      contentPanning="vertical"
    >
      <PageSheetTransition
        pageKey={page.kind}
        direction={page.kind === 'overview' ? 'backward' : 'forward'}
      >
        {renderPage()}
      </PageSheetTransition>
    </Sheet>
  );
}

/** The page and the form. They reset at each opening, and a callback of an earlier opening changes nothing. */
function useOpening({ visible, initialSelection, periodLabel }: Props) {
  // By value: the host makes a new selection object at every render.
  const key = visible ? JSON.stringify([initialSelection, periodLabel]) : null;
  // `key` tells when a new opening starts, and `id` tells the openings apart for callbacks that
  // return late.
  const fresh = (id: number) => ({
    id,
    key,
    page: OVERVIEW,
    form: newLinkForm(initialSelection, periodLabel),
  });
  const [opening, setOpening] = useState(() => fresh(0));
  // Setting state during render makes React render again before the old page is painted. It cannot
  // loop, because the new state carries the current key. Closing counts too: a sheet mounted open
  // has id 0, gets 1 on closing and 2 on the next opening.
  if (opening.key !== key) setOpening(fresh(opening.id + 1));

  // `opening` is the one this render saw, `old` the latest one. Working from `old` lets two calls
  // in a row both take effect, as in openExpiry.
  const edit = (change: (old: typeof opening) => typeof opening) =>
    setOpening((old) => (old.id === opening.id ? change(old) : old));
  return {
    page: opening.page,
    form: opening.form,
    /** With `from`, only if the user is still on that page. */
    turn: (page: Page, from?: Page) =>
      edit((old) => (from && old.page !== from ? old : { ...old, page })),
    changeForm: (fields: Partial<LinkForm>) =>
      edit((old) => ({ ...old, form: { ...old.form, ...fields } })),
  };
}
