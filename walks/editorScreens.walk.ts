/*
 * Goes from the AI dashboard builder into the widget library and back out, as a single test
 * because `launch` throws when a file calls it twice.
 */
import { openRoute } from '@/lib/navigation';
import { launch } from './harness/app';
import { gone, see } from './harness/screen';
import { back, fill, press } from './harness/user';

test('builds a dashboard with AI and looks into its library', async () => {
  const { control } = await launch({ scene: { widgets: 1 } });
  control.paceJobs(0);
  // Waits until the app shows its widget, since the route is opened from outside the screens.
  await see('“Revenue”. Open details');
  openRoute('dash-ai');
  await press('Select all');
  await press('Continue');
  await fill('Describe your task…', 'Morning sales review');
  await press('Send');
  await press('Violet');
  await press('Create dashboard');
  await see('AI widget editor');
  await see(/View changes/i);
  await press('Open widget library');
  await press('Revenue');
  await see('Add to dashboard');
  await back();
  await back();
  await gone('Widget library');
}, 90_000);
