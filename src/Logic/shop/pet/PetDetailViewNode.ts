/*
 * Shows a pet's details and, when opened from the deck page, lets the player choose it and raise
 * its level. setView stores its arguments and the level, and checkStep draws everything from them
 * and from the pet's step. The buttons only send requests; the results come back as local
 * messages, on which the popup closes, celebrates or counts the food again. After a reconnect
 * setView runs once more with the stored arguments.
 */
import { palette } from "@/art/style";
import type { Button, Label, Node, Prefab, RichText, Skeleton } from "@/engine";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { Role } from "@/Logic/Common/account/Role";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import type { CardAttrItemLvUpPreview } from "@/Logic/Main/CardAttrItemLvUpPreview";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import {
  CheckPetInfoFromView,
  PetDetailViewNode_Step,
  shopMainManager,
} from "@/Logic/shop/ShopMainManager";
import {
  getPetSpineIdBuLevel,
  getServerUtcTime,
  openPopup,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { showShopSection } from "../showShopSection";
import { petEffect } from "./petEffect";
import { showPetLook } from "./petLook";

const { CTI_PetFood } = proto.ConstItemID;
const { PetGetWay } = tab;

/** In a preview's text it says that the pet will look different. */
const NEW_LOOK = "全新形象";

/** All about a pet, and the place where the player's own ones grow. */
export class PetDetailViewNode extends PopLayer {
  btnBuy!: Button;
  lbBuy!: Label;
  btnUse!: Button;
  btnUpgrade!: Button;
  lbUpgrade!: Label;
  costNode!: Node;
  lbcost!: Label;
  btnConfirm!: Button;
  foodNode!: Node;
  lbCnt!: Label;
  lbName!: Label;
  lblevel!: Label;
  /** Holds what the pet's levels bring. */
  itemNode!: Node;
  attrItemPrefab!: Prefab<CardAttrItemLvUpPreview>;
  lbValue0!: Label;
  jiantou_1!: Node;
  lbValue1!: Label;
  attrdesc!: RichText;
  spineNode!: Skeleton;
  node_uplv_spine!: Skeleton;
  lbSource!: Label;

  private _table: tab.PetTable | null = null;
  private viewName = CheckPetInfoFromView.none;
  private callBack: (() => void) | null = null;
  /**
   * Names the player's own copy of the pet when the popup comes from the deck page; level-up
   * messages are matched against it.
   */
  private _petUuid = "";
  /**
   * The level drawn last, or 0 for a pet that is not owned or only shown. celebrate compares it
   * with the item's level.
   */
  private qv_level = 0;
  /**
   * The look now on the stage, kept so that checkStep changes the figure only when the look
   * differs.
   */
  private spineID: number | undefined = 0;
  private touchTime = 0;

  override onLoad(): void {
    const { node } = this.node_uplv_spine;
    node.active = false;
    // The effect hides itself when its animation ends, so celebrate only has to show and play it.
    this.node_uplv_spine.whenCompleted = () => {
      node.active = false;
    };
    // After onBtnUse the popup stays open until this answer arrives.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Pet_SetPetRsp, () => this.hide(), this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateItemData, this.setFood, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.readAgain, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.localMsg_PetEvent_PetUpgrade_Success,
      (uuid) => {
        if (uuid === this._petUuid) this.celebrate();
      },
      this,
    );
  }

  override hide(): void {
    // Several paths lead here, such as a button and the answer to a choice. Without this check a
    // second call would close the popup again and repeat the message.
    if (this.isClosing) return;
    super.hide();
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetRed_ChackNew);
  }

  /** `callBack`: how the pet is bought where the player comes from. */
  setView(pet: tab.PetTable, from: CheckPetInfoFromView, callBack?: () => void): void {
    this._table = pet;
    this.viewName = from;
    this.callBack = callBack ?? null;
    this.foodNode.active = this.isAtHome;
    // Away from the deck page the item isn't even looked up, so an owned pet is also shown at
    // level 0 there.
    const item = this.isAtHome && Role.Instance.RoleItemAtrr.getItemByStaticID(pet.ID);
    this._petUuid = item ? item.id : "";
    this.qv_level = item ? item.level : 0;
    this.lbName.text = tab.Data.ItemTableByID.getValue(pet.ID)?.Name ?? "";
    this.checkStep(pet);
  }

  /** An answer may have got lost with the line. */
  private readAgain(): void {
    if (this._table) this.setView(this._table, this.viewName, this.callBack ?? undefined);
  }

  /** Among the player's own pets; anywhere else it is only shown. */
  private get isAtHome(): boolean {
    return this.viewName === CheckPetInfoFromView.decklayer;
  }

  private checkStep(pet: tab.PetTable): void {
    const { isAtHome, qv_level: level } = this;
    const step = shopMainManager.getPetStep(pet);
    const isOwned = step !== PetDetailViewNode_Step.unkown;
    const isPrize = pet.GetWay === PetGetWay.PetGetWay_Activities;
    const isFromEvent = this.viewName === CheckPetInfoFromView.activity;
    // A prize can't be bought, so this button and the label about its source never show together.
    this.btnBuy.node.active =
      !isOwned && !isPrize && !isFromEvent && checkRechargeInterfaceIsOpen();
    this.lbBuy.text = isAtHome ? "获 得" : "购 买";
    // On the deck page an owned prize needs no hint about its source, as it can be used and
    // upgraded there.
    this.lbSource.node.active = isPrize && !(isAtHome && isOwned);
    this.btnUse.node.active = isAtHome && step === PetDetailViewNode_Step.exist;
    // An owned pet seen elsewhere has no other button, so this one is there to close the popup.
    this.btnConfirm.node.active = isOwned && !isAtHome && !isPrize;

    const cost = shopMainManager.getPetUpgradeCost(pet);
    this.btnUpgrade.node.active = isAtHome && level > 0;
    // With a cost of 0 the button only confirms; onBtnUpgrade tests the same cost and closes the
    // popup.
    this.lbUpgrade.text = cost > 0 ? "升 级" : "确 定";
    this.costNode.active = cost > 0;
    this.lbcost.text = cost;
    // setFood renews the count and returns it, so the colour rests on the number on display: a
    // cost of 30 with 20 in hand takes the bad colour.
    this.lbcost.node.color = cost > this.setFood() ? palette.bad : palette.text;
    this.lblevel.node.active = isAtHome && isOwned;
    this.lblevel.text = `等级 ${level}`;

    this.setPreview(pet);
    this.setDamage(pet);
    this.attrdesc.text = petEffect(pet, level);
    const look = getPetSpineIdBuLevel(pet, level);
    if (look !== this.spineID) showPetLook(this.spineNode, look);
    this.spineID = look;
  }

  private setFood(): number {
    const food = Role.Instance.RoleItemAtrr.getItemCount(CTI_PetFood);
    this.lbCnt.text = food;
    return food;
  }

  private setPreview(pet: tab.PetTable): void {
    // The lines are made anew on every call, so the old ones must go first or each level-up would
    // add another set.
    this.itemNode.destroyAllChildren();
    const preview = tab.Data.PetLevelUpPreviewTableByID.getValue(pet.ID);
    // Levels and texts are matched by index. A pet without a row in this table gets no lines, and
    // a level without a text gets an empty one.
    for (const [i, level] of preview?.PetGradeLv.entries() ?? []) {
      const text = preview?.PetGradeLvTxt[i] ?? "";
      const line = this.attrItemPrefab.instantiate();
      this.itemNode.addChild(line.node);
      // A line counts as reached from its own level on: at level 5 the line for 5 is, the one for
      // 6 isn't. The phrase about the new look is cut from the text and passed as a flag instead.
      line.setActive(
        this.qv_level >= level,
        String(level),
        text.replace(NEW_LOOK, ""),
        text.includes(NEW_LOOK),
        () => this.showNextLook(pet),
      );
    }
  }

  private async showNextLook(pet: tab.PetTable): Promise<void> {
    const info = await openPopup("prefab/PetInfoViewNode");
    info?.setView(pet);
  }

  /** What the pet adds for all heroes, now and with its next level. */
  private setDamage({ LevelDamageUpPercent }: tab.PetTable): void {
    const { qv_level: level } = this;
    // The bonus grows evenly: at 2 percent a level, level 3 gives 6 and the next one 8, before
    // formatting.
    const at = (level: number) => `${getNumberText(LevelDamageUpPercent * level)}%`;
    // At level 0 the next value is shown without asking the table; from level 1 on the table must
    // have a row for the level that follows.
    const canGrow = level === 0 || tab.Data.PetLevelTableByPetLv.containsKey(level + 1);
    this.lbValue0.text = at(level);
    this.lbValue1.text = canGrow ? at(level + 1) : "";
    this.jiantou_1.active = canGrow;
  }

  /**
   * The animation plays in any case, but the view is redrawn only if the item's level differs from
   * the one drawn last.
   */
  private celebrate(): void {
    this.node_uplv_spine.node.active = true;
    this.node_uplv_spine.play("idle");
    const level = Role.Instance.RoleItemAtrr.getItemByUUID(this._petUuid)?.level;
    if (!this._table || level === undefined || level === this.qv_level) return;
    // Has to come before checkStep, which takes the level for the texts, the damage and the look
    // from this field.
    this.qv_level = level;
    this.checkStep(this._table);
  }

  // --- Buttons ---

  onBtnBuy(): void {
    // The caller's own way to buy goes before the one that the table gives.
    if (this.callBack) this.callBack();
    else if (this._table) goFor(this._table.GetWay);
    this.hide();
  }

  /**
   * The request takes the id of the player's own copy, not the table's ID, so nothing is sent for
   * a pet that isn't owned.
   */
  onBtnUse(): void {
    const pet = Role.Instance.RoleItemAtrr.getItemByStaticID(this._table?.ID ?? 0);
    if (pet) shopMainManager.req_Msg_SetPetReq(pet.id);
  }

  onBtnUpgrade(): void {
    const { _table: pet } = this;
    if (!pet) return;
    // Whole seconds are compared: after a tap at 10.2 one at 10.9 is refused, and one at 11.0
    // passes.
    const now = Math.floor(getServerUtcTime());
    if (now - this.touchTime < 1) {
      ShowTipsOfCustomString("点击太频繁了");
      return;
    }
    // Set before the outcome is known, so a tap that ends in the notice about materials starts the
    // pause too. A refused tap doesn't prolong it.
    this.touchTime = now;
    if (shopMainManager.getPetUpgradeCost(pet) === 0) this.hide();
    else if (shopMainManager.getPetCanUpgrade(pet))
      shopMainManager.req_Msg_PetLevelUpReq(this._petUuid);
    else ShowTipsOfCustomString("材料不足");
  }
}

/** To where such a pet can be had. */
function goFor(way: tab.PetGetWay): void {
  // When the recharge interface is closed this fails, no later branch matches, and no page opens.
  if (way === PetGetWay.PetGetWay_Shop && checkRechargeInterfaceIsOpen()) {
    showShopSection("ShopPetNode");
  } else if (way === PetGetWay.PetGetWay_Season) {
    lobby()?.showNodeLayer(NodeLayerName.BattleLayer);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Pet_ShowSeasonPage);
  } else if (way === PetGetWay.PetGetWay_ArenaShop) {
    // Checked before the layer changes, so that a closed contest leaves the player on the present
    // layer with a notice.
    if (!arenaContestManager.functionIsOpen()) {
      ShowTipsOfCustomString("擂台赛未开启");
      return;
    }
    lobby()?.showNodeLayer(NodeLayerName.ChallengLayer);
    // The flag is set before the message goes out, so that it already holds when a listener runs.
    arenaContestManager.autoShowShop = true;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ArenaContest_AutoShowView);
  }
}
