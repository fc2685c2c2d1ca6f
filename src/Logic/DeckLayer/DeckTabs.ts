import { type Align, Component, type Toggle } from "@/engine";
import { collectCoreManager } from "@/Logic/CollectCore/collectCoreManager";
import { CheckFunctionIsOpenWithTip } from "@/Logic/Common/CommonInterface";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType, type WatchedRedDot } from "@/Logic/Common/redDots/RedDotType";
import { getFormatString, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

export enum ToggleType {
  ToggleType_Card = 0,
  /** Cores. */
  ToggleType_Recommend = 1,
  ToggleType_Pet = 2,
  /** Battle maps, music and emotes. */
  ToggleType_FightSkin = 3,
  ToggleType_Tech = 4,
}

const { ToggleType_Card, ToggleType_Recommend, ToggleType_Tech } = ToggleType;

/** What is new behind each tab. */
const news: readonly (readonly WatchedRedDot[])[] = [
  [RedDotType.HasNewCard, RedDotType.HasNewCardSkin],
  [RedDotType.CoreUpgrade_Red],
  [RedDotType.PetRed_New],
  [RedDotType.HasNewMap, RedDotType.HasNewEmotion],
  [RedDotType.BiochemRed],
];

/** Holds what a tab shows. */
export class TabContent extends Component {
  /** Each time that the player comes to it. */
  onOpen: () => void = () => {};
  /** When they go to another tab. */
  onLeave: () => void = () => {};
}

/** The lobby's bar above the page. */
const TOP = 84;

/** The tabs of the deck page. One whose content has nothing on it yet is hidden. */
export class DeckTabs extends Component {
  /** Holds what the tabs show. */
  body!: Align;

  // All by `ToggleType`.
  toggles!: readonly Toggle[];
  dots!: readonly RedDot[];
  contents!: readonly TabContent[];

  private type = ToggleType_Card;

  override onLoad(): void {
    const filled = this.contents.map(({ node }) => node.children.length > 0);
    for (const [i, toggle] of this.toggles.entries()) toggle.node.active = filled[i] ?? false;
    for (const [i, dot] of this.dots.entries()) dot.watch(...(news[i] ?? []));
    // A single tab is no choice.
    this.node.active = filled.filter(Boolean).length > 1;
    const top = TOP + (this.node.active ? this.node.height : 0);
    this.body.edges = { left: 0, right: 0, top, bottom: 0 };
    this.switchToggle(ToggleType_Card);
  }

  /** Some tabs open later in the game. */
  choose(type: ToggleType): void {
    if (type === this.type) return;
    const refusal = refusalOf(type);
    if (refusal === null) this.switchToggle(type);
    else {
      ShowTipsOfCustomString(refusal);
      this.setTogCheck();
    }
  }

  switchToggle(type: ToggleType): void {
    this.contents[this.type]?.onLeave();
    this.type = type;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    for (const [i, { node }] of this.contents.entries()) node.active = i === type;
    this.setTogCheck();
    this.contents[type]?.onOpen();
  }

  isShown(type: ToggleType): boolean {
    return type === this.type;
  }

  private setTogCheck(): void {
    for (const [i, toggle] of this.toggles.entries()) toggle.checked = i === this.type;
  }
}

/** Null for a tab that is open to the player. */
function refusalOf(type: ToggleType): string | null {
  const { OpenFunctionName_Biochemical, OpenFunctionName_CoreUpgrade } = tab.OpenFunctionName;
  if (type === ToggleType_Recommend && !collectCoreManager.checkFunctionIsOpen()) {
    const gate = tab.Data.OpenFunctionLimitTableByFunctionName.getValue(
      OpenFunctionName_CoreUpgrade,
    );
    const tip = tab.Data.TipsTableByKey.getValue("CollectCore_OpenFunction_score");
    return getFormatString(tip?.Value ?? "", gate?.OpenCondition);
  }
  if (type === ToggleType_Tech) {
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_Biochemical);
    return bArrive ? null : tip;
  }
  return null;
}
