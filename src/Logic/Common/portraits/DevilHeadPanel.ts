/*
 * Shows the lord at the head of a deck and how many talent points are still to be given out. A
 * lord comes in either by uuid, when `reload` looks up its level and id among the player's items,
 * or by static id with all values given; both ways end in `draw`. View name and challenge flag
 * steer that drawing and have to be set before it. Messages about talents, experience and a new
 * challenge lord refresh the panel later on, and taps lead to the page about the lord or to the
 * talents.
 */
import { type Button, Component, type Label, type Node, type Sprite } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { Role } from "@/Logic/Common/account/Role";
import {
  CardNodeState,
  checkSeasonLevel,
  getCardVisibleLevel,
} from "@/Logic/Common/CommonInterface";
import { ManagerNewCardRedDot } from "@/Logic/Common/redDots/ManagerNewCardRedDot";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { CardCopies } from "@/Logic/Main/CardCopies";
import { cardUpgrade } from "@/Logic/Main/cardUpgrade.rules";
import { normalPoints } from "@/Logic/Talent/talent.rules";
import { openPopup, ShowTips, setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { openCardPage, showCores } from "./cardPage";

export enum DevilHeadPanelViewName {
  other = 0,
  /** That page draws the lord itself. */
  DeckLayer = 1,
}

/**
 * The answer to setting a lord is read with the codes of the answer to changing a deck.
 */
const Challenge = proto.Msg_ChallengeChangeDeckRsp.ErrorCode;

/**
 * A code that isn't listed here gets no tip, but anything other than `Succeed` still leaves the
 * lord as it was.
 */
const refusals: Readonly<Record<number, TipKey>> = {
  [Challenge.ParamError]: "ParamStrError",
  [Challenge.NoChallenge]: "ChallengeActivityNotOpen",
  [Challenge.ForbidQuality]: "CannotUseColorCard",
  [Challenge.SpecifiedCard]: "SpecialCards",
};

/** The lord of a deck, with the way to the deck's talents. */
export class DevilHeadPanel extends Component {
  node_devil!: Node;
  spr_devil_bg!: Sprite;
  spr_devil_portrait!: Sprite;
  spr_devil_frame!: Sprite;
  lbl_devil_name!: Label;
  node_level!: Node;
  lbl_devil_level!: Label;
  copies!: CardCopies;
  btn_learn_skill!: Button;
  spr_talent_reddot!: Node;
  lbl_talent_left_count!: Label;
  spr_challengeLock!: Node;
  lbl_devil_team_id!: Label;

  private viewName = DevilHeadPanelViewName.other;
  private isInChallenge = false;
  private uuid = "";
  private staticId = 0;
  private level = 0;
  private isSelf = false;
  private showsCopies = true;
  /** -1 stands for the deck that the player uses. */
  private teamIndex = -1;
  /** The talent button only tells what the talents do. */
  private showsTotals = false;
  /**
   * Used only for the totals; the player's own points are read from `Role` each time they are
   * counted.
   */
  private talents: readonly proto.TalenItem[] = [];
  private coreLevels: readonly number[] = [];

  override onLoad(): void {
    this.node_devil.on("touch-end", () => this.showDetail(), this);
    Net.listen(Ptl.ChallengeSetLordRsp, this.onChallengeSetLordRsp, this);
    const { LocalMsg_TalentReddot, LocalMsg_UpdateRoleExpAndLevel } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_TalentReddot, this.refreshTalentSkillReddot, this);
    Net.listenLoaclMessage(LocalMsg_UpdateRoleExpAndLevel, this.refreshTalentSkillReddot, this);
  }

  override start(): void {
    this.refreshTalentBtnVisible();
  }

  // --- What it shows ---

  /** Before the lord is set, as is the next one. */
  setViewName(): void {
    // From here on `draw` skips the lord and refreshes only the talent mark and count.
    this.viewName = DevilHeadPanelViewName.DeckLayer;
    this.node_devil.active = false;
  }

  setChallengeFlag(inChallenge: boolean): void {
    // Nothing is redrawn here. The level shown, the lock and the source of the talent points all
    // depend on the flag, so it has to be set before the lord.
    this.isInChallenge = inChallenge;
  }

  /** A lord that the player has, at the head of one of their decks. */
  initDevilDataOfUUID(uuid: string, teamIndex = -1): void {
    // Only the uuid is stored here; `reload` fills in `staticId` and `level` from the item.
    this.uuid = uuid;
    this.teamIndex = teamIndex;
    this.showsCopies = true;
    this.isSelf = true;
    this.showsTotals = false;
    this.reload();
  }

  /** Any player's lord, with the talents of its deck. */
  initDevilDataOfStaticID(
    staticId: number,
    level: number,
    talents: readonly proto.TalenItem[],
    isSelf: boolean,
  ): void {
    // Must be emptied, because `showDetail` prefers a uuid to the static id and would otherwise
    // open the page of the lord shown before.
    this.uuid = "";
    this.staticId = staticId;
    this.level = level;
    this.talents = talents;
    this.isSelf = isSelf;
    this.showsCopies = false;
    this.showsTotals = true;
    this.draw();
  }

  private reload(): void {
    const lord = Role.Instance.RoleItemAtrr.getItemByUUID(this.uuid);
    // Without an item nothing is redrawn, so the picture, level and static id of the lord before
    // remain.
    if (!lord) {
      console.warn(`The player has no lord ${this.uuid}`);
      return;
    }
    this.level = lord.level;
    this.staticId = lord.staticId;
    ManagerNewCardRedDot.getInstance().signCardState(lord.staticId, false);
    this.draw();
  }

  private draw(): void {
    if (this.viewName !== DevilHeadPanelViewName.DeckLayer) this.drawLord();
    this.refreshTalentSkillReddot();
  }

  private drawLord(): void {
    const { staticId } = this;
    const item = tab.Data.ItemTableByID.getValue(staticId);
    const skill = tab.Data.LordSkillTableByLordID.getValue(staticId);
    // Both rows are needed, the item for the name and the skill for the portrait. Static id 0 is a
    // way to ask for an empty place.
    const hasLord = item !== undefined && skill !== undefined;
    // Decks count from 0 but are shown from 1, so deck 2 reads 3.
    this.lbl_devil_team_id.text = this.deckIndex + 1;
    this.refreshLockIcon();
    // Cleared before the check below, or a place without a lord would keep the last portrait.
    this.spr_devil_portrait.picture = null;
    this.lbl_devil_name.text = hasLord ? item.Name : "";
    this.node_level.active = hasLord;
    this.copies.node.active = hasLord && this.showsCopies;
    if (!hasLord) {
      console.log(`There is no lord ${staticId}`);
      return;
    }
    setTexture(this.spr_devil_portrait, skill.ShowPortrait);
    const panel = tab.Data.DevilPanelIconTableByID.getValue(staticId);
    setTexture(this.spr_devil_frame, panel?.QualityFrameIcon);
    setTexture(this.spr_devil_bg, panel?.BgIcon);
    // In a challenge the label shows the level limit itself, whatever level the lord has: a lord
    // of level 3 under a limit of 10 reads 10.
    this.lbl_devil_level.text = this.isInChallenge
      ? ChallengeMain.getLimitLv()
      : getCardVisibleLevel(this.level, staticId);
    this.drawCopies();
  }

  private drawCopies(): void {
    // The item is looked up afresh for its copies. A lord given by static id has an empty uuid,
    // and its copies are hidden anyway.
    const lord = Role.Instance.RoleItemAtrr.getItemByUUID(this.uuid);
    const upgrade = lord && cardUpgrade(lord, Role.Instance.Gold);
    if (upgrade) this.copies.show(upgrade);
  }

  refreshLockIcon(): void {
    this.spr_challengeLock.active = this.isInChallenge && ChallengeMain.lockLordID;
  }

  getCurLordStaticID(): number {
    return this.staticId;
  }

  // --- Talents ---

  private get deckIndex(): number {
    return this.teamIndex < 0 ? Role.Instance.DeckIndex : this.teamIndex;
  }

  /** Only where there are points to give out. */
  refreshTalentBtnVisible(): void {
    const { NormalTalentMaxPoint } = tab.Data.GetKeyValue_ConfigTable();
    // Both are needed: the season check has to pass and the configured maximum must be above 0.
    this.btn_learn_skill.node.active = checkSeasonLevel(1) && NormalTalentMaxPoint > 0;
  }

  refreshTalentSkillReddot(): void {
    // Leaves before the managers are told, since another player's lord must not change the marks
    // for the player's own decks.
    if (!this.isSelf) {
      this.showRedPoint(false);
      return;
    }
    const left = this.talentPoints - this.spentPoints;
    const isDue = left > 0;
    // A challenge has talents of its own, so its points must not light the mark of the deck or the
    // one for new talents.
    if (!this.isInChallenge) {
      ManagerNewCardRedDot.getInstance().saveTeamTalent(this.deckIndex, isDue);
      ReddotManager.getInstance().UpdateRedDot(RedDotType.NewTalent, isDue);
    }
    this.showRedPoint(isDue);
    // May be 0 or less, which is not seen, as the label has just been hidden.
    this.lbl_talent_left_count.text = left;
  }

  /** One for each level after the first. */
  private get talentPoints(): number {
    const { level } = Role.Instance.RoleData;
    // The smaller level counts: level 30 under a limit of 10 gives 9 points, level 1 gives 0.
    if (this.isInChallenge) return Math.min(level, ChallengeMain.getLimitLv()) - 1;
    return normalPoints(level);
  }

  private get spentPoints(): number {
    const { challengeData, RoleData } = Role.Instance;
    const talent = this.isInChallenge
      ? challengeData?.challengeData?.talent
      : RoleData.decks[this.deckIndex]?.talent;
    // Each tier holds a list of counts, and all of them are added up: tiers [10, 5] and [2] make
    // 17. A deck or challenge without talents counts as 0 spent.
    const points = talent?.talentItems.flatMap((tier) => tier.points) ?? [];
    return points.reduce((sum, count) => sum + count, 0);
  }

  showRedPoint(visible: boolean): void {
    this.spr_talent_reddot.active = visible;
    this.lbl_talent_left_count.node.active = visible;
  }

  getSkillReddotVisible(): boolean {
    return this.spr_talent_reddot.active;
  }

  setTalentTotalInfo(showsTotals: boolean): void {
    this.showsTotals = showsTotals;
  }

  async openTalents(): Promise<void> {
    // Talents given from outside can only be looked at, so this way needs neither a deck nor a
    // minimum level.
    if (this.showsTotals) {
      const totals = await openPopup("prefab/talentTotalInfo");
      totals?.setData(true, this.talents);
      return;
    }
    // At level 1 there is no point to give out yet.
    if (Role.Instance.RoleData.level < 2) {
      ShowTips("NotEnoughToOpen");
      return;
    }
    const editor = await openPopup("prefab/Talent");
    editor?.initView(this.deckIndex, this.isInChallenge);
    const isOnDeckPage = this.viewName === DevilHeadPanelViewName.DeckLayer;
    editor?.setTipShow(isOnDeckPage && !this.isInChallenge);
  }

  // --- The page about the lord ---

  /** For that page, of another player's lord. */
  setOtherCoresLevel(coreLevels: readonly number[]): void {
    this.coreLevels = coreLevels;
  }

  private async showDetail(): Promise<void> {
    // Hides the bubble of `CopyTeamSelect`, which listens for this message. It is sent before the
    // check below, so a tap on an empty place closes the bubble too.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseCopyDeck);
    // Taken before the wait, because the panel may be given another lord while the page loads.
    const { uuid, staticId, level, isSelf, coreLevels, isInChallenge } = this;
    if (uuid === "" && staticId <= 0) return;
    const { CARD_NODE_STATE_UNOWN, CARD_NODE_STATE_IN_TEAM } = CardNodeState;
    const state = this.showsTotals ? CARD_NODE_STATE_UNOWN : CARD_NODE_STATE_IN_TEAM;
    const page = await openCardPage();
    if (!page) return;
    // A uuid leads to the player's own item; a lord without one is found by its static id.
    page.setCardData(uuid || staticId, state, level, isInChallenge);
    showCores(page, { staticId, level, isSelf, coreLevels });
  }

  // --- Another lord takes over ---

  private onChallengeSetLordRsp({ result, cardUuid }: proto.Msg_ChallengeSetLordRsp): void {
    // Outside a challenge the panel shows the lord of a deck, which this answer doesn't concern.
    if (!this.isInChallenge) return;
    const refusal = refusals[result];
    if (refusal) ShowTips(refusal);
    if (result !== Challenge.Succeed) return;
    // Must be set before `reload`, which finds the lord by it.
    this.uuid = cardUuid;
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(cardUuid);
    const deck = Role.Instance.challengeData?.challengeData;
    if (item && deck) {
      const { staticId, level } = item;
      // An existing record is changed in place, so whoever holds it sees the new lord; a challenge
      // without one gets a new record.
      deck.lord = Object.assign(deck.lord ?? new proto.FightCardData(), { staticId, level });
    }
    this.reload();
    // Sent last, so that listeners find both the challenge data and this panel up to date.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChallengeRefreshDevilInfo, cardUuid);
  }
}
