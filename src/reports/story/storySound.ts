/*
 * Keeps the listener's choice of story sound on the device and gives it to components as a
 * boolean.
 */
import { useEffect } from 'react';
import { createPersisted } from '@/platform/storage/persisted';

export const STORY_SOUND_KEY = 'pelmora.story.sound';

const preference = createPersisted<'on' | 'off'>(STORY_SOUND_KEY, {
  lifetime: 'device',
  fallback: 'on',
  // Any stored value except 'off' counts as on, so an unreadable one leaves the sound on.
  parse: (stored) => (stored === 'off' ? 'off' : 'on'),
});

export const readStorySound = async () => (await preference.load()) === 'on';
export const rememberStorySound = (on: boolean) => preference.set(on ? 'on' : 'off');

/** On until the stored choice has been read. */
export function useStorySound(): boolean {
  useEffect(() => void readStorySound(), []);
  return preference.useValue() === 'on';
}
