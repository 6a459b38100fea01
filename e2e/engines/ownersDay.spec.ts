/*
 * Walks through an owner's day in each engine, from sign-in to sign-out, using the actions that
 * personAt builds on the driver. The steps share one browser and one signed-in session, and each
 * starts on the screen where the one before it ended. They therefore can't be reordered freely,
 * and each must close what it opened.
 */
import { ENGINES, test } from './browser.ts';
import { personAt } from './person.ts';

for (const engine of ENGINES) {
  test.describe(engine, () => {
    test.use({ engine, options: { scene: { widgets: 1 } } });

    test(`an owner’s day in ${engine}`, async ({ browserDriver, service }) => {
      // Six minutes, as the whole day counts as a single test.
      test.setTimeout(360_000);
      const { press, see, write, signIn } = personAt(browserDriver);
      // Jobs finish without being stepped, which the answer and the reports below rely on.
      service.control.paceJobs(0);

      await test.step('sign-in', () => signIn(service));

      await test.step('a widget', async () => {
        await press('“Revenue”. Open details');
        await see('By location');
        await press('Close “Revenue” details');
      });

      await test.step('the back button', async () => {
        await press(/^Profile/);
        await press(/^Team/);
        await see('Invite a teammate');
        // As by Enter in the address bar.
        await browserDriver.open(service.url);
        await press(/^Profile/);
        await press(/^Team/);
        await press(/^Elena/);
        await see('Usage history');
        // From Elena's page the browser's back button must lead to the team and not out of the
        // app. The invitation can be pressed just there, which proves it.
        await browserDriver.goBack();
        await press('Invite a teammate');
        await press('Close');
        await press('Back');
      });

      await test.step('a question', async () => {
        await press(/^AI Chat/);
        await write('Ask about your business…', 'Revenue yesterday?');
        await press('Send');
        await see('Revenue came to ');
      });

      await test.step('a report', async () => {
        await press(/^Pulse/);
        await press(/^Yesterday in numbers/);
        await see('Average check');
        // It stays hidden until its page has reported that it's ready.
        await press(/^Slide \d of 5/);
        await press('Close presentation');
      });

      await test.step('a schedule', async () => {
        await press('Schedule');
        await press('Create');
        await press(/^Scheduled report/);
        await write('What should the report cover?', 'Who came and when');
        await press('Build report');
        await press('View report');
        await see('Average check');
        await press('Close presentation');
        await press('Close');
        // The new schedule is part of this count, so it shows that the report was saved as one.
        await see('4 schedules');
      });

      await test.step('sign-out', async () => {
        await press(/^Profile/);
        await press('Sign out');
        // The same name is pressed again to confirm.
        await press('Sign out');
        await press('Skip');
        await see('Sign in to the app');
      });
    });
  });
}
