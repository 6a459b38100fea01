/*
 * Checks two promises of the source wizards: typed input stays with its own location, and leaving
 * asks only when something would be lost. The first test renders the whole wizard and interrupts
 * it, the second runs the hook alone with a connection that it settles by hand.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { keepOpenInput } from '@/ui/navigation/keptInput';
import { connectInDemo } from './customSources';
import { CustomWizard } from './CustomWizard';
import { useSourceWizard } from './useSourceWizard';

// Only `connectInDemo` is replaced, so the wizards still render with the real `customSources`. The
// second test reaches the mock because `connect` takes the demo path when `apiEnabled` is false.
jest.mock('./customSources', () => ({
  ...jest.requireActual('./customSources'),
  connectInDemo: jest.fn(),
}));

async function open(plugin: 'gsheets' | 'pgext', pointId: string) {
  await render(
    <CustomWizard
      plugin={plugin}
      orgId="o"
      pointIds={[pointId]}
      surface="screen"
      onDirtyChange={() => {}}
      onFinish={() => {}}
    />,
  );
}

test.each([
  ['gsheets', 'csrc.gs.link'],
  ['pgext', 'csrc.pg.host'],
] as const)(
  "one location's interrupted source (%s) is not offered to another",
  async (plugin, label) => {
    const field = () => screen.getByLabelText(t(label));
    await open(plugin, 'a');
    await fireEvent.changeText(field(), 'typed');
    keepOpenInput();
    await screen.unmount();
    await open(plugin, 'b');
    expect(field().props.value).toBe('');
    await screen.unmount();
    await open(plugin, 'a');
    expect(field().props.value).toBe('typed');
  },
);

test('leaving asks while a source is being described, but not while it connects all the same', async () => {
  // Stays pending until the test rejects it, which holds the hook in its connecting state for the
  // check in between.
  const connection = Promise.withResolvers<string[]>();
  jest.mocked(connectInDemo).mockReturnValue(connection.promise);
  const onDirtyChange = jest.fn();
  const props = { orgId: 'o', pointIds: ['a'], onDirtyChange, onFinish: () => {} };
  const { result } = await renderHook(() =>
    useSourceWizard('gsheets', { ...props, surface: 'screen' }, true, () => {}),
  );
  const asks = () => onDirtyChange.mock.lastCall?.[0] as boolean;
  expect(asks()).toBe(true);
  await act(async () => result.current.connect({ credentials: {}, config: {} }));
  expect(asks()).toBe(false);
  // The failure ends connecting without setting any binding ids, so the input counts as unsaved
  // again.
  await act(async () => connection.reject(new Error()));
  expect(asks()).toBe(true);
});
