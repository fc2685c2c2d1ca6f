import { ofAccount } from "@/Logic/Common/account";
import { openPopup } from "@/Logic/Utils/GameUtils/popups";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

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
  static readonly getInstance = ofAccount(() => new AllianceDataCacheManager());

  /** What the social page opens with next time; `none` after that. */
  allianceType = AllianceType.none;
  /** Null without an alliance. */
  allianceInfo: proto.AllianceInfo | null = null;
  /** The player looks at the hot spring. */
  inAllianceHot = false;

  setAllianceHotStatus(inHot: boolean): void {
    this.inAllianceHot = inHot;
    if (!inHot) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RemoveAllPlayers);
  }

  async showAllianceDonate(): Promise<void> {
    await openPopup("prefab/NewAlliance_JuanXian");
  }
}
