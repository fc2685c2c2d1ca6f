import { showPopLayer } from "@/Logic/Utils/GameUtils/popups";
import type { proto } from "@/Protocol/client_protocol";

/** What the social page of the lobby shows. */
export enum AllianceType {
  alliance = 0,
  friend = 1,
  /** The list of all it has. */
  none = 2,
}

/** The tabs of the player's alliance. */
export enum NewAllianceTog {
  chat = 0,
  players = 1,
  shop = 2,
  box = 3,
  hotspring = 4,
  study = 5,
}

/** What the client knows of the player's alliance. */
export class AllianceDataCacheManager {
  private static instance: AllianceDataCacheManager | null = null;

  static getInstance(): AllianceDataCacheManager {
    AllianceDataCacheManager.instance ??= new AllianceDataCacheManager();
    return AllianceDataCacheManager.instance;
  }

  /** Null without an alliance. */
  allianceInfo: proto.AllianceInfo | null = null;

  async showAllianceDonate(): Promise<void> {
    await showPopLayer("prefab/NewAlliance_JuanXian");
  }
}
