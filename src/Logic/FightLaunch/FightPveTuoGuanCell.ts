import { Component } from "@/engine";
import { Role } from "@/Logic/Common/Role";
import type { PlayerCard } from "@/Logic/PlayerInfo/PlayerCard";
import { ShowTipsOfCustomString, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

/** A ready-made deck. Whoever has all of its cards can put it in place of their own. */
export class FightPveTuoGuanCell extends Component {
  /** Five heroes, and the lord last. */
  decknode!: readonly PlayerCard[];

  private _teamIndex = 0;
  private _ids: readonly number[] = [];
  /** The player has all of them. */
  private ball = false;

  setView(ids: readonly number[], teamIndex: number): void {
    this._teamIndex = teamIndex;
    this._ids = ids;
    this.ball = true;
    for (const [i, id] of ids.entries()) {
      const level = Role.Instance.RoleItemAtrr.getCardLevel(id);
      const card = this.decknode[i];
      card?.initData(id, Math.max(1, level), false);
      if (level > 0) continue;
      this.ball = false;
      setNodeAllGray(card?.node, true);
    }
  }

  onClickToFight(): void {
    if (!this.ball) {
      ShowTipsOfCustomString("卡牌不全无法上阵");
      return;
    }
    const deckIndex = this._teamIndex;
    const uuids = this._ids.map((id) => Role.Instance.RoleItemAtrr.getItemByStaticID(id)?.id);
    const cardUUID = uuids.pop();
    for (const [cardIndex, cardUuid] of uuids.entries())
      if (cardUuid) Net.request(Ptl.ChangeDecksReq, { deckIndex, cardIndex, cardUuid });
    if (cardUUID) Net.request(Ptl.SetLordReq, { deckIndex, cardUUID });
  }
}
