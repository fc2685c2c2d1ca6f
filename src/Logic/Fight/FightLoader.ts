import type { Progress } from "@/engine";

/** What a fight needs before it can open, by path. */
export type ResMap = Map<string, unknown>;

/** Opens fights. There are none yet: whoever asks is told so, and the lobby takes the player in. */
export class FightLoader {
  static getResMap(): ResMap {
    return new Map();
  }

  /** Answers how many resources it added. */
  static addFightBaseData(_map: ResMap): number {
    return 0;
  }

  static addRookiePvpDeck(_map: ResMap): number {
    return 0;
  }

  static async loadByResMap(_map: ResMap, count: number, progress?: Progress): Promise<void> {
    progress?.(count, count);
  }

  /** The first fight of a new player, which follows a script. */
  static async StartPvPGuide(): Promise<void> {
    const { LoadScene } = await import("@/Logic/Utils/GameUtils");
    LoadScene("MainScene");
  }

  /** Goes back into a fight that the server still holds; false when there is none. */
  static async ReconnectPvP(): Promise<boolean> {
    return false;
  }
}
