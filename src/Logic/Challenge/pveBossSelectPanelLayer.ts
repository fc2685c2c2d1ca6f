import type { Label, LayoutBox, Prefab, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { pveBossSelectCell } from "./pveBossSelectCell";

/** Offers the difficulties of the raid boss, for a room or for an invitation. */
export class pveBossSelectPanelLayer extends PopLayer {
  pvebossBG!: Sprite;
  selectList!: LayoutBox;
  powertotal!: Label;
  cellPrefab!: Prefab<pveBossSelectCell>;

  /** Of the invitation; none for a room. */
  private _fighttype: proto.FightType | null = null;
  private _friend_role_id: string | undefined;

  /** To be called before the first frame. */
  setFromInvite(type: proto.FightType, friendRoleId?: string): void {
    this._fighttype = type;
    this._friend_role_id = friendRoleId;
  }

  override start(): void {
    this.setView(1);
  }

  setView(raidId: number): void {
    const base = tab.Data.RaidPveTableByID.getValue(raidId);
    this.powertotal.text = Role.Instance.RaidPveBossInfo?.ownPower ?? 0;
    if (!base) return;
    setTexture(this.pvebossBG, base.RaidBackground);
    for (const { ID, Title } of tab.Data.RaidPveTable) {
      if (Title !== base.Title) continue;
      const cell = this.cellPrefab.instantiate();
      this.selectList.node.addChild(cell.node);
      cell.setView(ID, this._fighttype, this._friend_role_id);
    }
  }
}
