/*
 * Keeps the music that the account owns and the goods of the music shop, and tells for an id
 * whether it is in use, owned or missing. The deck page and the popup read from here and send
 * their requests through it. When the shop's music tab is selected, the registered shop node is
 * filled with the goods still missing, or hidden.
 */
import type { Node } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ShopBattleMusicNode } from "./ShopBattleMusicNode";

export enum QV_BattleMusicStatus {
  unown = 0,
  own = 1,
  /** Plays in fights. */
  using = 2,
}

/** The battle music that the player owns, and what the shop has of it. */
class MusicMessage {
  /** Of the music shop's table. */
  GoodsIDList: number[] = [];
  /** The newest first. */
  ownMusicList: number[] = [];
  /** Everybody has it. */
  readonly defaultMusicID = 1;
  /** The music on the shop's screen, while there is one. */
  shopNode: Node | null = null;

  constructor() {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_Select_Tog3, this.setView, this);
  }

  getOwnMusicList(): readonly number[] {
    return this.ownMusicList;
  }

  setOwnMusicList(ids: readonly number[]): void {
    // Copied, because addNewMusic pushes to the list and sorts it in place, which must not reach
    // the caller's array.
    this.ownMusicList = [...ids];
    // Also puts the list in order: [2, 5] becomes [5, 2, 1].
    this.addNewMusic(this.defaultMusicID);
  }

  addNewMusic(id: number): void {
    if (!this.ownMusicList.includes(id)) this.ownMusicList.push(id);
    // A higher id counts as newer. An id that is already there isn't added twice.
    this.ownMusicList.sort((a, b) => b - a);
  }

  getUnownList(): tab.MusicTable[] {
    return tab.Data.MusicTable.filter(({ MusicID }) => !this.ownMusicList.includes(MusicID));
  }

  getMusicStatus(id: number): QV_BattleMusicStatus {
    // Asked before ownership, as the music in use would otherwise come out as merely owned.
    if (id === Role.Instance.getPvpBGM()) return QV_BattleMusicStatus.using;
    return this.ownMusicList.includes(id) ? QV_BattleMusicStatus.own : QV_BattleMusicStatus.unown;
  }

  req_Msg_ShopMusicListReq(): void {
    Net.request(Ptl.ShopMusicListReq);
  }

  req_Msg_OwnMusicListReq(): void {
    Net.request(Ptl.OwnMusicListReq);
  }

  req_Msg_ChangeMusicReq(MusicID: number): void {
    // Changes nothing here: the status of a music follows what the role returns as its current
    // one.
    Net.request(Ptl.ChangeMusicReq, { MusicID });
  }

  buyMusic(rechargeId: number): void {
    SdkManager.Instance.sendPayStartMsg(rechargeId);
  }

  // --- On the shop's screen ---

  setShopNode(node: Node): void {
    this.shopNode = node;
  }

  deleteNode(): void {
    this.shopNode = null;
  }

  /** Only what the player doesn't have yet is for sale. */
  setView(): void {
    if (!this.shopNode) return;
    // While recharging is closed there are no goods, which hides the node below just as if
    // everything were owned.
    const goods = checkRechargeInterfaceIsOpen()
      ? this.GoodsIDList.filter(this.isMissing, this)
      : [];
    this.shopNode.active = goods.length > 0;
    if (goods.length > 0) this.shopNode.get(ShopBattleMusicNode)?.setList(goods);
  }

  private isMissing(goodsId: number): boolean {
    const row = tab.Data.MusicShopTableByID.getValue(goodsId);
    // The goods' ids are those of the shop's table, so the music's id has to be looked up first.
    // Goods without a row are left out.
    return row !== undefined && !this.ownMusicList.includes(row.MusicID);
  }
}

export let musicMessage: MusicMessage;
// Each run puts a new object into the exported variable, and importers see it at once. Read
// musicMessage anew where it is needed; a reference kept elsewhere would still point to the former
// object.
forEachAccount(() => (musicMessage = new MusicMessage()));
