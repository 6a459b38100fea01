/*
 * Renders the organisation rows in English for five roles and compares the texts shown, in their
 * order, with what the role should be offered.
 */
import { render, screen } from '@testing-library/react-native';
import { setLocale } from '@/i18n/locale';
import type { OrgRole } from '@/lib/roles';
import { orgFromRecord } from '@/session/orgs/orgStores';
import { OrgRows } from './OrgRows';

/**
 * Picks the row labels and the dashboards caption, which differs by role; other captions are
 * ignored.
 */
const ROWS = /^(Team|Dashboards|Data|names.*)$/;

test.each<[OrgRole, string[]]>([
  ['admin', ['Team', 'Dashboards', 'names, locations, access', 'Data']],
  ['master_user', ['Team', 'Dashboards', 'names, locations, access', 'Data']],
  ['regular', ['Team', 'Dashboards', 'names and locations']],
  ['user', ['Team']],
  ['reader', ['Team']],
])('%s is offered only what the role may open', async (role, texts) => {
  setLocale('en');
  await render(<OrgRows org={orgFromRecord({ id: 'a', name: 'A', role })} />);
  expect(screen.getAllByText(ROWS).map(({ children }) => children.join(''))).toEqual(texts);
});
