import type { Tone } from "../audio/SoundClip";
import { after } from "../clock";

const SAMPLE_RATE = 44100;
/** Seconds in which a note swells, so that it doesn't crack. */
const ATTACK = 0.005;
const SILENT = 0.0001;

/** Turns notes into sound, away from the thread that draws. */
export async function synthesize(tones: readonly Tone[], duration: number): Promise<AudioBuffer> {
  // Music has hundreds of them, and mostly begins with a new screen, which has enough to do.
  await new Promise<void>((resolve) => after(0, resolve));
  const length = Math.max(1, Math.ceil(duration * SAMPLE_RATE));
  const context = new OfflineAudioContext(1, length, SAMPLE_RATE);
  for (const tone of tones) addTone(context, tone);
  return context.startRendering();
}

function addTone(context: OfflineAudioContext, tone: Tone): void {
  const { start, length, volume } = tone;
  const loudness = context.createGain();
  loudness.gain.setValueAtTime(SILENT, start);
  loudness.gain.linearRampToValueAtTime(volume, start + ATTACK);
  loudness.gain.exponentialRampToValueAtTime(SILENT, start + length);
  loudness.connect(context.destination);
  const voice = tone.wave === "noise" ? noise(context, tone) : hum(context, tone, tone.wave);
  voice.sound.connect(loudness);
  voice.source.start(start);
  voice.source.stop(start + length);
}

interface Voice {
  readonly source: AudioScheduledSourceNode;
  readonly sound: AudioNode;
}

function hum(context: OfflineAudioContext, tone: Tone, wave: OscillatorType): Voice {
  const source = context.createOscillator();
  source.type = wave;
  glide(source.frequency, tone);
  return { source, sound: source };
}

/** Hiss around the pitch. */
function noise(context: OfflineAudioContext, tone: Tone): Voice {
  const buffer = context.createBuffer(1, Math.ceil(tone.length * SAMPLE_RATE), SAMPLE_RATE);
  const samples = buffer.getChannelData(0);
  for (let i = 0; i < samples.length; i++) samples[i] = Math.random() * 2 - 1;
  // Only now: Firefox takes it as it is at this moment.
  const source = context.createBufferSource();
  source.buffer = buffer;
  const filter = context.createBiquadFilter();
  filter.type = "bandpass";
  glide(filter.frequency, tone);
  source.connect(filter);
  return { source, sound: filter };
}

function glide(pitch: AudioParam, { start, length, pitch: from, pitchTo }: Tone): void {
  pitch.setValueAtTime(from, start);
  if (pitchTo !== undefined) pitch.exponentialRampToValueAtTime(pitchTo, start + length);
}
