/*
 * Runs the page of one exchange machine. `initData` picks the machine and lists the owned cards it
 * takes; a tapped portrait arrives as a `LocalMsg_SelectCard` message, and `select` is the single
 * place that changes the offered card, its count and the price together. `clickbuybtn` checks the
 * price and the uses left before it sends the request, and `onChanged` empties the slot, lists the
 * cards anew and plays the light. Portraits keep their own count of spare copies, so whenever a
 * copy is refused or given back, `LocalMsg_CancleSelect` has to tell them.
 */
import type { ClipPlayer, Label, Node, Prefab, Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { CardNodeState, sortCardUUIDVec, sortDevilCard } from "@/Logic/Common/CommonInterface";
import { fillCardRows } from "@/Logic/Common/portraits/cardRows";
import type { charactor_four } from "@/Logic/Common/portraits/charactor_four";
import type { SmallPortrait } from "@/Logic/Common/portraits/SmallPortrait";
import {
  getColorByQuality,
  getCountById,
  openPopup,
  ShowTips,
  setTexture,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { takesCard } from "./takesCard.rules";

const { CARD_NODE_STATE_CHANGECARD } = CardNodeState;
const { SortType_CardQualityDecrease } = tab.SortType;

/** Seconds from the server's answer until the new card shows. */
export const WORKING = 2;

/** One machine: the player puts a spare copy in, and another card of its quality comes out. */
export class changecardmlayer extends PopLayer {
  lbl_title!: Label;
  left_card!: SmallPortrait;
  right_card!: SmallPortrait;
  lbl_count!: Label;
  node_cost!: Node;
  spr_cost!: Sprite;
  lbl_cost!: Label;
  saoguangNode!: ClipPlayer;

  pfb_card_group!: Prefab<charactor_four>;
  layout_own_area!: Node;
  layout_devil_area!: Node;

  private machine: tab.ChangeCardTable | undefined;
  /** The card that goes in, by the id of its item, and how many copies. */
  private selected = "";
  /**
   * Above 0 exactly while `selected` holds an id; `select` sets both.
   */
  private changeNum = 0;
  /**
   * Uses left by machine id. It is null until the first answer, and until then `clickbuybtn`
   * leaves the decision to the server.
   */
  private timesLeft: ReadonlyMap<number, number> | null = null;

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_SelectCard, this.onSelectCard, this);
    // The shop lies beneath.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, () => this.hide(), this);
    Net.listen(Ptl.ChangeCardRsp, this.onChanged, this);
    Net.listen(
      Ptl.ChangeCardInfoRsp,
      ({ changecardInfo }) => {
        this.timesLeft = changecardInfo;
      },
      this,
    );
    this.left_card.hideProgressNode();
    this.left_card.setClickCallback(() => this.onTouchCard());
    // The light stays hidden until an exchange succeeds.
    this.saoguangNode.node.active = false;
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.ChangeCardInfoReq), this);
  }

  /**
   * An unknown id leaves the page as it was. `quality` only colours the title and frames both
   * slots; which cards fit is decided by the machine's own row.
   */
  initData(id: number, quality: tab.ItemQuality): void {
    const machine = tab.Data.ChangeCardTableByID.getValue(id);
    if (!machine) return;
    this.machine = machine;
    this.lbl_title.text = machine.Desc;
    this.lbl_title.node.color = getColorByQuality(quality);
    setTexture(this.spr_cost, tab.Data.ItemTableByID.getValue(machine.EachCardCostID)?.Icon);
    const look = tab.Data.QualityTableByQuality.getValue(quality);
    for (const slot of [this.left_card, this.right_card]) {
      slot.setEmptyInfo();
      setTexture(slot.spr_frame, look?.QualityFrame);
      setTexture(slot.spr_bg, look?.QualityBG);
    }
    // The right slot never shows a card of its own, just the machine's picture for a random
    // result, so its empty mark must go.
    this.right_card.node_empty.active = false;
    setTexture(this.right_card.spr_portrait, machine.CardChangeRandomIcon);
    // Comes after `machine` is set, because `select` works out the price from it.
    this.select("", 0);
    this.updatePage();
  }

  /** Lists what the machine takes. */
  private updatePage(): void {
    const { machine, pfb_card_group } = this;
    if (!machine) return;
    // Cards that the player doesn't own, or that `takesCard` turns down, yield an empty array and
    // so vanish from the list.
    const items = tab.Data.CardTable.flatMap(({ ID, Type }) => {
      const item = Role.Instance.RoleItemAtrr.getItemByStaticID(ID);
      return item && takesCard(machine, item) ? [{ item, Type }] : [];
    });
    const isLord = ({ Type }: { Type: tab.CardType }) => Type === tab.CardType.CardType_Lord;
    // Heroes are listed by the id of the owned item, lords by their static id, since the two kinds
    // of rows are filled from different ids.
    const heroes = items.filter((card) => !isLord(card)).map(({ item }) => item.id);
    const lords = items.filter(isLord).map(({ item }) => item.staticId);
    sortCardUUIDVec(heroes, SortType_CardQualityDecrease);
    sortDevilCard(lords, SortType_CardQualityDecrease);
    fillCardRows(this, this.layout_own_area, pfb_card_group, heroes, (row, ids) =>
      row.initData(ids, CARD_NODE_STATE_CHANGECARD),
    );
    fillCardRows(this, this.layout_devil_area, pfb_card_group, lords, (row, ids) =>
      row.initDevilData(ids, CARD_NODE_STATE_CHANGECARD),
    );
  }

  // --- What goes in ---

  private onSelectCard({ uuid, costcount }: PayloadOf<LOCAL_MESSAGE.LocalMsg_SelectCard>): void {
    // Three refusals come before the choice: another card is already in, this card is already in,
    // or it has no copy to spare. Only the first sends the copy back to its portrait.
    if (this.selected && uuid !== this.selected) {
      ShowTips("ChangeCardOnlyOneCard");
      // Its copy stays with the player.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CancleSelect, uuid);
    } else if (this.selected) ShowTips("ChangeCardOnlyOneCardAtOnce");
    else if (costcount <= 0) ShowTips("ChangeCardCannotCost");
    else this.select(uuid, costcount);
  }

  /** Gives a copy back. */
  onTouchCard(): void {
    if (this.changeNum <= 0) {
      ShowTips("ChangeCardPleaseChooseCard");
      return;
    }
    // Both values are read before `select` overwrites them. With one copy in, `select("", 0)`
    // clears the id, yet the message must still name the card that comes back.
    const { selected, changeNum } = this;
    this.select(changeNum > 1 ? selected : "", changeNum - 1);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CancleSelect, selected);
  }

  private select(uuid: string, count: number): void {
    this.selected = uuid;
    this.changeNum = count;
    if (uuid) this.left_card.initData(uuid, null);
    else this.left_card.setEmptyInfo();
    this.lbl_count.text = count > 0 ? `x${count}` : "";
    // The count has to be stored before this, because the `cost` getter reads it.
    this.lbl_cost.text = this.cost;
    this.node_cost.active = count > 0;
  }

  private get cost(): number {
    // One copy at 100 costs 100; an empty slot or an unset machine costs 0.
    return this.changeNum * (this.machine?.EachCardCostNum ?? 0);
  }

  // --- What comes out ---

  async clickbuybtn(): Promise<void> {
    // The price is checked first, then the uses left, then whether a card is in. An empty slot
    // costs 0, so it passes the price check and ends without a request. `requestOnce` keeps a
    // quick second tap from exchanging another copy.
    const { machine, selected, changeNum } = this;
    if (!machine) return;
    const { ID, EachCardCostID } = machine;
    // With 99 of the currency and a price of 100, the offer to visit the shop opens and nothing is
    // sent.
    if (getCountById(EachCardCostID) < this.cost) {
      const popup = await openPopup("prefab/JumpShop");
      popup?.initData(EachCardCostID === proto.ConstItemID.CTI_Diamond);
    } else if (this.timesLeft && (this.timesLeft.get(ID) ?? 0) <= 0)
      ShowTips("ChangeCardTimesNotEnough");
    else if (selected) Net.requestOnce(Ptl.ChangeCardReq, { cardUID: selected, cnt: changeNum });
  }

  /** `messages.ts` asks what is left, and shows the new card once the light is out. */
  onChanged({ result }: proto.Msg_ChangeCardRsp): void {
    // After a failure the chosen card stays in, so the player can try again.
    if (result !== proto.CommonErrorCode.Succeed) return;
    this.select("", 0);
    this.updatePage();
    this.saoguangNode.node.active = true;
    this.saoguangNode.play();
    // A second answer may come while the light still plays. If it came 1.5 seconds after the
    // first, the old timer would put the new light out after half a second.
    this.unschedule(this.darken);
    this.scheduleOnce(this.darken, WORKING);
  }

  /**
   * A method rather than a function made on the spot, so that `unschedule` is given the same
   * function as `scheduleOnce`.
   */
  private darken(): void {
    this.saoguangNode.node.active = false;
  }
}
