import { fireEvent, render, screen } from '@testing-library/react-native';
import { t } from '@/i18n/translate';
import { keepOpenInput } from '@/ui/navigation/keptInput';
import { CustomWizard } from './CustomWizard';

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
