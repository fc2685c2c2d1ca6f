import {
  type Button,
  Component,
  keepAcrossScenes,
  type Label,
  letGo,
  MAX_Z_ORDER,
  type Node,
  preloadScene,
  type Skeleton,
} from "@/engine";
import { getTimeDiffString } from "@/Logic/Alliance/AllianceCommonInterface";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { ChallengeMain } from "@/Logic/Challenge/ChallengeMain";
import { forEachAccount } from "@/Logic/Common/account/account";
import { chosenDeck } from "@/Logic/Common/account/chosenDeck";
import { Role } from "@/Logic/Common/account/Role";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { LastResult, NewFightEndAfterGuide } from "@/Logic/FightEnd/NewFightEndAfterGuide";
import { invitationTitle } from "@/Logic/Friend/invitationTitle";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { FailNotDownScore } from "@/Logic/Season/FailNotDownScore";
import { getLocalData } from "@/Logic/Utils/GameUtils/localData";
import { LoadScene, sceneOnItsWay, showMainScene } from "@/Logic/Utils/GameUtils/popups";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { getRandomInt } from "@/Logic/Utils/GameUtils/values";
import { ResManager } from "@/Logic/Utils/ResManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { PlaySound, Sound } from "@/Logic/Utils/Sound";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { FightType } = proto;
type FightType = proto.FightType;

/** Fights to which the other player has been asked: they may not come. */
const invitations: readonly FightType[] = [
  FightType.AlliancePvE,
  FightType.AlliancePvP,
  FightType.AllianceChannelRaidPveBoss,
  FightType.FriendPvp,
  FightType.FriendPve,
  FightType.FriendRaidPveBoss,
  FightType.WorldChannelPvE,
  FightType.WorldChannelPvP,
  FightType.WorldChannelRaidPveBoss,
];

/** Of what lies above everything else, only tips and the dialog for lost connections are higher. */
const BELOW_TIPS = MAX_Z_ORDER - 2;

/** Seconds in which every way leads on: the longest waits for partners who don't come. */
const LONGEST_WAY = 90;

/** A card as the line-up shows it. */
type Card = Pick<proto.FightCardData, "staticId" | "level">;

/**
 * Lies over every change between the lobby and a fight: tells something worth knowing, shows who
 * is about to fight, and stays until the fight is ready.
 */
export class LoadingPrefab extends Component {
  /** Shown once in place of the player's own deck; the lord comes last. */
  static ConstDeckData: Card[] = [];

  nodeInfo!: Node;
  cancleBtn!: Button;
  lbl_pvp_title!: Label;
  node_cutdown_time!: Node;
  lbl_cutdown_time!: Label;
  node_card_group!: Node;
  lbl_team_idx!: Label;
  cards!: readonly PlayerCard[];
  lord!: PlayerCard;
  lbl_gameHelpTips!: Label;
  spinenode!: Skeleton;
  lbl_ready_title!: Label;
  lbl_first_loading!: Label;

  /** What the player waits for. */
  private type: FightType | null = null;
  /** When the server gives it up, on its clock: this screen may be hidden meanwhile. */
  private end = 0;
  private tips: readonly number[] = [];
  /** The room for a battle of many that isn't full yet. */
  private room: "new" | "known" | null = null;
  /** Seconds without anything to press or to look forward to. */
  private idle = 0;

  override onLoad(): void {
    for (const part of [this.lbl_pvp_title, this.lbl_gameHelpTips, this.lbl_ready_title]) {
      part.node.active = false;
    }
    this.lbl_first_loading.node.active = false;
    this.node_cutdown_time.active = false;
    this.node_card_group.active = false;
    this.showCancleBtn(false);
    this.node.on("touch-end", () => this.randomGeneratorTips(), this);
    Net.listen(Ptl.CancelMatchFightRsp, this.onCancelled, this);
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_HideCancelMachFightBtn,
      () => {
        this.showCancleBtn(false);
        this.stopWaiting();
        this.showFirstLoading();
      },
      this,
    );
    Net.listen(Ptl.GetDaTaoShaInfoRsp, this.showRoom, this);
    const { LocalMsg_PeakMatch_NoticeResoult } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_PeakMatch_NoticeResoult, () => showMainScene(), this);
    // After a lost connection another way leads on.
    for (const end of [LOCAL_MESSAGE.LocalMsg_FightReady, LOCAL_MESSAGE.LocalMsg_Reconnect]) {
      Net.listenLoaclMessage(end, () => this.node.destroy(), this);
    }
    const historyMaxScore = Role.Instance.roleData?.rankData.historyMaxScore ?? 0;
    this.tips = (tab.Data.GameHelpTipsAreaTable ?? []).flatMap(({ Area, TipsID }) => {
      const [low = 0, high = 0] = Area;
      return historyMaxScore >= low && historyMaxScore <= high ? TipsID : [];
    });
  }

  override start(): void {
    this.schedule(this.checkWay, 1);
    Sound.Instance.StopAll();
    PlaySound("BGM_Loading");
    ResManager.releaseOtherScene();
    this.randomGeneratorTips();
    SdkManager.Instance.setTikTokKFVisible(false);
  }

  // --- The change of scenes ---

  /** Loads a scene and what else `prepare` gets ready; then `completed` enters it. */
  async loadRes(
    scene: string,
    prepare?: () => Promise<void>,
    completed?: () => void,
    showInfo = true,
  ): Promise<void> {
    const toOthers = scene === "MainScene" || scene === "FightPvEScene";
    this.spinenode.play(toOthers ? "idle1" : "idle2", true);
    this.nodeInfo.active = showInfo;
    // What can't be loaded now may load when it is entered.
    await preloadScene(scene).catch((error) => console.error(error));
    await prepare?.();
    // The player may have left for the login.
    if (this.valid) completed?.();
  }

  /**
   * Lies over the change, and over the new scene until it is destroyed: nobody plays a fight that
   * isn't ready. At the latest it ends with that scene.
   */
  enterScene(scene: string, completed?: (error: unknown, scene: Node | null) => void): void {
    // Another way leads on, and this screen stays behind.
    if (sceneOnItsWay()) return;
    ResManager.mergeResTo(scene);
    this.addPersistNode();
    const enter = (error: unknown, next: Node | null) => {
      this.removePersistNode();
      completed?.(error, next);
    };
    LoadScene(scene, enter, { covered: true });
  }

  /** Whatever has gone wrong, the dialog for lost connections leads on. */
  private readonly checkWay = () => {
    const isAwaiting = this.cancleBtn.node.active || this.node_cutdown_time.active;
    this.idle = isAwaiting ? 0 : this.idle + 1;
    if (this.idle === LONGEST_WAY) Net.Disconnect();
  };

  addPersistNode(): void {
    this.node.detach();
    this.node.zIndex = BELOW_TIPS;
    keepAcrossScenes(this.node);
  }

  removePersistNode(): void {
    letGo(this.node);
  }

  // --- What it shows ---

  randomGeneratorTips(): void {
    const tip = this.tips[getRandomInt(0, Math.max(1, this.tips.length))];
    const row = tab.Data.GameHelpTipsTableByID.getValue(tip ?? 0);
    if (!row || FightMsgManager.Instance.fightType === FightType.MultiplePvp) return;
    this.lbl_gameHelpTips.node.active = true;
    this.lbl_gameHelpTips.text = row.GameHelpTips;
  }

  /** `isWaiting`: nobody has come yet to fight with. */
  setCurFightType(type: FightType, isWaiting = true): void {
    NewFightEndAfterGuide.fightResultWin =
      type === FightType.Training ? LastResult.Training : LastResult.None;
    this.node_card_group.active = type !== FightType.RookiePvP;
    this.showFirstLoading();
    this.type = type;
    if (type === FightType.Challenge) this.setChallengeTeamInfo();
    else this.setSelfTeamInfo();
    if (!isWaiting) return;
    const config = tab.Data.GetKeyValue_ConfigTable();
    if (isCooperative(type) || isRaid(type)) {
      this.lbl_ready_title.node.active = true;
      this.lbl_ready_title.text = config.SearchingPartnershipTips;
    }
    if (invitations.includes(type))
      this.countDown(config.AllianceInvitationTimeLimit, invitationTitle(type));
    if (type === FightType.PeakMatch) this.countDown(peakMatchManager.getLessTime(), "");
    if (type === FightType.MultiplePvp) {
      this.room = "new";
      this.countDown(config.DaTaoShaAddRobotSec, "大逃杀");
      this.schedule(this.requestDSTInfo, 2);
      this.requestDSTInfo();
    }
  }

  private readonly requestDSTInfo = () => Net.request(Ptl.GetDaTaoShaInfoReq);

  /** Others may have waited before the player came. */
  private showRoom({ curPeoplesCnt, createTimestamp }: proto.Msg_GetDaTaoShaInfoRsp): void {
    if (!this.room) return;
    const { DaTaoShaAddRobotSec, DaTaoShaRoomMaxPeopleLimit } = tab.Data.GetKeyValue_ConfigTable();
    this.lbl_gameHelpTips.node.active = true;
    this.lbl_gameHelpTips.text = `当前人数: ${curPeoplesCnt}/${DaTaoShaRoomMaxPeopleLimit}`;
    if (this.room === "new" && createTimestamp > 0) {
      this.end = createTimestamp + DaTaoShaAddRobotSec;
      this.room = "known";
    }
  }

  /** The first time takes longest. */
  private showFirstLoading(): void {
    const isFirst = getLocalData(`${Role.Instance.ID}_new_player_first`, "true") === "true";
    this.lbl_first_loading.node.active = isFirst && !this.node_card_group.active;
  }

  /** The five cards and the lord that are about to fight. */
  private setSelfTeamInfo(): void {
    const fixed = LoadingPrefab.ConstDeckData;
    LoadingPrefab.ConstDeckData = [];
    const isFixed = fixed.length > 0;
    const role = Role.Instance;
    const index = chosenDeck();
    const cards = isFixed ? fixed.slice(0, -1) : role.getCurrentDeck(index);
    const lord = isFixed
      ? fixed.at(-1)
      : role.RoleItemAtrr.getItemByStaticID(role.getCurrentLord(index));
    this.lbl_team_idx.text = isFixed ? "" : `出战卡组${index + 1}`;
    for (const [i, card] of cards.entries()) show(this.cards[i], card);
    show(this.lord, lord);
  }

  /** All of them fight at the challenge's level. */
  private setChallengeTeamInfo(): void {
    const { record } = ChallengeMain;
    if (!record) return;
    this.lbl_team_idx.text = "";
    const faces = [...this.cards, this.lord];
    for (const [i, card] of [...record.cards, record.lord].entries()) {
      show(faces[i], card ?? undefined);
      faces[i]?.setLevel(ChallengeMain.getCurChallengeCfg()?.HeroLv ?? 1);
    }
  }

  private countDown(seconds: number, title: string): void {
    this.end = getServerUtcTime() + seconds;
    this.lbl_pvp_title.node.active = true;
    this.lbl_pvp_title.text = title;
    this.node_cutdown_time.active = true;
    this.unschedule(this.tick);
    this.schedule(this.tick, 1);
    this.tick();
  }

  private stopWaiting(): void {
    this.unschedule(this.tick);
    this.unschedule(this.requestDSTInfo);
    this.room = null;
    for (const { node } of [this.lbl_ready_title, this.lbl_pvp_title]) node.active = false;
    this.node_cutdown_time.active = false;
  }

  private readonly tick = () => {
    const left = this.end - getServerUtcTime();
    if (left <= 0) {
      this.unschedule(this.tick);
      this.node_cutdown_time.active = false;
      // Robots take the seats that are left.
      if (!this.room) this.cancleMatch();
      return;
    }
    // The second that has begun counts as gone.
    this.lbl_cutdown_time.text = getTimeDiffString(left - 1);
  };

  // --- Giving up waiting ---

  showCancleBtn(visible: boolean): void {
    this.cancleBtn.node.active = visible;
  }

  /** The server then has the match fail, and that leads back. */
  cancleMatch(): void {
    // The lobby has nothing to tell of a fight that never was.
    NewFightEndAfterGuide.fightResultWin = LastResult.None;
    FailNotDownScore.changeCup = 0;
    Object.assign(Role.Instance, { AddCup: 0, AddShanDian: 0 });
    Net.request(Ptl.CancelMatchFightReq);
  }

  private onCancelled({ result }: proto.Msg_CancelMatchFightRsp): void {
    if (result !== proto.Msg_CancelMatchFightRsp.ErrorCode.Succeed) return;
    if (this.type === FightType.Challenge) ChallengeMain.cancleFight = true;
    this.node_card_group.active = false;
    this.lbl_gameHelpTips.node.active = false;
    this.stopWaiting();
  }
}

function show(slot: PlayerCard | undefined, card: Card | undefined): void {
  if (!slot || !card) return;
  slot.initData(card.staticId, card.level, true);
  slot.setCanTouch(false);
}

forEachAccount(() => Object.assign(LoadingPrefab, { ConstDeckData: [] }));
