import { Component, type Prefab } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { ChallengeDeck } from "./ChallengeDeck";
import type { ChallengeFight } from "./ChallengeFight";
import type { ChallengeList } from "./ChallengeList";
import { givenLord } from "./challenge.rules";

const NO_LIMIT = 999;

/**
 * The lobby's page of challenges. It shows the ways that lead on from here, or the running
 * challenge, or the deck for it: each challenge has rules of its own for that.
 */
export class ChallengeMain extends Component {
  /** The running challenge says which lord fights. */
  static lockLordID = false;
  /** The player comes from a challenge, and shall find it open. */
  static cancleFight = false;
  /** The running challenge, known beyond a lost connection: `record` begins anew then. */
  private static runningId = 0;

  /** How the player stands in the running challenge. */
  static get record(): proto.RoleChallengeData | null {
    return Role.Instance.challengeData?.challengeData ?? null;
  }

  static getCurChallengeCfg(): tab.ChallengeTable | undefined {
    return tab.Data.ChallengeTableByID.getValue(ChallengeMain.record?.challengeId ?? 0);
  }

  /** At this level all cards fight in the running challenge. */
  static getLimitLv(): number {
    return ChallengeMain.getCurChallengeCfg()?.HeroLv ?? NO_LIMIT;
  }

  // Of these one shows. Most players come for the hub: the others are made when they are needed.
  listnode!: ChallengeList;
  fightPage!: Prefab<ChallengeFight>;
  deckPage!: Prefab<ChallengeDeck>;
  private fight: ChallengeFight | null = null;
  private deck: ChallengeDeck | null = null;

  get tofightnode(): ChallengeFight {
    this.fight ??= this.add(this.fightPage);
    return this.fight;
  }

  get decknode(): ChallengeDeck {
    this.deck ??= this.add(this.deckPage);
    return this.deck;
  }

  private add<C extends Component>(template: Prefab<C>): C {
    const page = template.instantiate();
    page.node.active = false;
    this.node.addChild(page.node);
    return page;
  }

  /**
   * By now the lobby has turned to its first page, and all on the hub has begun: it brings players
   * back to a map or to the arena, even if another page shows next.
   */
  override start(): void {
    Net.listen(Ptl.ChallengeGetInfoRsp, this.onInfo, this);
    Net.listen(Ptl.ChallengeCountResetRsp, this.onReset, this);
    const { LocalMsg_ShowChallengeToFight, LocalMsg_ChallengeFightBackToMain } = LOCAL_MESSAGE;
    const { LocalMsg_SelecetNavigationBtn, LocalMsg_UpdateNewLevel } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_ShowChallengeToFight, this.showToFight, this);
    Net.listenLoaclMessage(LocalMsg_ChallengeFightBackToMain, () => this.show(this.listnode), this);
    Net.listenLoaclMessage(LocalMsg_SelecetNavigationBtn, this.onTab, this);
    Net.listenLoaclMessage(LocalMsg_UpdateNewLevel, this.ask, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.MainScenePage, this.onPage, this);
    Net.keepUpToDate(this.ask, this);
    this.listnode.setView();
  }

  // --- What the server knows ---

  private ask(): void {
    const { ChallengeActivityOpenLimitLv } = tab.Data.GetKeyValue_ConfigTable();
    if (Role.Instance.RoleData.level >= ChallengeActivityOpenLimitLv)
      Net.request(Ptl.ChallengeGetInfoReq);
  }

  private onInfo(info: proto.Msg_ChallengeGetInfoRsp): void {
    Role.Instance.challengeData = info;
    const { challengeId = 0 } = ChallengeMain.record ?? {};
    // Whoever is in a challenge stays there as long as it runs.
    const isSame = challengeId === ChallengeMain.runningId;
    ChallengeMain.runningId = challengeId;
    if (isSame && this.deck?.node.active) this.deck.refreshTeam();
    else {
      const isInside = this.fight?.node.active || this.deck?.node.active;
      if (isInside && isSame) ChallengeMain.cancleFight = true;
      // The answer comes before the page's own clock has told.
      else if (isInside) ShowTips("ChallengeActiveEnds");
      this.initView();
    }
    ChallengeMain.cancleFight = false;
    ChallengeMain.lockLordID = isLordGiven();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetChallengeIcon);
  }

  /** Somebody has lost too often, and paid to go on. */
  private onReset({ result }: proto.Msg_ChallengeCountResetRsp): void {
    const { record } = ChallengeMain;
    if (result !== proto.CommonErrorCode.Succeed) ShowTips("OnlyGoldNotEnough");
    else if (record) {
      record.failCount = 0;
      this.listnode.runningNode.refresh();
      this.fight?.refreshInfoAboutFail();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    }
  }

  // --- What shows ---

  private onTab(page: NodeLayerName): void {
    if (page !== NodeLayerName.ChallengLayer) return;
    if (!Role.Instance.challengeData) this.ask();
    this.initView();
  }

  /** Whatever has turned to another page, the tabs are needed there. */
  private onPage(page: NodeLayerName): void {
    if (page !== NodeLayerName.ChallengLayer && this.deck?.node.active) this.decknode_Cancle();
  }

  initView(): void {
    const { record, cancleFight } = ChallengeMain;
    const rewards = ChallengeMain.getCurChallengeCfg()?.ChalAward.length ?? 0;
    const hasReward = record !== null && record.awardCount < Math.min(record.winCount, rewards);
    const current = Role.Instance.challengeData?.challengeInfos.find(
      ({ challengeId }) => challengeId > 0 && challengeId === record?.challengeId,
    );
    if (current && (hasReward || cancleFight)) this.showToFight(current);
    else this.show(this.listnode);
    this.listnode.setView();
  }

  private showToFight(info: proto.ChallengeInfo): void {
    this.show(this.tofightnode);
    this.tofightnode.setView(info);
  }

  private show(page: Component): void {
    const wasEditing = this.deck?.node.active ?? false;
    for (const other of this.node.children) other.active = other === page.node;
    const isEditing = page === this.deck;
    if (isEditing === wasEditing) return;
    // The deck needs the room of the tabs, and sideways movements for itself.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowNavigationNode, !isEditing);
    lobby()?.setHorMoveEnabled(!isEditing);
  }

  // --- The deck ---

  changeTeam(): void {
    this.show(this.decknode);
    this.decknode.refreshTeam();
  }

  decknode_OK(): void {
    const { lordPanel, team } = this.decknode;
    if (hasGap()) ShowTips("ChallengeActiveTeamCntNotEnough");
    else if (lordPanel.getCurLordStaticID() <= 0) {
      ShowTips("NotSetEvilMan");
      team.playSwitchDevilEffect();
    } else if (lordPanel.getSkillReddotVisible()) ShowTips("HasTalentPointLeft");
    else this.decknode_Cancle();
  }

  /** Each change is with the server already. */
  decknode_Cancle(): void {
    this.show(this.tofightnode);
  }

  toFight(): void {
    if (hasGap()) ShowTips("ChallengeActiveTeamCntNotEnough");
    else if (!ChallengeMain.record?.lord?.staticId) ShowTips("ChallengeActiveTeamCntNotLord");
    else {
      ChallengeMain.cancleFight = false;
      this.tofightnode.startFight();
    }
  }
}

const hasGap = (): boolean =>
  ChallengeMain.record?.cards.some(({ staticId }) => staticId <= 0) ?? false;

function isLordGiven(): boolean {
  const given = givenLord(ChallengeMain.getCurChallengeCfg());
  return given !== undefined && given === ChallengeMain.record?.lord?.staticId;
}

forEachAccount(() =>
  Object.assign(ChallengeMain, { lockLordID: false, cancleFight: false, runningId: 0 }),
);
