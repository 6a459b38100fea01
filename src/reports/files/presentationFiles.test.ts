import { resetSessionState } from '@/lib/state/sessionReset';
import { files } from '@/platform/files/files';
import { loadPresentationImage } from './presentationFiles';

jest.mock('@/platform/network/service', () => ({ API_BASE: 'https://s.test' }));

const settle = () => new Promise((resolve) => setTimeout(resolve));

test('slides load two at a time in order, and those still waiting at logout are never requested', async () => {
  const finish: (() => void)[] = [];
  const download = jest.spyOn(files, 'download').mockImplementation(async (_, uri) => {
    await new Promise<void>((resolve) => finish.push(resolve));
    await files.writeText(uri, 'png');
    return { status: 200, uri };
  });
  const requested = () => download.mock.calls.map(([url]) => url.at(-1)).join('');

  const loads = [...'11234'].map((slide) =>
    loadPresentationImage(`/slides/${slide}`, `deck-${slide}`),
  );
  const outcomes = Promise.allSettled(loads);
  await settle();
  expect(requested()).toBe('12');

  finish.shift()?.();
  await loads[0];
  await settle();
  expect(requested()).toBe('123');

  resetSessionState();
  for (const resolve of finish) resolve();
  expect((await outcomes).map(({ status }) => status === 'fulfilled')).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
  expect(requested()).toBe('123');
});
