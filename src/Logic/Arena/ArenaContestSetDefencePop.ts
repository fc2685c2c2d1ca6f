/*
 * Shows the deck that defends in the arena and lets the player put one of their own in its place.
 * The choice arrives by message as an index, which onBtnUse looks up among the player's decks when
 * tapped. onSetCards draws the defence from arenaContestManager, at the start and again whenever a
 * change has been answered.
 */
import { chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { arenaContestManager } from "./arenaContestManager";

/** The deck that others fight against, and those of the player that can take its place. */
export class ArenaContestSetDefencePop extends PopLayer {
  /** Five heroes, and the lord last. */
  playerCards!: readonly PlayerCard[];

  /**
   * -1 fits no deck, so onBtnUse does nothing until start or a message has set an index.
   */
  private _teamIndex = -1;

  override onLoad(): void {
    const { LocalMsg_FightCardGroupNode_TeamIdx_Change, LocalMsg_ChangeDefendDecksRsp } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_FightCardGroupNode_TeamIdx_Change,
      (index) => {
        this._teamIndex = index;
      },
      this,
    );
    Net.listenLoaclMessage(LocalMsg_ChangeDefendDecksRsp, this.onSetCards, this);
  }

  override start(): void {
    this.onSetCards();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightCardGroupNode_IsArenacontest);
    // Begins with the deck chosen at present, so onBtnUse works even if the player picks no other.
    this._teamIndex = chosenDeck();
  }

  onSetCards(): void {
    const ids = arenaContestManager.getDefends();
    for (const [i, card] of this.playerCards.entries()) {
      const id = ids[i];
      // Slots for which the defence has no card go back to an empty white one, so nothing of an
      // earlier deck remains.
      if (id === undefined) {
        card.reset(tab.ItemQuality.ItemQuality_White);
        continue;
      }
      // A level below 1 is shown as 1.
      card.initData(id, Math.max(1, Role.Instance.RoleItemAtrr.getCardLevel(id)), false);
      card.setMvpFlagVisible(false);
      card.setJOb();
    }
  }

  onBtnUse(): void {
    const deck = Role.Instance.RoleData.decks[this._teamIndex];
    if (!deck) return;
    const { deckItems, lord } = deck;
    // The player's decks hold uuids, but the defence holds static ids, so they are translated
    // before the comparison, with the lord last. A uuid without an item becomes 0.
    const ids = [...deckItems, lord].map(
      (uuid) => Role.Instance.RoleItemAtrr.getItemByUUID(uuid)?.staticId ?? 0,
    );
    // If the deck already defends, the player sees the success text and no request is sent.
    // Otherwise the request takes the uuids, not the translated ids.
    if (arenaContestManager.checkIsSame(ids, arenaContestManager.getDefends()))
      ShowTipsOfCustomString("上阵成功");
    else arenaContestManager.req_ChangeDefendDecksReq(deckItems, lord);
  }

  onBtnAI(): void {
    openPopup("prefab/ArenaContestSetDefenceNode");
  }
}
