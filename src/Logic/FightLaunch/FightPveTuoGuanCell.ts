/*
 * Shows the cards of one deck and sends the requests that put it to use. `setView` keeps the ids
 * and finds out whether the player has all the cards; `setArena` then switches the same cell to
 * the arena's defence. A click reads that state to choose between a tip, one request for the
 * defence, or one request per card for the chosen deck.
 */
import { type Button, Component, type Label } from "@/engine";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { ShowTipsOfCustomString, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/**
 * A ready-made deck. Whoever has all of its cards can put it in place of their own or, in the arena,
 * leave it for defence.
 */
export class FightPveTuoGuanCell extends Component {
  /** Five heroes, and the lord last. */
  decknode!: readonly PlayerCard[];
  btnDeploy!: Button;
  lbDeploy!: Label;

  private isArenaContest = false;
  private _teamIndex = 0;
  private _ids: readonly number[] = [];
  /** The player has all of them. */
  private ball = false;

  setView(ids: readonly number[], teamIndex: number): void {
    this._teamIndex = teamIndex;
    this._ids = ids;
    // Holds until a card with level 0 turns up; a single one is enough to block the deck.
    this.ball = true;
    for (const [i, id] of ids.entries()) {
      const level = Role.Instance.RoleItemAtrr.getCardLevel(id);
      const card = this.decknode[i];
      // A card the player lacks has level 0 but is drawn at level 1, then greyed.
      card?.initData(id, Math.max(1, level), false);
      if (level > 0) continue;
      this.ball = false;
      setNodeAllGray(card?.node, true);
    }
  }

  /** After `setView`. */
  setArena(): void {
    this.isArenaContest = true;
    // Compares the defence with `_ids`, which is empty before `setView`. The listener repeats this
    // when the defence changes, so the button locks once this deck is in place.
    this.setLabelString();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeDefendDecksRsp, this.setLabelString, this);
  }

  private setLabelString(): void {
    const defends = arenaContestManager.checkIsSame(arenaContestManager.getDefends(), this._ids);
    this.lbDeploy.text = defends ? "已上阵" : "上阵";
    this.btnDeploy.interactable = !defends;
  }

  onClickToFight(): void {
    // `map` makes a new array, so taking the lord off its end leaves `_ids` whole for the next
    // click.
    const items = this._ids.map((id) => Role.Instance.RoleItemAtrr.getItemByStaticID(id)?.id);
    const lord = items.pop();
    if (!this.ball) ShowTipsOfCustomString("卡牌不全无法上阵");
    else if (this.isArenaContest) {
      const heroes = items.filter((id) => id !== undefined);
      if (lord) arenaContestManager.req_ChangeDefendDecksReq(heroes, lord);
    } else this.deploy(items, lord);
  }

  private deploy(heroes: readonly (string | undefined)[], cardUUID: string | undefined): void {
    const deckIndex = this._teamIndex;
    // The index is the hero's place in the deck, so gaps are skipped here rather than filtered out
    // before, which would move later heroes forward.
    for (const [cardIndex, cardUuid] of heroes.entries())
      if (cardUuid) Net.request(Ptl.ChangeDecksReq, { deckIndex, cardIndex, cardUuid });
    // The lord goes last: the list of decks takes the lord's change as the sign that all is done
    // and closes.
    if (cardUUID) Net.request(Ptl.SetLordReq, { deckIndex, cardUUID });
  }
}
