/*
 * Shows one collection entry in a popup. setView stores the entry, draws its heroes and tiers, and
 * tells the manager and the red dots that it has been seen. Afterwards messages redraw from the
 * stored entry: a refresh of this entry redraws the tiers, a hero's level-up both heroes and
 * tiers.
 */
import type { Label, Node, Prefab, Sprite } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import type { HeroIllustrateItem_playcard } from "./HeroIllustrateItem_playcard";
import type { HeroIllustrateItem_Reward } from "./HeroIllustrateItem_Reward";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { HeroIllustrate_getCardLevels } from "./HeroIllustrateUtil";

/** An entry of the hero collection: its story, its heroes, and what their levels bring. */
export class HeroIllustrateItem extends PopLayer {
  banner!: Sprite;
  lbtitle!: Label;
  lbcontent!: Label;
  playCardNode!: Node;
  playcardPre!: Prefab<HeroIllustrateItem_playcard>;
  rewardItems!: readonly HeroIllustrateItem_Reward[];

  /**
   * Null from opening until setView, so the listeners have to check it.
   */
  private data: tab.HeroIllustrateTable | null = null;
  private readonly cards: HeroIllustrateItem_playcard[] = [];

  override onLoad(): void {
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_View,
      (id) => {
        if (id === this.data?.ID) this.showTiers(this.data);
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Card_Level_Upgrade,
      () => {
        if (!this.data) return;
        this.showCards(this.data);
        this.showTiers(this.data);
      },
      this,
    );
  }

  setView(entry: tab.HeroIllustrateTable): void {
    this.data = entry;
    this.banner.setTexture(entry.bannerIcon2);
    this.lbtitle.text = entry.Title;
    this.lbcontent.text = entry.Story;
    this.showCards(entry);
    this.showTiers(entry);
    // Comes before the messages, since a list cell that hears them asks isRed, which can still
    // answer that the entry is new while its id is in newItemArr.
    heroIllustrateManager.deleteNew(entry.ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Refresh_HeroIllustrate_item_Red, entry.ID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroIllustrate_CheckRed);
  }

  private showCards({ CardIds }: tab.HeroIllustrateTable): void {
    // Cards are kept and reused, so the row grows to the largest entry shown. After one of 5
    // heroes, an entry of 3 makes no cards and hides the last 2.
    while (this.cards.length < CardIds.length) {
      const card = this.playcardPre.instantiate();
      this.playCardNode.addChild(card.node);
      this.cards.push(card);
    }
    for (const [i, card] of this.cards.entries()) {
      const id = CardIds[i];
      card.node.active = id !== undefined;
      if (id !== undefined) card.setCardInfo(id);
    }
  }

  private showTiers(entry: tab.HeroIllustrateTable): void {
    // Read once and shared by the tiers, so that they are all judged by the same levels.
    const levels = HeroIllustrate_getCardLevels(entry);
    for (const [i, item] of this.rewardItems.entries()) {
      // CardLv and the three reward columns run in parallel, one index per tier. An entry with 3
      // tiers leaves the items at 3 and 4 hidden.
      const level = entry.CardLv[i];
      item.node.active = level !== undefined;
      if (level === undefined) continue;
      const reward = new proto.RewardSimpleInfo({
        rewardId: entry.CardLvRewardID[i],
        rewardType: entry.CardLvRewardType[i],
        rewardCount: entry.CardLvRewardCount[i],
      });
      item.setInfo(reward, level, entry.ID, levels);
    }
  }
}
