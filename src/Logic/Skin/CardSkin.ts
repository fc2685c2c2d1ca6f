import type { Button, Label, Node, Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { CardSkinItem } from "./CardSkinItem";
import type { SkinStage } from "./SkinStage";

const { Successed, NoneSkin, NoneCard } = proto.Msg_PutOnCardSkinRsp.ErrorCode;

/** Stands for the card's own look. */
const OWN_LOOK = -1;

/** Where a card changes its looks. */
export class CardSkin extends PopLayer {
  stage!: SkinStage;
  skin_list!: Node;
  skin_prefab!: Prefab<CardSkinItem>;
  btn_equip!: Button;
  already_receive!: Label;
  /** How to get the skin. */
  lbl_source!: Node;
  btnLeft!: Node;
  btnRight!: Node;

  private _cardId = 0;
  private _data: proto.ItemData | undefined;
  private _skinIds: readonly number[] = [];
  private _curIndex = 0;
  private _curSelectItem: CardSkinItem | null = null;
  /** By `_skinIds`. */
  private entries: CardSkinItem[] = [];

  override onLoad(): void {
    Net.listen(Ptl.PutOnCardSkinRsp, this.onPutOn, this);
    const { LocalMsg_Reconnect } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Reconnect, () => this.initData(this._cardId), this);
  }

  override onDestroy(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinRed, this._cardId);
  }

  initData(cardId: number): void {
    this._cardId = cardId;
    this._data = Role.Instance.RoleItemAtrr.getItemByStaticID(cardId);
    this._skinIds = [OWN_LOOK, ...(tab.Data.CardTableByID.getValue(cardId)?.SkinID ?? [])];
    this.skin_list.destroyAllChildren();
    this._curSelectItem = null;
    this.entries = this._skinIds.map(() => {
      const entry = this.skin_prefab.instantiate();
      this.skin_list.addChild(entry.node);
      return entry;
    });
    for (const [i, entry] of this.entries.entries()) {
      const isSelf = i === 0;
      entry.setView(isSelf ? cardId : this._skinIds[i]!, isSelf, isSelf, () => this.select(i));
    }
  }

  // --- Choosing ---

  private select(index: number): void {
    const entry = this.entries[index];
    if (!entry || entry === this._curSelectItem) return;
    this._curSelectItem?.setSelect(false);
    entry.setSelect(true);
    this._curSelectItem = entry;
    this._curIndex = index;
    this.showLook();
    this.setArrows();
  }

  private showLook(): void {
    const skinId = this._skinIds[this._curIndex] ?? OWN_LOOK;
    const isShown =
      skinId === OWN_LOOK
        ? this.stage.showCard(tab.Data.CardTableByID.getValue(this._cardId))
        : this.stage.showSkin(tab.Data.SkinTableByID.getValue(skinId));
    if (isShown) this.setButtons();
  }

  /** What can be done with the look that shows. */
  private setButtons(): void {
    const skinId = this._skinIds[this._curIndex] ?? OWN_LOOK;
    const isOwnLook = skinId === OWN_LOOK;
    const card = this._data;
    const state = Role.Instance.RoleData.cardSkin.get(skinId);
    const isOwned = isOwnLook || state !== undefined;
    const isWorn = isOwnLook ? card?.skinId === 0 : state === 1;
    this.btn_equip.node.active = card !== undefined && isOwned && !isWorn;
    this.already_receive.node.active = isWorn || !card;
    this.already_receive.text = isWorn ? "已装备" : "未获得英雄";
    this.lbl_source.active = card !== undefined && !isOwned;
  }

  private setArrows(): void {
    this.btnLeft.active = this._curIndex > 0;
    this.btnRight.active = this._curIndex < this._skinIds.length - 1;
  }

  onLeft(): void {
    this.select(this._curIndex - 1);
  }

  onRight(): void {
    this.select(this._curIndex + 1);
  }

  // --- Putting on ---

  onClickEquip(): void {
    const skinId = Math.max(0, this._skinIds[this._curIndex] ?? 0);
    Net.requestOnce(Ptl.PutOnCardSkinReq, { cardId: this._cardId, skinId });
  }

  private onPutOn({ result }: proto.Msg_PutOnCardSkinRsp): void {
    if (result === NoneSkin) ShowTipsOfCustomString("没有获得该皮肤");
    else if (result === NoneCard) ShowTipsOfCustomString("没有获得该卡牌");
    if (result !== Successed) return;
    this._data = Role.Instance.RoleItemAtrr.getItemByStaticID(this._cardId);
    this.setButtons();
    for (const entry of this.entries) entry.updateEquip();
  }
}
