/**
 * Patches the page's audio classes so that suspending and resuming a context ramps its volume.
 * Connections to a context's destination are rerouted through one gain node per context, which
 * `suspend` ramps to 0 and `resume` back to 1. The patch has to be in place before the page
 * connects its nodes: an earlier connection bypasses the gain node and isn't faded.
 */
const FADE_SECONDS = 0.05;
const SETTLE_MS = 120;

type SoftContext = BaseAudioContext & {
  /** The gain stage that all of the context's output passes through. */
  pelmoraFader?: GainNode;
  /** The timer of a pending suspend. */
  pelmoraStopping?: number;
};

type ContextType = typeof AudioContext & { pelmoraSoftened?: boolean };

/** Fades the page's sound before it is suspended, which would otherwise cut it off with a click. */
export function softenStorySound() {
  const page = window as { AudioContext?: ContextType; webkitAudioContext?: ContextType };
  const Context = page.AudioContext ?? page.webkitAudioContext;
  if (!Context || !window.AudioNode || !window.AudioDestinationNode) return;
  if (Context.pelmoraSoftened) return;
  Context.pelmoraSoftened = true;

  const connect = AudioNode.prototype.connect as (this: AudioNode, ...args: unknown[]) => AudioNode;
  const { suspend, resume } = Context.prototype;

  function faderOf(context: SoftContext): GainNode {
    if (!context.pelmoraFader) {
      context.pelmoraFader = context.createGain();
      // Uses the original `connect`, since the patched one would route the fader into itself and
      // nothing would reach the destination.
      connect.call(context.pelmoraFader, context.destination);
    }
    return context.pelmoraFader;
  }

  AudioNode.prototype.connect = function (this: AudioNode, target: unknown, ...rest: unknown[]) {
    const through = target instanceof AudioDestinationNode ? faderOf(target.context) : target;
    return connect.call(this, through, ...rest);
  };

  Context.prototype.suspend = function (this: AudioContext & SoftContext) {
    window.clearTimeout(this.pelmoraStopping);
    // Without running sound or a fader there is nothing to fade, so the suspend happens at once.
    if (this.state !== 'running' || !this.pelmoraFader) return suspend.call(this);
    fadeTo(this, 0);
    // 50 ms of fade plus 120 ms of settling: the real suspend comes 170 ms after the call.
    const delay = FADE_SECONDS * 1000 + SETTLE_MS;
    this.pelmoraStopping = window.setTimeout(() => suspend.call(this).catch(() => {}), delay);
    return Promise.resolve();
  };

  Context.prototype.resume = function (this: AudioContext & SoftContext) {
    // A resume within those 170 ms has to cancel the pending suspend, or the sound would stop
    // again.
    window.clearTimeout(this.pelmoraStopping);
    const resumed = resume.call(this);
    fadeTo(this, 1);
    return resumed;
  };
}

function fadeTo({ pelmoraFader, currentTime }: SoftContext, level: number) {
  const gain = pelmoraFader?.gain;
  if (!gain) return;
  // Pins the level of this moment as the ramp's start, so a fade reversed halfway continues from
  // there without a jump.
  const present = gain.value;
  gain.cancelScheduledValues(currentTime);
  gain.setValueAtTime(present, currentTime);
  gain.linearRampToValueAtTime(level, currentTime + FADE_SECONDS);
}
