import '@/ui/sheet/sheet.testing';
import { act, render } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { answer } from '@/session/testing/heldService';
import { SheetRow } from '@/ui/sheet/SheetRow';
import { createChatController } from '../flow/chatController';
import { ChatHistory } from './ChatHistory';

jest.mock('@/api/client', () => jest.requireActual('@/session/testing/heldService'));
jest.mock('@/ui/sheet/SheetRow', () => ({ SheetRow: jest.fn(() => null) }));

test('a reload that brings nothing new renders no row', async () => {
  jest.useFakeTimers();
  const controller = createChatController({ orgId: 'o', userId: 'u' }, () => {});
  const onClose = () => {};
  await render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ChatHistory controller={controller} visible onClose={onClose} />
    </SafeAreaInsetsContext>,
  );
  async function reload() {
    await act(async () => controller.reloadHistory());
    await act(async () => jest.advanceTimersByTime(250));
    await act(() => answer('GET /orgs/o/chat/conversations', [{ id: 'a', title: 'Sales' }]));
  }
  await reload();
  expect(SheetRow).toHaveBeenCalled();
  jest.mocked(SheetRow).mockClear();
  await reload();
  expect(SheetRow).not.toHaveBeenCalled();
});
