/*
 * Runs the controller on fake timers against a fake recorder and a fake upload. `setUp` returns
 * the actions together with logs of recorder calls and shown phases, while analytics events and
 * toasts collect in module-level arrays. The tests move time forward and compare these logs, so
 * both the order and the moment of each step count.
 */
import { transcriptions } from '@/api/account/transcriptions';
import { ApiError } from '@/api/errors';
import { setLocale } from '@/i18n/locale';
import { microphone } from '@/platform/audio/microphone';
import { files } from '@/platform/files/files';
import { createVoiceController, type VoicePhase } from './voiceController';

/**
 * Jest hoists `jest.mock` above these lines and lets its factories use outer variables only if
 * their names start with `mock`. The arrays are first touched when a mocked function is called, by
 * which time they exist.
 */
const mockEvents: unknown[] = [];
const mockToasts: string[] = [];
jest.mock('@/analytics/analytics', () => ({
  track: (name: string, props?: object) => mockEvents.push({ name, ...props }),
  reportClientError: () => mockEvents.push('error report'),
}));
jest.mock('@/ui/feedback/toast', () => ({
  showToast: (text: string) => mockToasts.push(text),
}));

/**
 * The async variant also lets promise callbacks run between timers, which the awaits in the
 * controller need.
 */
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const after = <T>(ms: number, value: T) =>
  new Promise<T>((resolve) => setTimeout(resolve, ms, value));

/**
 * By default preparing takes 50 ms, stopping 20 and uploading 500. `reply` is unknown so that a
 * test can pass a malformed one.
 */
function setUp({ prepareMs = 50, reply = { text: ' hello ' } as unknown } = {}) {
  const calls: string[] = [];
  const phases: VoicePhase[] = [];
  const options = { enabled: true, onTranscript: jest.fn(), onHoldHint: jest.fn() };
  jest
    .spyOn(transcriptions, 'audio')
    .mockImplementation(() => after(500, reply as { text: string }));
  const recorder = {
    allowRecording: async () => {},
    // Logged when the delay is over, so `calls` shows the order of completion.
    prepare: async () => void calls.push(await after(prepareMs, 'prepare')),
    record: () => void calls.push('record'),
    async stop() {
      calls.push(await after(20, 'stop'));
      return 'file:///take.m4a';
    },
    metering: () => undefined,
  };
  const controller = createVoiceController(
    recorder,
    () => options,
    (phase) => phases.push(phase),
  );
  async function press(ms: number) {
    // Not awaited: `start` is still pending while the microphone prepares, and the release has to
    // be able to come before that.
    void controller.actions.start();
    await wait(ms);
    controller.actions.release();
  }
  // `options` is returned whole as well, because the controller reads that very object: changing a
  // spread copy would have no effect.
  return { ...controller, ...options, options, calls, phases, press };
}

beforeEach(async () => {
  await setLocale('en');
  jest.useFakeTimers();
  jest.restoreAllMocks();
  // Emptied in place, since the mocks hold on to these same arrays.
  mockEvents.length = 0;
  mockToasts.length = 0;
});
afterEach(() => jest.useRealTimers());

// Recording begins after 50 ms but stays hidden until 300, so `preparing` is never shown. A
// release at exactly 300 ms is no longer a tap.
test('a hold shows after 300 ms and transcribes on release', async () => {
  const voice = setUp();
  void voice.actions.start();
  await wait(299);
  expect(voice.phases).toEqual([]);
  await wait(1);
  voice.actions.release();
  await wait(1000);
  expect(voice.phases).toEqual(['recording', 'transcribing', 'idle']);
  expect(voice.onTranscript.mock.calls).toEqual([['hello']]);
  expect(mockEvents.at(-1)).toEqual({ name: 'voice_input_finished', ok: true, latched: false });
});

test('a tap shows at once and records until the next tap', async () => {
  const voice = setUp();
  await voice.press(10);
  expect(voice.phases).toEqual(['preparing']);
  await wait(5000);
  expect(voice.phases.at(-1)).toBe('recording');
  // `start` returns early here as a recording is running, and the release finishes it because the
  // first tap latched.
  await voice.press(10);
  await wait(1000);
  expect(mockEvents.at(-1)).toEqual({ name: 'voice_input_finished', ok: true, latched: true });
});

// The abandoned attempt is still preparing until 2000 ms, then stops its recorder. The second
// press waits in the queue for that, hence `stop` before the second `prepare`.
test('letting go before the microphone has started hints, cancels, and frees it for the next press', async () => {
  const voice = setUp({ prepareMs: 2000 });
  await voice.press(1000);
  expect(voice.onHoldHint).toHaveBeenCalledTimes(1);
  expect(mockEvents.at(-1)).toMatchObject({ reason: 'user', phase: 'preparing' });
  void voice.actions.start();
  await wait(5000);
  expect(voice.calls).toEqual(['prepare', 'stop', 'prepare', 'record']);
});

test.each([
  [true, 'recording', []],
  [false, 'idle', ['Allow microphone access in your phone settings']],
])('the permission dialog is no interruption (granted: %s)', async (granted, phase, toasts) => {
  jest.spyOn(microphone, 'isGranted').mockResolvedValue(false);
  const access = granted ? { granted } : { granted, problem: 'denied' as const };
  jest.spyOn(microphone, 'request').mockImplementation(() => after(2000, access));
  const voice = setUp();
  await voice.press(100);
  // The dialog is open for 2000 ms, so this arrives while permission is being asked and is
  // ignored.
  voice.onAppState('background');
  await wait(3000);
  expect([voice.phases.at(-1), mockToasts]).toEqual([phase, toasts]);
});

test('the background ends a recording silently, and lets a transcription go on', async () => {
  const voice = setUp();
  void voice.actions.toggle();
  await wait(400);
  voice.onAppState('background');
  await wait(1000);
  expect(mockEvents.at(-1)).toEqual({
    name: 'voice_input_cancelled',
    reason: 'interrupted',
    phase: 'recording',
  });
  expect(voice.calls).toEqual(['prepare', 'record', 'stop']);
  expect([voice.onTranscript.mock.calls, mockToasts]).toEqual([[], []]);

  // This time the release has already started the transcription when the app leaves, so the text
  // arrives.
  await voice.press(1000);
  voice.onAppState('background');
  await wait(1000);
  expect(voice.onTranscript.mock.calls).toEqual([['hello']]);
});

test.each([
  ['in memory', false, []],
  ['stored', true, [['hello']]],
])('leaving while it transcribes, where the text is %s', async (_, outlivesField, heard) => {
  const voice = setUp();
  Object.assign(voice.options, { outlivesField });
  const removed = jest.spyOn(files, 'remove').mockResolvedValue();
  await voice.press(1000);
  // Past the 20 ms stop but within the 500 ms upload, so the recording's URI is known when the
  // field goes.
  await wait(100);
  voice.dispose();
  await wait(1000);
  expect(voice.onTranscript.mock.calls).toEqual(heard);
  // The file goes in both cases: at once when the attempt is given up, or after the text was
  // delivered.
  expect(removed).toHaveBeenCalledWith('file:///take.m4a');
});

test('a lost upload is repeated, and the recording stays for the next try until it is transcribed', async () => {
  const voice = setUp();
  const removed = jest.spyOn(files, 'remove').mockResolvedValue();
  const upload = jest.mocked(transcriptions.audio);
  const lost = new ApiError('NETWORK', '');
  // Two rejections use up both attempts of one transcription, so the user sees a single failure.
  upload.mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  await voice.press(1000);
  await wait(1000);
  expect([voice.phases.at(-1), upload.mock.calls.length, mockToasts.length]).toEqual([
    'failed',
    2,
    1,
  ]);
  // A failed attempt isn't interrupted by the background; its file must survive for the retry.
  voice.onAppState('background');
  expect(removed).not.toHaveBeenCalled();

  // The retry loses one upload too, and its repeat succeeds with the same file.
  upload.mockRejectedValueOnce(lost);
  void voice.actions.retry();
  await wait(2000);
  expect([voice.phases.at(-1), voice.onTranscript.mock.calls]).toEqual(['idle', [['hello']]]);
  expect(new Set(upload.mock.calls.map(([uri]) => uri))).toEqual(new Set(['file:///take.m4a']));
  expect(removed).toHaveBeenCalledWith('file:///take.m4a');
});

// Trying silence again would give the same result, so its recording is dropped and the phase is
// idle. The malformed reply has no specific problem and stays open for a retry.
test.each([
  ['silence', { text: '  ' }, 'TRANSCRIPTION_EMPTY', /^Speech not recognised/, false, 'idle'],
  ['a malformed reply', null, 'CLIENT_ERROR', /^An unexpected error/, true, 'failed'],
])('%s leaves the text alone and says so', async (_, reply, code, toast, reported, phase) => {
  const voice = setUp({ reply });
  await voice.press(1000);
  await wait(1000);
  // Searched for anywhere, because an error report may follow the event.
  expect(mockEvents).toContainEqual(expect.objectContaining({ ok: false, code }));
  expect(mockEvents.includes('error report')).toBe(reported);
  expect(mockToasts).toEqual([expect.stringMatching(toast)]);
  expect([voice.phases.at(-1), voice.onTranscript.mock.calls]).toEqual([phase, []]);
});
