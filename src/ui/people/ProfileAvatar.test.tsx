/*
 * Checks what stands in for a missing photo, the tint and the initials, and then how
 * `ProfileAvatar` switches between photo and initials. The later tests fire the image's `error`
 * and `load` events by hand, since they drive those switches.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { pictureReplaced } from '@/session/replacedPictures';
import { avatarTint } from './avatarTint';
import { initialsOf } from './initials';
import { ProfileAvatar } from './ProfileAvatar';

// The second assertion shows that the flag overrides the id: each of these users gets the same
// colour with it.
test.each([
  ['', '#0E9F74'],
  ['a', '#DB8A18'],
  ['0f8c2c1e-7c0e-4b8e-9a55-6f0f3a1b2c3d', '#A0742A'],
])('the tint of user %p', (userId, tint) => {
  expect(avatarTint(userId)).toBe(tint);
  expect(avatarTint(userId, true)).toBe('#2E45F0');
});

// Extra spaces are ignored, only the first two words count, an emoji stays whole, and a blank name
// gives a dot.
test.each([
  ['Айгүл', 'А'],
  ['  ayşe   nur  yılmaz ', 'AN'],
  ['🐟 fish', '🐟F'],
  ['   ', '·'],
])('the initials of %p', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

// The failure is remembered in state under a key that contains the address, so a new address
// mounts a fresh avatar that tries its photo.
test('a photo that fails leaves the initials until there is another photo', async () => {
  await render(<ProfileAvatar name="Ayşe Nur" avatarUrl="/avatars/1" size={40} />);
  const photo = () => screen.queryByLabelText('Фото профиля', { includeHiddenElements: true });
  expect(screen.queryByText('AN')).toBeNull();

  const first = photo();
  if (!first) throw new Error('No photo');
  await act(() => fireEvent(first, 'error'));
  expect(screen.getByText('AN')).toBeTruthy();

  await screen.rerender(<ProfileAvatar name="Ayşe Nur" avatarUrl="/avatars/2" size={40} />);
  expect(photo()).toBeTruthy();
});

// The replacement changes the key, hence a different element that bypasses the cache. Only after
// its `load` event does a new mount use the cache again.
test('a photo that was replaced under the same address is loaded anew, once', async () => {
  const avatar = <ProfileAvatar name="Ayşe Nur" avatarUrl="/avatars/1" size={40} />;
  const { unmount } = await render(avatar);
  const photo = () => screen.getByLabelText('Фото профиля', { includeHiddenElements: true });
  const before = photo();
  expect(before.props.source).toMatchObject({ cache: 'force-cache' });

  await act(() => pictureReplaced('/avatars/1'));
  expect(photo()).not.toBe(before);
  expect(photo().props.source).toMatchObject({ cache: 'reload' });

  await act(() => fireEvent(photo(), 'load'));
  await unmount();
  await render(avatar);
  expect(photo().props.source).toMatchObject({ cache: 'force-cache' });
});
