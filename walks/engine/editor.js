import { answer, press, see, type } from 'engine';

// Only the support team edits within the dashboard.
export const person = 'marina';

export default async function () {
  await press('AI editor');
  await type('A question or an edit', 'Add Average check');
  await press('Send');
  await press('Undo', 60);
  await answer('Undo the edit');
  await press('Widget library');
  await see('System');
}
