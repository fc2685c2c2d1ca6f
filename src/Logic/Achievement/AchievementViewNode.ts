/*
 * Switches between the kinds of achievement and shows the board and the player's own place for the
 * selected one. The selected kind is kept in the shared manager, from which this view and the
 * progress node read what they draw. Opening draws what the manager already has, then asks the
 * server; the message about its answer redraws the board.
 */
import type { Label, Node, Prefab, Toggle } from "@/engine";
import { farmManager } from "@/Logic/Farm/FarmManager";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ownSummary } from "@/Logic/Ranking/ownSummary";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { AchievementProgressNode } from "./AchievementProgressNode";
import type { AchievementRankItem } from "./AchievementRankItem";
import { type AchievementRank, achieventManager } from "./achieventManager";

const {
  AchievementType_PvpWinCount,
  AchievementType_RoleLevel,
  AchievementType_FarmCollect,
  AchievementType_TaoShaTop1Count,
} = tab.AchievementType;

/**
 * In the order of the dots, which are matched by index.
 */
const tabTypes = [
  AchievementType_PvpWinCount,
  AchievementType_RoleLevel,
  AchievementType_FarmCollect,
  AchievementType_TaoShaTop1Count,
];

/** What the player has achieved, kind by kind, and who has achieved the most. */
export class AchievementViewNode extends PopLayer {
  tog_fight!: Toggle;
  tog_level!: Toggle;
  tog_farm!: Toggle;
  tog_dts!: Toggle;
  /** On the tabs, in their order. */
  dots!: readonly Node[];
  progress!: AchievementProgressNode;
  rankTitle!: Label;
  ranks!: InfiniteList;
  rankCell!: Prefab<AchievementRankItem>;
  self!: AchievementRankItem;

  override onLoad(): void {
    achieventManager.view = this;
    // The farm's tab is hidden while the player's farm isn't open.
    this.tog_farm.node.active = farmManager.selfIsOpenFarm();
    this.ranks.InitRows(() => achieventManager.getBoard().ranklist, this.rankCell);
    const { LocalMsg_Achievement_ServerBack, LocalMsg_Achievement_Red } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Achievement_ServerBack, this.showRanks, this);
    Net.listenLoaclMessage(LocalMsg_Achievement_Red, this.showDots, this);
  }

  override start(): void {
    // The tab is checked before the handler runs, because the handler reads the kind from the
    // toggles.
    this.tog_fight.checked = true;
    this.onSelectTog();
    achieventManager.req_Msg_GetAchievementInfoReq();
  }

  onSelectTog(): void {
    // The kind has to be set first: the board, the title and the listeners of the message below
    // ask the manager for the selected one.
    achieventManager.curTogType = this.selectedType();
    this.showRanks();
    this.rankTitle.text = achieventManager.getRankTitleString();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Achievement_TogChange);
  }

  private selectedType(): tab.AchievementType {
    if (this.tog_fight.checked) return AchievementType_PvpWinCount;
    if (this.tog_level.checked) return AchievementType_RoleLevel;
    if (this.tog_dts.checked) return AchievementType_TaoShaTop1Count;
    // Also the answer if no tab is checked.
    return AchievementType_FarmCollect;
  }

  private showDots(): void {
    for (const [i, type] of tabTypes.entries())
      this.dots[i]!.active = achieventManager.getRedStatus(type);
  }

  private showRanks(): void {
    this.ranks.Reload();
    this.showSelf();
  }

  private showSelf(): void {
    // Without title and frame, which others see.
    const roleBaseData = Object.assign(ownSummary(), { titleID: 0, avatarFrame: 0 });
    const { roleRank, ranklist } = achieventManager.getBoard();
    const isSelf = ({ roleBaseData: { roleUUID } }: AchievementRank) =>
      roleUUID === roleBaseData.roleUUID;
    // A rank of 0 from the server leads to a search of the list: index 4 makes place 5, and not
    // found, -1 + 1, makes 0, which stands for no place. The rank must be set before the data,
    // which uses it.
    this.self.setRank(roleRank || ranklist.findIndex(isSelf) + 1);
    // The row shows whichever count is there.
    this.self.initData({ roleBaseData, pvpWinCount: achieventManager.getProgressNum() });
  }
}
