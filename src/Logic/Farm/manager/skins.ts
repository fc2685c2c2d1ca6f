import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { FarmManager } from "../FarmManager";

/** A single sprite, or a group of them. */
export enum FarmSpriteSkinType {
  dan_ge = 0,
  duo_ge = 1,
}

const { CTI_Farm_Skin_0, CTI_Farm_Sprite_Skin_Default } = proto.ConstItemID;

/** The looks of farms and sprites: those that the player has, and those of the shown farm. */
export const skins = {
  req_Msg_GetFarmSkinInfoReq(this: FarmManager): void {
    Net.request(Ptl.GetFarmSkinInfoReq);
  },

  req_Msg_GetFarmProductSkinInfoReq(this: FarmManager): void {
    Net.request(Ptl.GetFarmProductSkinInfoReq);
  },

  req_Msg_FarmSkinChangeReq(this: FarmManager, id: number): void {
    Net.request(Ptl.FarmSkinChangeReq, { id });
  },

  req_Msg_FarmProductSkinChangeReq(this: FarmManager, id: number): void {
    Net.request(Ptl.FarmProductSkinChangeReq, { id });
  },

  // --- What the player has: always the looks that a farm begins with, too ---

  setSkinList(this: FarmManager, { skinList }: proto.Msg_GetFarmSkinInfoRsp): void {
    this.skinList = [...skinList, new proto.FarmSkinInfo({ id: CTI_Farm_Skin_0 })];
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_GetFarmSkinInfoRsp);
  },

  setFarmProductSkins(this: FarmManager, owned: readonly proto.FarmProductSkinInfo[]): void {
    const first = new proto.FarmProductSkinInfo({ id: CTI_Farm_Sprite_Skin_Default });
    this.FarmProductSkinList = [...owned, first];
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Msg_GetFarmSkinInfoRsp);
  },

  getSkinInfoByID(this: FarmManager, itemId: number): proto.FarmSkinInfo | null {
    return this.skinList.find(({ id }) => id === itemId) ?? null;
  },

  getProductSkinByID(this: FarmManager, itemId: number): proto.FarmProductSkinInfo | null {
    return this.FarmProductSkinList.find(({ id }) => id === itemId) ?? null;
  },

  /** Whether the player doesn't have it: only once the server has told what they have. */
  lacksSkin(this: FarmManager, itemId: number): boolean {
    return this.skinList.length > 0 && !this.getSkinInfoByID(itemId);
  },

  lacksProductSkin(this: FarmManager, itemId: number): boolean {
    return this.FarmProductSkinList.length > 0 && !this.getProductSkinByID(itemId);
  },

  /** How many percent more sprites they bring. */
  getProductionAddition(this: FarmManager): number {
    return this.skinList.reduce((sum, { id }) => {
      return sum + (tab.Data.FarmSkinTableByID.getValue(id)?.ProductionAddition ?? 0);
    }, 0);
  },

  // --- What the player's own farm wears from now on ---

  updateSkin(this: FarmManager, skinID: number): void {
    const own = this.getFarmBaseInfo(this.getSelfID());
    const skinOverTime = this.getSkinInfoByID(skinID)?.overTime ?? 0;
    if (own) Object.assign(own.baseInfo, { skinID, skinOverTime });
    if (this.isSelfFarm()) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_Farm_Skin);
  },

  updateProductSkinID(this: FarmManager, productSkinID: number): void {
    const own = this.getFarmBaseInfo(this.getSelfID());
    if (own) own.baseInfo.productSkinID = productSkinID;
    if (this.isSelfFarm()) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_ChangeSpriteSkin);
  },

  // --- What the shown farm wears ---

  getFarmSkinID(this: FarmManager): number {
    const { skinID = 0, skinOverTime = 0 } = this.getFarmBaseInfo(this.curFarmerID)?.baseInfo ?? {};
    const isOver = skinOverTime !== 0 && getServerUtcTime() > skinOverTime;
    return skinID === 0 || isOver ? CTI_Farm_Skin_0 : skinID;
  },

  getFarmSpriteSkinID(this: FarmManager): number {
    const { productSkinID = 0 } = this.getFarmBaseInfo(this.curFarmerID)?.baseInfo ?? {};
    return Math.max(productSkinID, CTI_Farm_Sprite_Skin_Default);
  },

  /** The figure of its sprites. */
  getSpritePath(this: FarmManager, type: FarmSpriteSkinType): string {
    const row = tab.Data.FarmSpriteSkinTableByID.getValue(this.getFarmSpriteSkinID());
    return (type === FarmSpriteSkinType.dan_ge ? row?.DanGe_Path : row?.DuoGe_Path) ?? "";
  },
};
