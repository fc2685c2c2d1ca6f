/*
 * Keeps its own count of seconds into a clip, so a held sound can be started again from there.
 * Pausing silences it but keeps the count, stopping also sets it to 0, and each update adds the
 * frame's time until the clip's duration is reached.
 */
import { Component } from "../Component";
import type { SoundClip } from "./SoundClip";
import { startSound } from "./speaker";

/** Plays one sound by itself, beside music and effects; it can be held and wound. */
export class SoundPlayer extends Component {
  /**
   * Read when the sound starts or resumes; a change made while it plays is heard from the next
   * start.
   */
  volume = 1;
  whenEnded: (() => void) | null = null;

  private _clip: SoundClip | null = null;
  private _position = 0;
  /**
   * Set exactly while a sound runs, so it also serves as the playing flag.
   */
  private silence: (() => void) | null = null;

  get clip(): SoundClip | null {
    return this._clip;
  }
  set clip(clip: SoundClip | null) {
    this.stop();
    this._clip = clip;
  }

  get playing(): boolean {
    return this.silence !== null;
  }

  /** Seconds into the clip. */
  get position(): number {
    return this._position;
  }
  set position(position: number) {
    // Read before the pause clears it, so a held sound stays held.
    const { playing } = this;
    this.pause();
    this._position = Math.min(Math.max(0, position), this._clip?.duration ?? 0);
    if (playing) this.resume();
  }

  /** From the start. */
  play(): void {
    this.stop();
    this.resume();
  }

  pause(): void {
    this.silence?.();
    this.silence = null;
  }

  resume(): void {
    if (this.playing || !this._clip) return;
    const { volume, _position: from } = this;
    this.silence = startSound(this._clip, { volume, loop: false, from, mayBeginLate: false });
  }

  stop(): void {
    this.pause();
    this._position = 0;
  }

  override update(dt: number): void {
    if (!this.playing || !this._clip) return;
    this._position += dt;
    if (this._position < this._clip.duration) return;
    // Stopped before the callback, which may then play again without being cut off.
    this.stop();
    this.whenEnded?.();
  }

  override onDisable(): void {
    this.pause();
  }
}
