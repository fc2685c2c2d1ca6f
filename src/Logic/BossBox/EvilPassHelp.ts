/*
 * Adds up the pass rewards of all levels and turns on an entry for each kind that occurs. The
 * function totals walks the levels once and sorts each reward by its type into one plain sum,
 * which start then shows. Reward types without a case there are left out, and so are cards that a
 * box gives only by chance.
 */
import type { Label, Node, Sprite } from "@/engine";
import { getBoxIDAndCfg, getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { passLevels } from "./seasonPass";

const { RewardType } = tab;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const HOUR = 3600;

/** From this weight on, cards are in a box for sure. */
const SURE = 1000;

/** Sums up what the season pass brings for sure. */
export class EvilPassHelp extends PopLayer {
  /** By quality. */
  quecardnode!: readonly Node[];
  quecardnode_number!: readonly Label[];
  goldndoe!: Node;
  goldnum!: Label;
  demondoe!: Node;
  demonum!: Label;
  buffnode!: Node;
  bufftime!: Label;
  emojnode!: Node;
  emojIcon!: Sprite;
  mapnode!: Node;
  mapIcon!: Sprite;

  override start(): void {
    const { cards, gold, diamonds, hours, emote, map } = totals();
    // A quality for which the layout has no card is skipped.
    for (const [quality, count] of cards) {
      const node = this.quecardnode[quality];
      const number = this.quecardnode_number[quality];
      if (!node || !number) continue;
      node.active = true;
      number.text = `x${count}`;
    }
    this.goldndoe.active = gold > 0;
    this.goldnum.text = gold;
    this.demondoe.active = diamonds > 0;
    this.demonum.text = diamonds;
    this.buffnode.active = hours > 0;
    this.bufftime.text = `${hours}小时`;
    this.emojnode.active = emote > 0;
    if (emote > 0)
      setTexture(this.emojIcon, getItemIconURL(emote, RewardType.RewardType_Emotion).icon);
    this.mapnode.active = map > 0;
    if (map > 0)
      setTexture(this.mapIcon, getItemIconURL(map, RewardType.RewardType_BattleMap).icon);
  }
}

function totals() {
  const sum = {
    gold: 0,
    diamonds: 0,
    hours: 0,
    emote: 0,
    map: 0,
    cards: new Map<number, number>(),
  };
  const addCards = (quality: number, count: number) =>
    sum.cards.set(quality, (sum.cards.get(quality) ?? 0) + count);
  // CardType, CardCount and CardWeight belong together by index. Types 0, 1, 2 with counts 10, 3,
  // 1 and weights 1000, 1000, 200 add ten cards of quality 0 and three of quality 1; the third is
  // not counted. An undefined box adds nothing.
  const addBox = (box: tab.BoxTable | undefined) => {
    for (const [i, quality] of box?.CardType.entries() ?? []) {
      const count = box?.CardCount[i] ?? 0;
      if (count > 0 && (box?.CardWeight[i] ?? 0) >= SURE) addCards(quality, count);
    }
  };
  for (const { PassItemType, PassItemId: id, PassItemCnt: count } of passLevels()) {
    switch (PassItemType) {
      case RewardType.RewardType_BoxGroupType:
        addBox(getBoxIDAndCfg(id).boxCfg);
        break;
      case RewardType.RewardType_BoxType:
        addBox(tab.Data.BoxTableByBoxID.getValue(id));
        break;
      case RewardType.RewardType_RandomLegendCard:
      case RewardType.RewardType_SelectCardBySelf:
        // Which card it will be is open, but both types count as one golden card.
        addCards(tab.ItemQuality.ItemQuality_Golden, 1);
        break;
      case RewardType.RewardType_BagSpeedUp: {
        const seconds = tab.Data.BagSpeedUpTableByID.getValue(id)?.BagSpeedUpTime ?? 0;
        // Whole hours are taken for each piece before multiplying: 5400 seconds with a count of 2
        // give 2 hours.
        sum.hours += Math.floor(seconds / HOUR) * count;
        break;
      }
      case RewardType.RewardType_ItemType:
        // Items other than gold and diamonds are not summed up.
        if (id === CTI_Gold) sum.gold += count;
        if (id === CTI_Diamond) sum.diamonds += count;
        break;
      case RewardType.RewardType_Emotion:
        // There is one place for an emote, so the last level that has one decides.
        sum.emote = id;
        break;
      case RewardType.RewardType_BattleMap:
        sum.map = id;
        break;
    }
  }
  return sum;
}
