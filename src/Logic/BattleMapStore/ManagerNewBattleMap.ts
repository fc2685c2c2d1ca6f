import { NewMarks } from "@/Logic/Common/NewMarks";
import { RedDotType } from "@/Logic/Common/ReddotManager";
import { Role } from "@/Logic/Common/Role";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Knows which battle maps the player hasn't looked at yet. */
export class ManagerNewBattleMap {
  private static instance: ManagerNewBattleMap | null = null;

  static getInstance(): ManagerNewBattleMap {
    ManagerNewBattleMap.instance ??= new ManagerNewBattleMap();
    return ManagerNewBattleMap.instance;
  }

  private readonly marks = new NewMarks(
    RedDotType.HasNewMap,
    "battle_map",
    (mapId) => mapId === Role.Instance.RoleData.usedBattleMapID,
  );

  checkIsNewMap(mapId: number): boolean {
    return this.marks.isNew(mapId);
  }

  /** Has the deck screen ask for the player's maps again. */
  refreshNewBattleMapInfo(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshGetNewBattleMap);
  }
}
