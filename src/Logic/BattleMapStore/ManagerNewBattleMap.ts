import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { NewMarks } from "@/Logic/Common/redDots/NewMarks";
import { RedDotType } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** Knows which battle maps the player hasn't looked at yet. */
export class ManagerNewBattleMap {
  static readonly getInstance = ofAccount(() => new ManagerNewBattleMap());

  private readonly marks = new NewMarks(RedDotType.HasNewMap, "battle_map", (mapId) =>
    this.checkIsUsedMapID(mapId),
  );

  constructor() {
    this.marks.store(Role.Instance.RoleData.usedBattleMapID);
  }

  checkIsUsedMapID(mapId: number): boolean {
    return mapId === Role.Instance.RoleData.usedBattleMapID;
  }

  checkIsNewMap(mapId: number): boolean {
    return this.marks.isNew(mapId);
  }

  /** The player has looked at it, or has just got it. */
  signMapState(mapId: number, isNew: boolean): void {
    this.marks.mark(mapId, isNew);
  }

  findHasNewMap(): boolean {
    return this.marks.anyNew();
  }

  /** Asks which maps the player has. */
  refreshNewBattleMapInfo(): void {
    if (Role.Instance.IsGuideFinished()) Net.request(Ptl.GetBattleMapReq);
  }
}
