import { SoundClip } from "@/engine";

/** Sounds by their paths. */
export type Sounds = Readonly<Record<string, SoundClip>>;

/** Each file in `sounds/` exports some; a new file there is all it takes. */
const sounds: Sounds = Object.assign(
  {},
  ...Object.values(import.meta.glob<Sounds>("./sounds/*.ts", { import: "default", eager: true })),
);

/** The sound of a path when there is no file. */
export function soundAt(path: string): SoundClip | null {
  const sound = sounds[path];
  // A new one each time, so that what was made of it goes when nobody holds it any more.
  return sound ? new SoundClip(sound.duration, sound.source, sound.variety) : null;
}
