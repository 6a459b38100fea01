/*
 * Maps one time in milliseconds to the whole state of the chat demo, without keeping anything
 * between calls. Any moment can therefore be asked for directly and in any order, whether by a
 * running clock or for a still.
 */
import { fadeWindow, smoothRange } from '@/lib/easing';

/**
 * The last window below ends at 20,050, so the finished conversation rests for 3750 ms. The poster
 * time must stay within that rest.
 */
export const AI_CHAT_DEMO_DURATION_MS = 23_800;
/** The still that reduced motion shows: the finished conversation. */
export const AI_CHAT_DEMO_POSTER_MS = 22_300;

export const AI_CHAT_CANVAS = { width: 398, height: 520 };

export type AiChatDemoState = ReturnType<typeof getAiChatDemoState>;

/**
 * Goes from the latest phase to the earliest, and the first match wins: 12,000 fails the first two
 * tests and gives 'answer'. Another order would hide the later phases.
 */
function phaseAt(time: number) {
  'worklet';
  if (time >= 18_000) return 'pdf-ready';
  if (time >= 14_200) return 'pdf-request';
  if (time >= 11_400) return 'answer';
  return time >= 7300 ? 'analysis' : 'question';
}

/** The progress of every part of the chat demo at a time in ms. */
export function getAiChatDemoState(time: number) {
  'worklet';
  return {
    phase: phaseAt(time),
    caption: smoothRange(time, 0, 560),
    prompt: fadeWindow(time, 0, 520, 6450, 7150),
    questionTyping: smoothRange(time, 850, 5700),
    questionSend: smoothRange(time, 6050, 6670),
    chat: smoothRange(time, 6680, 7420),
    questionBubble: smoothRange(time, 6760, 7360),
    analysis: fadeWindow(time, 7300, 7900, 11_250, 11_950),
    analysisStepOne: smoothRange(time, 7900, 8700),
    analysisStepTwo: smoothRange(time, 8550, 10_000),
    analysisStepThree: smoothRange(time, 9850, 11_100),
    answer: smoothRange(time, 11_350, 12_000),
    answerRowOne: smoothRange(time, 11_850, 12_250),
    answerRowTwo: smoothRange(time, 12_100, 12_500),
    answerRowThree: smoothRange(time, 12_350, 12_750),
    pdfTyping: smoothRange(time, 14_250, 16_750),
    pdfSend: smoothRange(time, 16_850, 17_450),
    historyShift: smoothRange(time, 16_900, 17_850),
    pdfBubble: smoothRange(time, 17_050, 17_750),
    pdfReply: smoothRange(time, 18_000, 18_750),
    file: smoothRange(time, 18_500, 19_450),
    final: smoothRange(time, 19_300, 20_050),
  };
}
