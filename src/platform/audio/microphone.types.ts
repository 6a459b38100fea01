/** Why the microphone can't be used. A phone knows only "denied". */
export type MicrophoneProblem = 'denied' | 'blocked' | 'insecure' | 'missing' | 'busy';

export type MicrophoneAccess = { granted: true } | { granted: false; problem: MicrophoneProblem };

export type Microphone = {
  /** Never prompts. */
  isGranted(): Promise<boolean>;
  /** Shows the system's permission prompt if it has to. */
  request(): Promise<MicrophoneAccess>;
  /** What a failure to start recording says about the microphone, if anything. */
  problemOf(error: unknown): MicrophoneProblem | null;
};
