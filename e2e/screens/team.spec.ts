/*
 * Visits the team screen with its invitations, a single member with their history, and the list of
 * dashboards with the settings of one. Destructive actions are opened only as far as their
 * confirmation and then left with Escape, so later steps still find the same team and dashboards.
 * An invitation and a new member name are really saved, because the steps after them look at the
 * result.
 */
import { test } from './screenTour.ts';

test.use({ options: { scene: { widgets: 1 } } });

test('the team and an invitation', async ({ tour }) => {
  const { page, control, t, open, tab, button, press, text, look, leave } = tour;
  // Spoils both lists the screen reads, members and invitations, but only for GET.
  const heal = control.garble(/GET \S+\/(members|invites)$/);
  await open();
  await tab('tab.profile');
  await press('org.groupTeam');
  await look('team-failed', text('org.membersLoadFailed'));
  heal();
  // The screen is closed and opened again to make it load afresh. The invite button is there even
  // when the lists fail, so it can stand for the screen.
  await leave(text('org.inviteCreate'));
  await press('org.groupTeam');
  await look('team', text('act.seen.sees'));

  await press('org.inviteCreate');
  await look('invite-role', text('org.inviteNameFooter'));
  await page.getByRole('textbox', { name: t('org.inviteNameLabel') }).fill('Timur');
  // The last role leads straight to a notice that covers all dashboards. Going back and taking the
  // first role leads to choosing dashboards instead, so both branches are seen.
  await page.getByRole('radio').last().click();
  await press('org.inviteContinueAction');
  await look('invite-director', text('org.inviteDirectorAllDashboardsNotice'));
  await leave(text('org.inviteDirectorAllDashboardsNotice'));
  await page.getByRole('radio').first().click();
  await press('org.inviteContinueAction', 'mem.selectAll');
  await look('invite-dashboards', text('mem.clearAll'));
  await press('org.inviteCreateAction');
  await look('invite-ready', text('org.inviteOneTimeNotice'));
  await leave(text('org.inviteOneTimeNotice'));
  await look('team-links', text('org.inviteActive'));
  await press('org.inviteDelete');
  await look('invite-delete', text('org.inviteDeleteConfirm'));
  await leave(text('org.inviteDeleteConfirm'));

  await page.getByText(/^Marina/).click();
  await look('team-support', page.getByRole('dialog'));
  await leave(page.getByRole('dialog'));
  await press('org.leaveOrg');
  // The page beneath may have a button with the same wording, so `and` accepts only one inside a
  // dialog.
  await look('team-leave', button('org.leaveAction').and(page.locator('dialog *')));
  await leave(page.getByRole('dialog'));
  await press('profile.deleteAccount');
  await look('team-delete-account', text('profile.deleteAccountAction'));
  await leave(text('profile.deleteAccountAction'));
  // The press scrolled this button into view, so the last `look` takes in the lower end of the
  // screen.
  await look('team-end', text('profile.deleteAccount'));
});

test('a member and their history', async ({ tour }) => {
  const { page, open, tab, button, press, text, look, leave } = tour;
  await open();
  await tab('tab.profile');
  await press('org.groupTeam');
  await page.getByRole('button', { name: /^Daniyar/ }).click();
  await look('member', text('mem.sees'));
  await press('mem.role');
  await look('member-role', text('org.rolePickerTitle'));
  await leave(text('org.rolePickerTitle'));
  await press('mem.name');
  await look('member-rename', text('mem.renameTitle'));
  await page.getByRole('dialog').getByRole('textbox').fill('Daniyar A.');
  await page.keyboard.press('Enter');
  // The offer to reset the name is the sign that the rename went through.
  await look('member-renamed', text('mem.nameReset'));
  await press('org.removeMember');
  await look('member-remove', text('org.removeMemberConfirm'));
  await leave(text('org.removeMemberConfirm'));
  await look('member-end', text('act.card.title'));

  await press('act.card.title');
  await look('activity', text('act.filter.all'));
  // The team filter has no entries in this scene and gives the empty state; the chat filter holds
  // the question opened next.
  await press('act.filter.team');
  await look('activity-empty', text('act.empty'));
  await press('act.filter.chat', 'act.ev.aiQuestion');
  await look('activity-question', text('act.q.answer'));
  await leave(page.getByRole('dialog'));
  await leave(text('act.filter.all'));
  await leave(button('org.removeMember'));
});

test('the dashboards and the settings of one', async ({ tour }) => {
  const { page, control, t, open, tab, press, text, look, leave } = tour;
  await open();
  await tab('tab.profile');
  await press('profile.dashAccess');
  await look('access', text('dm.count'));
  const search = page.getByPlaceholder(t('dash.searchDash'));
  await search.fill('?');
  await look('access-nothing-found', text('dm.nothingFound'));
  await press('dash.newDashboard');
  await look('access-new', text('dash.newTitle'));
  await leave(text('dash.newTitle'));
  // The filter has to go, since the next step needs a dashboard's row that `?` filtered out.
  await search.clear();

  const heal = control.garble(/GET \S+\/grants$/);
  // The name comes from the scene's data and not from the wordings, so its spellings are listed.
  // The anchors keep longer names from matching.
  await page
    .getByRole('button', { name: /^(Almat[yı]|Алматы|Olmaota)$/ })
    .last()
    .click();
  await look('access-settings', text('mng.acc.grantsLoadFailed'));
  heal();
  // The failure text is itself what retries, and it works only because `heal` has run.
  await text('mng.acc.grantsLoadFailed').click();
  await press('dm.objectsRow');
  await look('access-locations', text('dm.objectsTitle'));
  await leave(text('dm.objectsTitle'));
  await press('dash.deleteAction');
  await look('access-delete', text('dm.deleteConfirm'));
  await leave(page.getByRole('dialog'));
  await look('access-viewers', text('dm.whoFooter'));
  // Settings close first, then the list beneath, for which the search field stands.
  await leave(text('dm.aboutLabel'));
  await leave(search);
});
