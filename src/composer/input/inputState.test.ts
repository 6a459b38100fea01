/*
 * Checks `inputState` with a table. Each row lays a few facts over `IDLE`, and `toMatchObject`
 * compares just the fields that the row names, so the others may change unnoticed.
 */
import { inputState, type InputFacts } from './inputState';

/**
 * An empty input at rest with voice available, which by itself gives the microphone. A change here
 * shifts the starting point of each row.
 */
const IDLE: InputFacts = {
  value: '',
  phase: 'idle',
  active: true,
  busy: false,
  thinking: false,
  sendDisabled: false,
  hasAttachments: false,
  voice: true,
  canStop: false,
};

test.each<[Partial<InputFacts>, Partial<ReturnType<typeof inputState>>]>([
  [{ value: ' \n' }, { action: 'mic', sendBeforeMic: false }],
  [{ voice: false }, { action: 'send', sendBlocked: false, sendReady: false }],
  [{ value: 'a' }, { action: 'send', sendReady: true }],
  [{ hasAttachments: true }, { action: 'mic', sendBeforeMic: true, sendReady: true }],
  [{ value: 'a', sendDisabled: true }, { sendBlocked: true }],
  [
    { value: 'a', hasAttachments: true, phase: 'recording' },
    { action: 'mic', sendBeforeMic: false },
  ],
  [{ phase: 'transcribing' }, { action: 'send', sendBlocked: true }],
  [{ busy: true }, { action: 'mic' }],
  [
    { busy: true, thinking: true },
    { action: 'send', sendBlocked: true },
  ],
  [{ busy: true, canStop: true }, { action: 'stop' }],
])('%j gives %j', (facts, state) => {
  expect(inputState({ ...IDLE, ...facts })).toMatchObject(state);
});
