/*
 * Carries a fight from the first lost heart to the way back to the main scene. The status moves
 * from Running through ShowingEndEffect and WaitingEnd to End, and most steps check it first. Two
 * things must meet before the result shows: the board's own end effect and the server's message,
 * in either order. A message that comes early waits in fightEndData until awaitEnd hands it back
 * to fightEnd; a surrender doesn't wait. After that the result is reported and a popup opens,
 * whose callback leaves the scene.
 */
import { call, easeIn, MAX_Z_ORDER, runAction, sequence, stopActions } from "@/engine";
import { arenaContestManager } from "@/Logic/Arena/arenaContestManager";
import { Role } from "@/Logic/Common/account/Role";
import { GuideController } from "@/Logic/Guide/GuideController";
import {
  getServerUtcTime,
  openPopup,
  ShowTipsOfCustomString,
  setLocalData,
  showMainScene,
} from "@/Logic/Utils/GameUtils";
import type { ComponentOf } from "@/Logic/Utils/GameUtils/popups";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Sound } from "@/Logic/Utils/Sound";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ShakeByY } from "../CustomActions";
import { FightLoader } from "../FightLoader";
import { FightMsgManager } from "../FightMsgManager";
import type { FightScene } from "../FightScene";
import { FightStatus } from "../fightTypes";

/** Seconds of fighting that make a video worth showing. */
export const WORTH_SHOWING = 15;

/** Above everything else on the board. */
const ON_TOP = MAX_Z_ORDER - 999;

/**
 * The paths that askToSurrender accepts. The spectator's question isn't among them, since
 * backLookLive opens it and keeps it in a field of its own.
 */
type Question = "prefab/Surrender" | "prefab/SurrenderTeacher" | "prefab/SurrenderPve";

/** Hearts, giving up, and the way out of a fight. How it ends, the server decides. */
export const ending = {
  hurtPlayer(this: FightScene, playerTag: number, loss: number): void {
    // Once the end effect has begun, further losses change nothing, so the end can't be started
    // twice from here.
    if (this.status !== FightStatus.Running) return;
    Sound.Instance.PlayNonoverlap("Hurt");
    // Hearts stop at zero: with 1 left, a loss of 2 gives 0, not -1. A tag without an entry counts
    // as having none.
    const left = Math.max(0, (this.playerHp[playerTag] ?? 0) - loss);
    // Who fights together shares the hearts.
    const tags = FightMsgManager.Instance.isPve() ? [0, 1] : [playerTag];
    // In PvE both tags get the number worked out from the player who was hit, so the two entries
    // stay equal.
    for (const tag of tags) this.setPlayerHp(tag, left);
    this.playHurt(playerTag, left === 0);
    if (left === 0) this.loseLastHeart(playerTag);
    else this.shake(0.3);
  },

  // Kept apart from hurtPlayer as the one step that turns an empty row of hearts into the end of
  // the fight.
  loseLastHeart(this: FightScene, _playerTag: number): void {
    this.showEndEffect();
  },

  playHurt(this: FightScene, playerTag: number, isLast: boolean): void {
    const flash = this.isOwnTag(playerTag) ? this.hurtBottom : this.hurtTop;
    if (!flash) return;
    flash.node.active = true;
    // At a speed of 0.2 the flash for the last heart takes five times as long as an ordinary one.
    flash.speed = isLast ? 0.2 : 1;
    flash.whenFinished = () => {
      flash.node.active = false;
    };
    flash.play();
  },

  shake(this: FightScene, seconds: number): void {
    // Stops a shake that is still running, so that two of them never move the node at once.
    stopActions(this.shakeNode);
    runAction(this.shakeNode, ShakeByY(seconds, 2, 20));
  },

  // Shows as many heart images as there are hearts left: with 2 hearts, images 0 and 1 are active
  // and the rest are hidden. The message carries the hearts of all players, not just of this one.
  setPlayerHp(this: FightScene, playerTag: number, hearts: number): void {
    this.playerHp[playerTag] = hearts;
    const images = this.isOwnTag(playerTag) ? this.bottomHearts : this.topHearts;
    for (const [i, heart] of images.entries()) heart.active = i < hearts;
    Net.pushLoaclMessage(LOCAL_MESSAGE.localMsg_PetEvent_Update_PlayerHp, this.playerHp);
  },

  showEndEffect(this: FightScene): void {
    // Set before anything else, because hurtPlayer goes by it. A later hit would otherwise call
    // shake, which stops the actions of shakeNode and with them the pending call of awaitEnd.
    this.status = FightStatus.ShowingEndEffect;
    for (const enemy of this.livingEnemies()) enemy.pauseWalk();
    stopActions(this.shakeNode);
    // Runs as the last step of the sequence on shakeNode, so awaitEnd comes only when the shaking
    // is over.
    const end = call(() => this.awaitEnd());
    runAction(this.shakeNode, sequence(easeIn(3, ShakeByY(1.5, 2, 20)), end));
  },

  /** The board has shown how it ended; the server may have said so already. */
  awaitEnd(this: FightScene): void {
    // A surrender may have ended the fight while the effect was playing; the status is End by then
    // and must stay so.
    if (this.status !== FightStatus.ShowingEndEffect) return;
    this.status = FightStatus.WaitingEnd;
    // On its first arrival the message was only stored. Now that the status is WaitingEnd, the
    // same call goes through to the result.
    if (this.fightEndData) this.fightEnd(this.fightEndData);
  },

  /** The server's word on the end; the board comes to its own end first. */
  fightEnd(this: FightScene, end: proto.Msg_FightEnd): void {
    // A second message after the end is dropped, so the result is reported and shown once.
    if (this.status === FightStatus.End) return;
    this.closeQuestions();
    // Stored before the status is checked, since awaitEnd needs it later and the surrender
    // questions look at it to see whether the fight is over.
    this.fightEndData = end;
    if (end.isSurrender) for (const enemy of this.livingEnemies()) enemy.pauseWalk();
    else if (this.status !== FightStatus.WaitingEnd) return;
    // Must be set before showFightEnd, which waits for popups; a message that comes in the
    // meantime then stops at the first check.
    this.status = FightStatus.End;
    this.stopAiming();
    this.stopWaitingForBoard();
    this.showFightEnd(end);
  },

  /** Whether the player wants to leave: the fight is over. */
  closeQuestions(this: FightScene): void {
    // Reaches only questions that are open already. One that is still loading isn't in these
    // fields yet and hides itself when it arrives.
    for (const question of [this.scr_surrender, this.scr_surrender_watch]) question?.hide();
    this.scr_surrender = null;
    this.scr_surrender_watch = null;
  },

  /** A watched fight is over. */
  liveFightEnd(this: FightScene, push: proto.Msg_LiveFinishPush): void {
    const session = FightMsgManager.Instance;
    // The order of the records matters: the first fighter takes the player's place and the second
    // the opponent's, so isWin below is told from the first one's side.
    const [watched, other] = push.FightDatas;
    session.myFightData = watched ?? null;
    session.otherFightData = other ?? null;
    // A fighter without a record gets an empty one, so later code can read the damage of both
    // sides without checking for null.
    const damageOf = (fighter?: proto.FightData) =>
      push.DamageRecord.get(fighter?.roleId ?? "") ?? new proto.PlayerFightDamageRecord();
    // No end effect has to play out here; with this status fightEnd goes straight on to the
    // result.
    this.status = FightStatus.WaitingEnd;
    this.fightEnd(
      new proto.Msg_FightEnd({
        fightType: session.fightType ?? proto.FightType.PvP,
        isWin: watched?.roleId === push.WinnerRoleID,
        myDamage: damageOf(watched),
        otherDamage: damageOf(other),
        waveNum: push.WaveNum,
      }),
    );
  },

  async showFightEnd(this: FightScene, end: proto.Msg_FightEnd): Promise<void> {
    FightMsgManager.Instance.ClearEvent();
    // The end of somebody else's fight knows nothing of the player's score.
    if (!this.isLookModel()) Role.Instance.RoleCup = end.roleCup;
    this.stopRecording();
    // Comes before reportFight, so a fight that doesn't count reports no score and sends no
    // FightEnd message.
    if (this.leaveLostFight(end)) return;
    this.reportFight(end);
    const leave = () => this.onExit(end.isWin);
    if (end.fightType === proto.FightType.ChapterPassBoss) await this.showChapterEnd(end);
    else if (Role.Instance.IsUseNewFightEndLayer()) {
      const result = await openPopup("prefab/NewFightEndAfterGuide");
      // Exactly 15 seconds isn't enough; the fight must have lasted longer than WORTH_SHOWING.
      result?.setShowState(this.recoredFightingTime > WORTH_SHOWING);
      // Only the winner of the last peak match goes on to the champion's view; all others leave
      // the scene from the result.
      const isChampion = end.isLastPeakmatch && end.isWin;
      result?.setFightEndData(end, isChampion ? () => this.showChampion(end) : leave);
    } else {
      const result = await openPopup("prefab/NewFightEnd");
      result?.setFightEndData(end, leave);
    }
  },

  /** The way to the lobby leads on from there. */
  async showChampion(this: FightScene, { peakMatchTerm }: proto.Msg_FightEnd): Promise<void> {
    const champion = await openPopup("prefab/PeakMatchChampionViewNode");
    champion?.setView(peakMatchTerm, "battleScene");
  },

  async showChapterEnd(this: FightScene, end: proto.Msg_FightEnd): Promise<void> {
    const leave = () => this.onExit(end.isWin);
    if (end.isWin) {
      const result = await openPopup("prefab/ChapterFightEndWin");
      result?.setFightEndData(end, leave);
      // Whole seconds, rounded down: a duration of 95700 is shown as 95.
      result?.setFightInfo(Math.floor(FightMsgManager.Instance.duration / 1000));
    } else {
      const result = await openPopup("prefab/ChapterFightEndFail");
      result?.setFightEndData(end, leave);
    }
  },

  /** The server knows nothing of it any more, not even which cards took part. */
  leaveLostFight(this: FightScene, { myDamage, otherDamage }: proto.Msg_FightEnd): boolean {
    // A record on either side is enough. Only when both are empty does the fight count as unknown.
    const isKnown = myDamage.damageRecord.size + otherDamage.damageRecord.size > 0;
    // A battle of many that isn't lost ends with its ranking.
    if ((isKnown && !this.isMultiplePvp()) || this.isLookModel()) return false;
    GuideController.CancelGuide();
    showMainScene(() => ShowTipsOfCustomString("对战中断，不计胜负"));
    // Tells showFightEnd that the main scene has been called for and no result may be opened on
    // top of it.
    return true;
  },

  reportFight(this: FightScene, { isWin, isSurrender }: proto.Msg_FightEnd): void {
    const { rankData, name } = Role.Instance.RoleData;
    const time = getServerUtcTime();
    SdkManager.Instance.ReportedScore2WeChat(rankData.score, time, name, "pvpRanking");
    this.saveReportPvpData();
    Net.pushLoaclMessage(LOCAL_MESSAGE.FightEnd, isWin);
    if (isWin && isSurrender && !this.isPvPRookie()) this.showFightTips("FightWinBySurrender");
  },

  /** The lobby needn't report the score again. */
  saveReportPvpData(this: FightScene): void {
    // The role's ID is part of the key, so accounts that share a device keep separate marks.
    setLocalData(`${Role.Instance.ID}_pvp_rank`, "true");
  },

  onExit(this: FightScene, _isWin?: boolean): void {
    const { fightType } = FightMsgManager.Instance;
    // Written on every exit, so a value left by an earlier arena contest doesn't outlast the next
    // fight of another type. It is set before the main scene is shown.
    arenaContestManager.autoShowArena = fightType === proto.FightType.ArenaContest;
    showMainScene();
  },

  onAgainFight(this: FightScene): void {
    FightLoader.Instance.StartPvPGuide();
  },

  // --- Giving up ---

  async Surrender(this: FightScene): Promise<void> {
    if (this.isLookModel()) await this.backLookLive();
    else await this.askToSurrender("prefab/Surrender");
  },

  // The type parameter ties the path to the popup's component, so a caller can use what only that
  // popup has, such as setOKFunction. The result may be null, and it may be hidden already.
  async askToSurrender<P extends Question>(
    this: FightScene,
    path: P,
  ): Promise<ComponentOf<P> | null> {
    const question = await openPopup(path, { zIndex: ON_TOP });
    // While the popup was loading, closeQuestions found nothing here to hide. That is why the
    // check for an ended fight has to follow the wait.
    this.scr_surrender = question;
    // The fight may have ended meanwhile.
    if (this.fightEndData) question?.hide();
    return question;
  },

  /** Asks a spectator who wants to leave. */
  async backLookLive(this: FightScene): Promise<void> {
    this.recoredNoOperationTime = 0;
    this.scr_surrender_watch = await openPopup("prefab/SurrenderWatchLive", { zIndex: ON_TOP });
    if (this.fightEndData) this.scr_surrender_watch?.hide();
  },

  async SurrenderForAiGuide(this: FightScene): Promise<void> {
    const question = await this.askToSurrender("prefab/SurrenderTeacher");
    question?.setOKFunction(() => GuideController.CancelGuide());
  },
};
