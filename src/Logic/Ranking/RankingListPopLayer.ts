/*
 * Switches between the boards of the server and of the player's friends. `initData` must be called
 * after opening, since it makes the first choice; until then no board is shown. `selectAmong`
 * picks the group and passes on to `selectBoard`, which shows the board or has the friends' board
 * load its ranking. The places stored in `ManagerRankingLevel` are dropped when the popup goes.
 */
import type { Node, Toggle } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { tab } from "@/Table/table_gen";
import { ManagerRankingLevel } from "./ManagerRankingLevel";
import type { WeChatRankingTemplate } from "./WeChatRankingTemplate";

/**
 * The values serve as indexes into `boardTabs` and `boards`, so a new one needs its entry at the
 * same position in both.
 */
export enum Board {
  PvpToggle = 0,
  AllianceToggle = 1,
  CooperationToggle = 2,
}

/**
 * The values serve as indexes into `amongTabs`.
 */
export enum Among {
  AllServerToggle = 0,
  WeChatToggle = 1,
}

/** The leaderboards: of the whole server and, where the host knows them, of the player's friends. */
export class RankingListPopLayer extends PopLayer {
  /** In the order of `Board`. */
  boardTabs!: readonly Toggle[];
  /** In the order of `Among`. */
  amongTabs!: readonly Toggle[];
  node_among!: Node;
  /** Leads to what the season's places bring. */
  peView!: Node;
  /** Each asks the server when it is first shown. */
  boards!: readonly Node[];
  node_all_server!: Node;
  friends!: WeChatRankingTemplate;

  /**
   * Null until the first choice, so that 0, the season's board, isn't taken for a repeated one.
   */
  private board: Board | null = null;
  private among: Among | null = null;

  override onLoad(): void {
    // Off from the start, so that a board which nobody opens doesn't ask the server.
    for (const board of this.boards) board.active = false;
    this.friends.node.active = false;
    this.node_among.active =
      SdkManager.Instance.getChannelType() === tab.ChannelType.ChannelType_WechatGame;
  }

  initData(): void {
    this.selectAmong(Among.AllServerToggle);
  }

  /** Either way the season's board comes first. */
  selectAmong(among: Among): void {
    if (among === this.among) return;
    this.among = among;
    const isFriends = among === Among.WeChatToggle;
    check(this.amongTabs, among);
    // There is no friends' ranking for alliances, so the tab goes while friends are shown.
    const alliances = this.boardTabs[Board.AllianceToggle];
    if (alliances) alliances.node.active = !isFriends;
    this.node_all_server.active = !isFriends;
    this.friends.node.active = isFriends;
    // Without this, going from the server's season board to the friends would end at the check in
    // `selectBoard`, and `friends.initData` would not be called.
    this.board = null;
    this.selectBoard(Board.PvpToggle);
  }

  selectBoard(selected: Board): void {
    if (selected === this.board) return;
    this.board = selected;
    check(this.boardTabs, selected);
    this.peView.active = selected === Board.PvpToggle;
    // Done for friends as well; the boards stay out of sight then because their parent is off.
    for (const [i, board] of this.boards.entries()) board.active = i === selected;
    // The friends share one board for both rankings, so it is told which to load instead of being
    // swapped.
    if (this.among === Among.WeChatToggle)
      this.friends.initData(selected === Board.CooperationToggle ? "pveRanking" : "pvpRanking");
  }

  async onClickPreview(): Promise<void> {
    const awards = await openPopup("prefab/RankListLikeAwardPopLayer");
    awards?.setView(tab.Data.RankListEndingRewardTable, 0);
  }

  override onDestroy(): void {
    // The store outlives the popup, so it is emptied here; otherwise old places would still stand
    // for their scores at the next opening.
    ManagerRankingLevel.getInstance().destroy();
  }
}

function check(tabs: readonly Toggle[], index: number): void {
  const toggle = tabs[index];
  if (toggle) toggle.checked = true;
}
