/*
 * Previews farm and sprite skins, and asks the server for a change only when the page closes. The
 * checked tab decides which table fills the list. A choice travels as a local message, which the
 * page hears itself to dress the backdrop or the sprites. Both selections outlive a change of tab,
 * since each list pushes its own again once it is filled. At the end hide() compares them with
 * what was worn at the start.
 */
import type { Label, Node, Prefab, Skeleton, Sprite, Toggle } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";
import type { FarmBGNode } from "../view/FarmBGNode";
import type { FarmSkinItem, FarmSkinItem_Sprite } from "./FarmSkinItem";

const { LocalMsg_FarmSkin_ChangeSelect, LocalMsg_FarmSkin_ChangeProduct_Select } = LOCAL_MESSAGE;

/** Shows how the farm and its sprites would look. What is chosen at the end is worn. */
export class FarmSkinViewNode extends PopLayer {
  bg!: FarmBGNode;
  /** What shows isn't the player's. */
  lbyulan!: Node;
  /** Sprites in a nest's place. */
  productionNode!: Node;
  nc_caodi!: Sprite;
  sprites!: Skeleton;

  togSkin!: Toggle;
  togProductSkin!: Toggle;
  lbTitle!: Label;
  lbBonus!: Label;
  content!: Node;
  skinPrefab!: Prefab<FarmSkinItem>;
  productSkinPrefab!: Prefab<FarmSkinItem_Sprite>;

  /** What the farm and its sprites wore when the page opened. */
  private curSkinID = 0;
  private curProductID = 0;
  /**
   * What is previewed now. start() sets it to what is worn, so closing without a choice asks for
   * nothing.
   */
  private curSelectSkinID = 0;
  private curSelectProductSkinID = 0;

  override onLoad(): void {
    this.showGrayMas = false;
    // The jump of onTouchSprites() isn't looped; at its end they go back to idling.
    this.sprites.whenEnded = () => this.sprites.play("idle", true);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_FarmSkin_ToGetSkin, () => this.hide(), this);
    // The list of what the player has.
    const { LocalMsg_Msg_GetFarmSkinInfoRsp } = LOCAL_MESSAGE;
    // What the player has decides about the bonus and the preview label, so the current list is
    // built again.
    Net.listenLoaclMessage(LocalMsg_Msg_GetFarmSkinInfoRsp, this.onSelectTog, this);
    Net.listenLoaclMessage(LocalMsg_FarmSkin_ChangeSelect, this.showFarm, this);
    Net.listenLoaclMessage(LocalMsg_FarmSkin_ChangeProduct_Select, this.showSprites, this);
  }

  override start(): void {
    this.curSkinID = this.curSelectSkinID = farmManager.getFarmSkinID();
    this.curProductID = this.curSelectProductSkinID = farmManager.getFarmSpriteSkinID();
    this.onSelectTog();
  }

  onSelectTog(): void {
    const isFarm = this.togSkin.checked;
    // The list is filled from nothing each time; without this the cells would pile up with every
    // change of tab.
    this.content.destroyAllChildren();
    this.productionNode.active = !isFarm;
    this.lbTitle.text = isFarm ? "皮肤列表（产量提升效果叠加）" : "皮肤列表";
    const bonus = isFarm ? farmManager.getProductionAddition() : 0;
    this.lbBonus.text = bonus > 0 ? `精灵产量提升${bonus}%` : "";
    if (isFarm) this.listFarmSkins();
    else this.listSpriteSkins();
  }

  private listFarmSkins(): void {
    for (const row of tab.Data.FarmSkinTable) {
      const cell = this.skinPrefab.instantiate();
      this.content.addChild(cell.node);
      cell.setInfo(row.ID, row);
    }
    // Pushed after the cells are added, so that they are there to hear it; showFarm() gets it too
    // and brings back the earlier preview.
    Net.pushLoaclMessage(LocalMsg_FarmSkin_ChangeSelect, this.curSelectSkinID);
  }

  private listSpriteSkins(): void {
    for (const { ID } of tab.Data.FarmSpriteSkinTable) {
      const cell = this.productSkinPrefab.instantiate();
      this.content.addChild(cell.node);
      cell.setInfo(ID);
    }
    Net.pushLoaclMessage(LocalMsg_FarmSkin_ChangeProduct_Select, this.curSelectProductSkinID);
  }

  private showFarm(skinID: number): void {
    this.curSelectSkinID = skinID;
    this.bg.setSkin(skinID);
    this.lbyulan.active = farmManager.lacksSkin(skinID);
  }

  private showSprites(skinID: number): void {
    this.curSelectProductSkinID = skinID;
    // The ground is that of the farm skin being previewed, not of the worn one: with 28 selected,
    // row 28 gives it.
    const ground = tab.Data.FarmSkinTableByID.getValue(this.curSelectSkinID)?.SlotResource;
    setTexture(this.nc_caodi, ground);
    this.sprites.setData(tab.Data.FarmSpriteSkinTableByID.getValue(skinID)?.DuoGe_Path ?? "");
    this.sprites.play("idle", true);
    this.lbyulan.active = farmManager.lacksProductSkin(skinID);
  }

  onTouchSprites(): void {
    this.sprites.play("idle2");
  }

  override hide(): void {
    // A second call would send the requests again.
    if (this.isClosing) return;
    super.hide();
    const { curSelectSkinID: skin, curSelectProductSkinID: spriteSkin } = this;
    // With 26 worn, ending on 25 sends 25 if the manager finds it among the player's skins; going
    // back to 26, or ending on one that isn't found, sends nothing.
    if (skin !== this.curSkinID && farmManager.getSkinInfoByID(skin))
      farmManager.req_Msg_FarmSkinChangeReq(skin);
    if (spriteSkin !== this.curProductID && farmManager.getProductSkinByID(spriteSkin))
      farmManager.req_Msg_FarmProductSkinChangeReq(spriteSkin);
    // The same snow may have another picture behind it.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_Farm_Skin);
  }
}
