/*
 * Connects a data source from the profile: a first key is refused, and a second, typed into the
 * same form, is accepted.
 */
import { press, see, type } from 'engine';

export default async function () {
  await press('Profile');
  await press('Data');
  await press(/^Mindal Abay\./);
  await press('Connect a source');
  await press('Qonaq');
  await type('API key', 'wrong');
  await press('Connect');
  await see(/did not accept these details/);
  await type('API key', 'right');
  await press('Connect');
  await see('Loading history…');
}
