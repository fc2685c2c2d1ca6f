/*
 * Shows the alliance's badge, name, level and experience, and hosts the chat while the player can
 * see it. refreshView redraws the figures from the cache and passes the same record to the manager
 * buttons. followAttention creates or destroys the chat page so that it matches isInFront; a timer
 * calls it, as do initInfo and onDisable. The folding menu leads to search, rules and leaving.
 */
import {
  Component,
  changedByTap,
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type Sprite,
} from "@/engine";
import type { ChatMainPage } from "@/Logic/Chat/ChatMainPage";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType } from "@/Logic/Common/redDots/RedDotType";
import { lobby } from "@/Logic/Main/lobby";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { memberCountText, setAllianceBadge } from "./AllianceCommonInterface";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import type { NewAlliance_managerBtn } from "./NewAlliance_managerBtn";

/** Seconds between two looks at whether the player sees the chat. */
const LOOK = 0.25;

/** What the alliance says of itself, and its chat. */
export class NewAlliance_chatNode extends Component {
  allianceIcon!: Sprite;
  lb_name!: Label;
  lb_players!: Label;
  lb_level!: Label;
  ProgressBar_exp!: ProgressBar;
  lb_exp!: Label;
  lb_des!: Label;
  donateRed!: RedDot;
  /** What members can do, folded away. */
  buttonTip!: Node;
  alliChatNode!: Node;
  chatPage!: Prefab<ChatMainPage>;
  newAlliance_managerBtn!: NewAlliance_managerBtn;

  /**
   * Null whenever no page is held; followAttention takes this as the present state.
   */
  private chat: ChatMainPage | null = null;

  override onLoad(): void {
    this.donateRed.watch(RedDotType.NewAlliance_JuanXian_AD);
    const { LocalMsg_Refresh_Alliance_Exp_Level, LocalMsg_Alliance_ChangeName } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Refresh_Alliance_Exp_Level, this.refreshView, this);
    Net.listenLoaclMessage(LocalMsg_Alliance_ChangeName, this.refreshView, this);
    this.schedule(() => this.followAttention(), LOOK);
  }

  initInfo(): void {
    // Folded again each time the tab is chosen.
    this.buttonTip.active = false;
    this.refreshView();
    this.followAttention();
  }

  refreshView(): void {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    if (!allianceInfo) return;
    const { icon, name, level, exp, instruction } = allianceInfo.baseInfo;
    setAllianceBadge(this.allianceIcon, icon);
    this.lb_name.text = name;
    this.lb_des.text = instruction;
    this.lb_level.text = level;
    this.lb_players.text = `成员：${memberCountText(allianceInfo.memberInfo.length, level)}`;
    const { AllianceLevelTableByLevel: levels } = tab.Data;
    // Exp in the table is the total at which a level begins. With 100 for this level, 300 for the
    // next and 150 reached, the label reads 50/200 and the bar stands at 0.25.
    const from = levels.getValue(level)?.Exp ?? 0;
    const to = levels.getValue(level + 1)?.Exp;
    // The highest level has no next row: the bar is full and the label repeats its own threshold,
    // which also avoids dividing by something undefined.
    this.ProgressBar_exp.progress = to === undefined ? 1 : (exp - from) / (to - from);
    this.lb_exp.text = to === undefined ? `${from}/${from}` : `${exp - from}/${to - from}`;
    this.newAlliance_managerBtn.UpdateContent(allianceInfo);
  }

  // --- The chat: only the page in front listens and speaks ---

  private get isInFront(): boolean {
    // Without a lobby the page counts as in front, as only a plain false rules it out. A chat
    // opened as a popup takes precedence over this one.
    return (
      this.node.activeInTree &&
      lobby()?.checkCurrentIsAlliancePage() !== false &&
      GetPopLayer("prefab/ChatMainPage") === null
    );
  }

  private followAttention(): void {
    // The page may have been destroyed from elsewhere. Forgetting it first lets a new one be made
    // below.
    if (!this.chat?.node.valid) this.chat = null;
    // Nothing to do if the chat is there and seen, or neither.
    if (this.isInFront === (this.chat !== null)) return;
    if (this.chat) {
      this.chat.node.destroy();
      this.chat = null;
      return;
    }
    this.chat = this.chatPage.instantiate();
    this.alliChatNode.addChild(this.chat.node);
    this.chat.onClickAllianceChannel();
  }

  override onDisable(): void {
    // Looks at once instead of waiting for the timer, so a hidden tab gives up its chat right
    // away.
    this.followAttention();
  }

  // --- What members can do ---

  onBtnGuanli(): void {
    // The second tap of a double tap doesn't undo the first.
    changedByTap();
    this.buttonTip.active = !this.buttonTip.active;
  }

  onBtnChaZhao(): void {
    AllianceDataCacheManager.getInstance().showSearchAlliance();
    this.buttonTip.active = false;
  }

  onBtnGuiZe(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_AllianceHelp);
    this.buttonTip.active = false;
  }

  onBtnTuiChu(): void {
    AllianceDataCacheManager.getInstance().exitAlliance();
    this.buttonTip.active = false;
  }
}
