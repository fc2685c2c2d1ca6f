/*
 * Shows the treasure's boxes, which of them are taken, and how many keys are left. start gives
 * each place its table row and only then lets the base class draw the gift. From then on setList
 * refreshes keys and places, after gift info as well as after a reward, and the end of the gift
 * hides the window.
 */
import type { Label, Sprite } from "@/engine";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { HeroGiftTreasureItem } from "./HeroGiftTreasureItem";
import { HeroGiftWindow } from "./HeroGiftWindow";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_KeyNumber } from "./HeroIllustrateUtil";

const PICTURE = "HeroIllustrate/HeroGiftTreasure/sgzbz_beijing";

/** The treasure: a key a day, each for a box of the player's choice. */
export class HeroGiftTreasureViewNode extends HeroGiftWindow {
  sgzbz_beijing!: Sprite;
  lbkey!: Label;
  slots!: readonly HeroGiftTreasureItem[];

  protected readonly type = tab.HeroGiftType.HeroGiftType_Treasure;
  protected readonly rules = tab.HelpTitleName.HelpTitleName_Treasure;

  override onLoad(): void {
    super.onLoad();
    this.qv_Load(PICTURE);
    this.sgzbz_beijing.setTexture(PICTURE);
    const { LocalMsg_HeroGift_Treasure_Reward, LocalMsg_HeroGift_Activity_End } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_HeroGift_Treasure_Reward, this.setList, this);
    Net.listenLoaclMessage(LocalMsg_HeroGift_Activity_End, this.hide, this);
  }

  override start(): void {
    for (const [i, slot] of this.slots.entries()) {
      // Row i belongs to place i. Places past the end of the table get undefined and hide.
      slot.setInfo(tab.Data.HeroGiftTreasureAwardTable[i]);
    }
    // Has to come after the loop: it runs setList, and setStatus skips a place that has no row
    // yet, so taken boxes would stay in view.
    super.start();
  }

  protected countCards(quality: tab.ItemQuality): number {
    return tab.Data.HeroGiftTreasureAwardTable.filter(({ Quality }) => Quality === quality)
      .map(({ TreasureRewardId }) => tab.Data.BoxTableByBoxID.getValue(TreasureRewardId))
      .reduce((sum, box) => sum + (box?.CardCount[0] ?? 0), 0);
  }

  protected setList(): void {
    const gift = heroIllustrateManager.getGiftInfo(this.type);
    this.lbkey.text = gift ? HeroIllustrate_KeyNumber(gift) : 0;
    for (const slot of this.slots) {
      slot.setStatus(gift?.treasure?.rewards ?? []);
      slot.setButton(this.isBought);
    }
  }

  showContents(): void {
    showPopLayer("prefab/HeroGiftTreasureRuleNode");
  }
}
