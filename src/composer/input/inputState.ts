import type { VoicePhase } from '../voice/voiceController';

export type InputFacts = {
  value: string;
  phase: VoicePhase;
  active: boolean;
  busy: boolean;
  thinking: boolean;
  sendDisabled: boolean;
  hasAttachments: boolean;
  voice: boolean;
  canStop: boolean;
};

/** Which buttons the input shows, and whether it can send. */
export function inputState(facts: InputFacts) {
  const { phase, active, busy, thinking, hasAttachments } = facts;
  const dictating = phase !== 'idle';
  const working = busy || phase === 'preparing' || phase === 'transcribing';
  const hasText = facts.value.trim() !== '';
  const sendable = hasText || hasAttachments;
  const sendBlocked = !active || working || (facts.sendDisabled && sendable && !dictating);
  const micShown =
    facts.voice && !(busy && thinking) && phase !== 'transcribing' && (!hasText || dictating);
  const sendOrMic = micShown ? 'mic' : 'send';

  return {
    action: busy && facts.canStop ? 'stop' : sendOrMic,
    /** Attachments without text can be sent at once, or get a dictated text first. */
    sendBeforeMic: micShown && !dictating && hasAttachments,
    sendBlocked,
    sendReady: sendable && !sendBlocked,
  } as const;
}
