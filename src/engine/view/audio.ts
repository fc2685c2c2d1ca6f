import { SoundClip } from "../audio/SoundClip";
import { type Hearing, useSpeaker } from "../audio/speaker";
import { events } from "../Dispatcher";
import { reportError } from "../errors";
import { APP_HIDDEN, APP_SHOWN } from "../host/appState";
import { synthesize } from "./tones";

const buffers = new WeakMap<SoundClip, Promise<AudioBuffer>>();

/** Null until the player's first touch: browsers allow no sound before. */
let output: AudioContext | null = null;
let hidden = false;
/** Sounds that begin as soon as they can be heard. */
let waiting: (() => void)[] = [];

/** Lets the client be heard, where the host can. */
export function startAudio(): void {
  if (!("AudioContext" in globalThis)) return;
  useSpeaker({ open, start });
  // Before anything else hears of the touch: the very first button clicks, too.
  addEventListener("pointerup", allowSound, true);
  addEventListener("keydown", allowSound, true);
  events.on(APP_HIDDEN, () => {
    hidden = true;
    output?.suspend().catch(complain);
  });
  events.on(APP_SHOWN, () => {
    hidden = false;
    wake();
  });
}

function complain(error: unknown): void {
  reportError(error, "sound");
}

function allowSound(): void {
  output ??= new AudioContext();
  wake();
}

/** Also after a phone call, which silences some browsers until the next touch. */
function wake(): void {
  if (!output) return;
  if (output.state !== "running") output.resume().catch(complain);
  const due = waiting;
  waiting = [];
  for (const begin of due) begin();
}

async function open(url: string): Promise<SoundClip> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`"${url}" gave status ${answer.status}`);
  const buffer = await new OfflineAudioContext(1, 1, 44100).decodeAudioData(
    await answer.arrayBuffer(),
  );
  const clip = new SoundClip(buffer.duration, url);
  buffers.set(clip, Promise.resolve(buffer));
  return clip;
}

function bufferOf(clip: SoundClip): Promise<AudioBuffer> {
  let buffer = buffers.get(clip);
  if (!buffer) {
    const { source, duration } = clip;
    buffer = synthesize(typeof source === "string" ? [] : source, duration);
    buffers.set(clip, buffer);
  }
  return buffer;
}

function start(clip: SoundClip, { volume, loop, from, mayBeginLate }: Hearing): () => void {
  let source: AudioBufferSourceNode | null = null;
  let stopped = false;
  const begin = async () => {
    if (stopped) return;
    const buffer = await bufferOf(clip);
    if (stopped || !output) return;
    const playbackRate = 1 + clip.variety * (2 * Math.random() - 1);
    source = new AudioBufferSourceNode(output, { buffer, loop, playbackRate });
    source.connect(new GainNode(output, { gain: volume })).connect(output.destination);
    source.start(0, from);
  };
  const tryToBegin = () => void begin().catch(complain);
  if (output && !hidden) tryToBegin();
  else if (mayBeginLate) waiting.push(tryToBegin);
  return () => {
    stopped = true;
    source?.stop();
  };
}
