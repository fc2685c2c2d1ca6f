import {
  after,
  playEffect,
  playMusic,
  SoundClip,
  stopAllSounds,
  stopEffects,
  stopMusic,
  stopSound,
  storage,
} from "@/engine";
import { ofDevice } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { BoolType, SoundType } from "@/Table/enums";
import { tab } from "@/Table/table_gen";
import { LoadResAsync } from "./GameUtils/resources";

/** In place of the engine's number while the clip is still on its way. */
const LOADING = -1;

/** Plays the sounds of the sound table by their keys. */
export class Sound {
  private static readonly current = ofDevice(() => new Sound());

  static get Instance(): Sound {
    return Sound.current();
  }

  private enableBGM = true;
  private enableSE = true;
  private m_curPlayingMusic = "";
  /** 0 leaves the volume as it is. */
  private m_fightEffectVolume = 0;
  private m_fightBGMVolume = 0;

  private _autoID = 0;
  /** The engine's number of each play, by the handle that the caller got. */
  private readonly _idMap = new tab.Dictionary<number, number>();
  /** Keys that `PlayNonoverlap` doesn't start for now. */
  private readonly _overlap = new tab.Dictionary<string, true>();
  /** The music asked for last: one whose clip comes too late doesn't start any more. */
  private musicHandle = 0;

  constructor() {
    this.EnableBGM(storage.get("bgm_flag") !== "0", false);
    this.EnableSE(storage.get("se_flag") !== "0", false);
  }

  /** Returns a handle to stop it by, or null when nothing was started; then `onEnd` runs at once. */
  Play(key: string, onEnd?: () => void): number | null {
    // The first buttons can be pressed before the tables are there.
    const row = tab.Data?.SoundTableByKey.getValue(key);
    if (!row) console.log(`cannot found sound ${key}`);
    if (!row || this.isOff(row.Type)) {
      onEnd?.();
      return null;
    }
    const handle = ++this._autoID;
    this._idMap.setValue(handle, LOADING);
    if (row.Type === SoundType.SoundType_BGM) {
      this.m_curPlayingMusic = key;
      this.musicHandle = handle;
    }
    this.start(handle, row, onEnd);
    return handle;
  }

  private isOff(type: SoundType): boolean {
    if (type === SoundType.SoundType_BGM) return !this.enableBGM;
    return type === SoundType.SoundType_SE && !this.enableSE;
  }

  private async start(handle: number, row: tab.SoundTable, onEnd?: () => void): Promise<void> {
    const clip = await LoadResAsync(row.File, SoundClip);
    if (!clip || !this._idMap.containsKey(handle)) return;
    const loop = row.Loop === BoolType.BoolType_True;
    const whenEnded = () => {
      this._idMap.remove(handle);
      onEnd?.();
    };
    if (row.Type === SoundType.SoundType_SE) {
      const volume = this.m_fightEffectVolume || 1;
      this._idMap.setValue(handle, playEffect(clip, { volume, loop, whenEnded }));
    } else if (handle === this.musicHandle) {
      const volume = this.m_fightBGMVolume || 1;
      this._idMap.setValue(handle, playMusic(clip, { volume, loop, whenEnded }));
    }
  }

  /** The same, unless the key was started this way within the last `interval` seconds. */
  PlayNonoverlap(key: string, interval = 0.1, onEnd?: () => void): number | null {
    if (this._overlap.containsKey(key)) return null;
    const handle = this.Play(key, onEnd);
    if (handle !== null) {
      this._overlap.setValue(key, true);
      // Not a timer of whoever asks: that may be stopped, and the key would stay silent for good.
      // The second time ends a block that was set again meanwhile: many hits stay many sounds.
      for (const delay of [interval, 2 * interval]) after(delay, () => this._overlap.remove(key));
    }
    return handle;
  }

  /** Starts the last music again, such as after an advert. */
  replayMusic(): void {
    this.Play(this.m_curPlayingMusic);
  }

  Stop(handle: number): void {
    const id = this._idMap.remove(handle);
    if (id !== undefined) stopSound(id);
  }

  StopAllSE(): void {
    stopEffects();
    this.forgetAll();
  }

  StopAll(): void {
    stopAllSounds();
    this.forgetAll();
  }

  private forgetAll(): void {
    this._idMap.clear();
    this._overlap.clear();
  }

  StopBGM(): void {
    stopMusic();
    this.musicHandle = 0;
  }

  /** For effects that start from now on. */
  setFightEffectVolume(volume: number): void {
    this.m_fightEffectVolume = volume;
  }

  /** For music that starts from now on. */
  setfightBGMVolume(volume: number): void {
    this.m_fightBGMVolume = volume;
  }

  EnableBGM(on: boolean, store = true): void {
    if (!on) this.StopBGM();
    this.enableBGM = on;
    if (store) storage.set("bgm_flag", on ? "1" : "0");
  }

  EnableSE(on: boolean, store = true): void {
    if (!on) this.StopAllSE();
    this.enableSE = on;
    if (store) storage.set("se_flag", on ? "1" : "0");
  }

  isEnableBGM(): boolean {
    return this.enableBGM;
  }

  isEnableSE(): boolean {
    return this.enableSE;
  }
}

export function PlaySound(key: string, onEnd?: () => void): number | null {
  return Sound.Instance.Play(key, onEnd);
}

/** The battle music that the player chose. */
export function PlaySoundBGM(): void {
  const row = tab.Data.MusicTableByMusicID.getValue(Role.Instance.getPvpBGM());
  PlaySound(row?.Key ?? "BGM_PvP");
}
