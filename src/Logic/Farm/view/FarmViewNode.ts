import type { Button, Node, Prefab, Skeleton, Sprite, Vec2 } from "@/engine";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openPopup, ShowTips, ShowTipsOfCustomString, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { textRule } from "@/Logic/Utils/TextRule";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import type { FarmSlotNode } from "../slot/FarmSlotNode";
import { refreshFarmList } from "./ButtonsgroupNode_Farm";
import type { FarmBGNode } from "./FarmBGNode";
import type { FarmInfoPanel } from "./FarmInfoPanel";
import type { FarmStoreButton } from "./FarmStoreButton";
import { flySprites } from "./flySprites";

/** Seconds between two looks at somebody else's farm. */
const POLL = 5;

interface Farmer {
  readonly roleID: string;
  readonly roleName: string;
}

/** A farm: the player's own, or another one that they visit. One takes the place of the other. */
export class FarmViewNode extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  bg!: FarmBGNode;
  /** Lies under the nests while one of them shows its menu. */
  bgBtn!: Node;
  slotsNode!: Node;
  slotItems!: readonly FarmSlotNode[];
  pickAniNode!: Node;
  sprPrefab!: Prefab<Skeleton>;
  /** Where collected sprites go. */
  shouhuoNode!: Node;

  infoNode!: FarmInfoPanel;
  bt_help!: Sprite;
  storeNode!: FarmStoreButton;
  visiterNode!: Node;
  visiterHeads!: readonly PlayerCard[];
  btnNextFriend!: Node;

  /** What only the owner sees, and what only a visitor. */
  forOwner!: readonly Node[];
  forVisitor!: readonly Node[];
  cj_guanzhu!: Button;
  cj_quguan!: Button;
  cj_dianzan1!: Button;
  cj_dianzan2!: Button;

  /** The player's own farm once they went on from farm to farm: the way back leads there. */
  private dataArr: Farmer[] = [];
  /** The next look counts as a visit. */
  private isVisiter = false;
  /** The guide wasn't offered yet. */
  private show1 = true;

  override onLoad(): void {
    this.showGrayMas = false;
    for (const [i, slot] of this.slotItems.entries()) slot.setSlotID(i + 1, this);
    this.listen();
    // Whatever the farm and its side screens show opens without a pause.
    for (const folder of [
      ...["spine/farm/zhaocaimao", "spine/farm/skin", "spine/farm/sprite"],
      ...["farm/bg", "farm/farmSkin", "farm/farmStore"],
    ])
      this.qv_LoadDir(folder);
  }

  private listen(): void {
    const local = LOCAL_MESSAGE;
    Net.listenLoaclMessage(local.LocalMsg_FarmInfo_Back, this.onFarmInfo, this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_Reset_View, this.goTo, this);
    // All pop-ups close: there is no way back.
    Net.listenLoaclMessage(
      local.Localmsg_Close_Pop,
      () => {
        this.dataArr = [];
      },
      this,
    );
    Net.listenLoaclMessage(local.LocalMsg_Farm_Pick_Succeed, this.collect, this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_BG_Button, () => this.setCatcher(true), this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_BG_Button_Hide, () => this.setCatcher(false), this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_FarmVisitRecordRsp, this.showVisitors, this);
    Net.listenLoaclMessage(local.LocalMsg_Farm_Refresh_Follow_status, this.showFollowing, this);
    Net.listenLoaclMessage(local.LocalMsg_Refresh_Farm_Skin, this.setSkin, this);
    Net.listenLoaclMessage(local.LocalMsg_Reconnect, this.askForMore, this);
  }

  override start(): void {
    farmManager.clearNextArr();
    this.initView();
  }

  /** On the screen: where an egg comes from that is laid. */
  getPos(): Vec2 {
    return this.slotsNode.toWorld();
  }

  // --- Whose farm it is ---

  resetView(): void {
    for (const slot of this.slotItems) slot.clearInfo();
    this.initView();
  }

  private initView(): void {
    const isOwn = farmManager.isSelfFarm();
    this.infoNode.clearFarmInfo();
    this.setCatcher(false);
    this.pickAniNode.destroyAllChildren();
    for (const node of this.forOwner) node.active = isOwn;
    for (const node of this.forVisitor) node.active = !isOwn;
    this.storeNode.node.active = isOwn && checkRechargeInterfaceIsOpen();
    // Until the server has told.
    this.visiterNode.active = false;
    for (const mark of [this.cj_guanzhu, this.cj_quguan, this.cj_dianzan1, this.cj_dianzan2])
      mark.node.active = false;
    this.showArrows();
    // The list of friends closes as this farm opens, and only a choice from it leaves them a way.
    this.scheduleOnce(this.showArrows);

    // The lobby has asked for the own farm: it needn't look strange until the answer.
    if (isOwn && farmManager.getFarmBaseInfo(farmManager.getSelfID()))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmInfo_Back);

    this.isVisiter = !isOwn;
    this.timeFun();
    this.unschedule(this.timeFun);
    if (!isOwn) this.schedule(this.timeFun, POLL);
    this.askForMore();
    refreshFarmList();
  }

  /** What a farm doesn't tell by itself. */
  private askForMore(): void {
    if (farmManager.isSelfFarm()) {
      farmManager.req_Msg_FarmVisitRecordReq();
      farmManager.req_Msg_GetFarmStoreInfoReq();
      farmManager.req_Msg_GetFarmSkinInfoReq();
      farmManager.req_Msg_GetFarmProductSkinInfoReq();
    }
    farmManager.req_Msg_FarmFollowListReq();
  }

  private timeFun(): void {
    farmManager.req_Msg_GetFarmInfoReq(farmManager.getCurFarmer(), 0, this.isVisiter);
    this.isVisiter = false;
  }

  private goTo({ roleID, roleName }: Farmer): void {
    if (this.dataArr.length === 0)
      this.dataArr.push({ roleID: farmManager.getSelfID(), roleName: "" });
    this.showFarmOf({ roleID, roleName });
  }

  private showFarmOf({ roleID, roleName }: Farmer): void {
    farmManager.setFarmer(roleID);
    farmManager.roleName = roleName;
    this.resetView();
  }

  override hide(): void {
    if (this.isClosing) return;
    farmManager.removeFarmer();
    const own = this.dataArr.shift();
    if (own) this.showFarmOf(own);
    else super.hide();
  }

  private showArrows(): void {
    this.btnNextFriend.active = farmManager.canShowNext();
  }

  onBtnUp(): void {
    if (farmManager.canShowNext()) this.visit(farmManager.getUpFriend());
  }

  onBtnDown(): void {
    if (farmManager.canShowNext()) this.visit(farmManager.getNextFriend());
  }

  private visit(neighbour?: proto.FarmFriendInfoData): void {
    if (!neighbour) return;
    const { roleID, roleName } = neighbour.baseInfo;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID, roleName });
  }

  // --- What the server tells of it ---

  private onFarmInfo(): void {
    const answer = farmManager.getSelfFarmInfo();
    if (answer?.guideTrunk !== 1 && !farmManager.isGuideSeen && this.show1) {
      this.show1 = false;
      openPopup("prefab/FarmGuideTrunkNode");
    }
    this.infoNode.setFarmBaseInfo();
    const isVisit = !farmManager.isSelfFarm();
    this.cj_dianzan1.node.active = isVisit && !answer?.hasLike;
    this.cj_dianzan2.node.active = isVisit && answer?.hasLike === true;
    this.setSkin();
  }

  private setSkin(): void {
    const skin = farmManager.getFarmSkinID();
    this.bg.setSkin(skin);
    setTexture(this.bt_help, tab.Data.FarmSkinTableByID.getValue(skin)?.FarmMark);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Change_Slot_Sprite, skin);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_ChangeSpriteSkin);
  }

  private showFollowing(): void {
    const isVisit = !farmManager.isSelfFarm();
    const isFollowed = farmManager.hasFollowed();
    this.cj_guanzhu.node.active = isVisit && !isFollowed;
    this.cj_quguan.node.active = isVisit && isFollowed;
  }

  private showVisitors(records: readonly proto.FarmVisitRecordInfoData[]): void {
    this.visiterNode.active = farmManager.isSelfFarm() && records.length > 0;
    for (const [i, head] of this.visiterHeads.entries()) {
      const visitor = records[i]?.baseInfo;
      head.node.active = visitor !== undefined;
      if (!visitor) continue;
      head.setVisibleLevel(false);
      head.initData(visitor.headID, 1, false, false, 0, visitor.avatarFrame);
      head.setCallback(() => farmManager.showPlayerInfo(visitor.roleID));
    }
  }

  // --- What the player does there ---

  onAutoPickUp(): void {
    farmManager.req_Msg_FarmAutoPickUpReq();
  }

  /** The sprites that still show fly into the bag; the owner's cat gets its share. */
  private collect(amount: number): void {
    const { pickAniNode: layer, sprPrefab: sprite } = this;
    const isOwn = farmManager.isSelfFarm();
    const starts = this.slotItems.flatMap((slot) => [
      ...(isOwn ? slot.getInnerPos() : []),
      ...slot.getOutPos(),
    ]);
    const whenDone = () => ShowTipsOfCustomString(`拾取了${amount}个精灵`);
    flySprites(layer, { sprite, starts, end: this.shouhuoNode.toWorld(), whenDone });
    if (this.storeNode.node.active)
      flySprites(layer, { sprite, starts, end: this.storeNode.node.toWorld() });
  }

  onAutoSpeedAllSlots(): void {
    farmManager.autoSpeedAllSlots();
  }

  onFollow(): void {
    farmManager.req_Msg_FarmFollowReq();
  }

  onCancelFollow(): void {
    farmManager.req_Msg_FarmCancelFollowReq();
  }

  onDianZan1(): void {
    farmManager.req_Msg_FarmLikesReq();
  }

  onDianZan2(): void {
    ShowTips("Msg_FarmLikesRsp_AlreadyLikes");
  }

  onChangeName(): void {
    openPopup("prefab/Farm_ChangeNameNode");
  }

  onBtnHelp(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Farmer);
  }

  // --- A touch beside a nest's menu closes it ---

  private setCatcher(active: boolean): void {
    this.bgBtn.active = active;
  }

  onClickBG(): void {
    this.setCatcher(false);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Hide_Function);
  }
}
