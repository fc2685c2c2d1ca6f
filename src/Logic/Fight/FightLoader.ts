/*
 * Takes the player from a tap, an invitation or a lost connection into a running fight, or back to
 * the lobby when a step fails. A public start clears the old session if needed, obtains the
 * server's answer through `FightMsgManager` and passes it to `LoadFightScene`. From there control
 * runs through `openOverlay`, the `enter` step given to the overlay, `enterFight` and `ready`,
 * which reports the client to the server and announces the fight by a local message. Watching
 * takes the same path without a match. As almost every step waits, each start carries an
 * `isWanted` check that turns false once a newer one begins.
 */
import { after, type Node, runningScene, whenDrawn } from "@/engine";
import { isLesson } from "@/Logic/AiGuide/lessons.rules";
import { ofDevice } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { LoginData } from "@/Logic/Login/LoginData";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import {
  checkPveBeReported,
  LoadScene,
  ShowTipsOfCustomString,
  sceneOnItsWay,
} from "@/Logic/Utils/GameUtils";
import { ResManager } from "@/Logic/Utils/ResManager";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightMsgManager } from "./FightMsgManager";
import { FightPvPRookie } from "./FightPvPRookie";
import * as resources from "./fightResources";

const { FightType, BattleLiveFightType } = proto;
type FightType = proto.FightType;

/** An answer that leads into a fight. */
type Opening = proto.Msg_StartMatchFightRsp | proto.Msg_ReconnetFightRsp;

const PVE = "FightPvEScene";
const RAID = "FightPvEScene_PveBoss";
/**
 * Normal chapter passes are played in this scene, too.
 */
const WORLD_BOSS = "FightPvEScene_WorldBoss";

/** Of fights to which players invite each other; all others open "FightScene". */
const invitedScenes: Partial<Record<FightType, string>> = {
  [FightType.AlliancePvE]: PVE,
  [FightType.FriendPve]: PVE,
  [FightType.WorldChannelPvE]: PVE,
  [FightType.FriendRaidPveBoss]: RAID,
  [FightType.WorldChannelRaidPveBoss]: RAID,
  [FightType.AllianceChannelRaidPveBoss]: RAID,
};

/**
 * Adds the fights that are not begun by invitation. A chapter boss is missing on purpose of the
 * default: it falls through to "FightScene", the scene that `MatchChapterPass` opens for it.
 */
const reconnectScenes: Partial<Record<FightType, string>> = {
  ...invitedScenes,
  [FightType.PvE]: PVE,
  [FightType.SinglePve]: WORLD_BOSS,
  [FightType.ChapterPassNormal]: WORLD_BOSS,
};

const sceneOf = (scenes: Partial<Record<FightType, string>>, type: FightType): string =>
  scenes[type] ?? "FightScene";

/** The fights that follow a script. */
const isScripted = (type: FightType): boolean => type === FightType.RookiePvP || isLesson(type);

/**
 * Does nothing when the lobby is already running, so a late failure doesn't load it a second time.
 */
function backToLobby(): void {
  if (runningScene()?.name === "MainScene") return;
  ResManager.releaseAllScene();
  LoadScene("MainScene");
}

/** A fight that somebody has called the player to begins as soon as the server knows. */
const isComing = (): boolean =>
  Net.isAwaited(Ptl.OperatorFriendFightInvitationRsp) || Net.isAwaited(Ptl.AllianceFightAcceptRsp);

/** Empties the place for the next fight; false for a second tap, while one is under way already. */
function makeRoom(): boolean {
  // The check must come before `Clear`, which removes the session's listeners: the fight under way
  // would otherwise never get its answer.
  if (sceneOnItsWay() || isComing()) return false;
  FightMsgManager.Clear();
  return true;
}

/** The same for fights that nobody begins shortly before one of a tournament. */
const makeRoomForMatch = (): boolean => !peakMatchManager.isInPeakMatch() && makeRoom();

/** Whether a way into a fight is still the latest. */
type IsWanted = () => boolean;

/**
 * Leads into every fight. While the server looks for an opponent, the loading screen shows and
 * what all fights need is loaded; then what these two fighters need; then the fight opens.
 */
export class FightLoader {
  private static readonly current = ofDevice(() => new FightLoader());

  static get Instance(): FightLoader {
    return FightLoader.current();
  }

  /**
   * Number of the latest start; it only grows, and older starts recognise by it that they are out
   * of date.
   */
  private starts = 0;

  readonly getResMap = resources.getResMap;
  readonly addToResMap = resources.addToResMap;
  readonly addEffectToResMap = resources.addEffectToResMap;
  readonly addSkillToResMap = resources.addSkillToResMap;
  readonly addBuffToResMap = resources.addBuffToResMap;
  readonly addTowerResMap = resources.addTowerResMap;
  readonly addLordSkillToResMap = resources.addLordSkillToResMap;
  readonly addPetSkillToResMap = resources.addPetSkillToResMap;
  readonly addBattleMapToResMap = resources.addBattleMapToResMap;
  readonly addFightBaseData = resources.addFightBaseData;
  readonly addRookiePvpDeck = resources.addRookiePvpDeck;
  readonly loadByResMap = resources.loadByResMap;
  readonly loadFightBaseData = resources.loadFightBaseData;
  readonly isPvp = resources.isPvp;

  // --- The ways into a fight ---

  MatchPvP(): void {
    if (makeRoomForMatch()) this.match("FightScene", FightType.PvP);
  }

  MatchPVPDST(): void {
    if (!makeRoomForMatch()) return;
    // `makeRoom` has just dropped the old session, so `Instance` creates a new one here. The type
    // set now holds until the answer arrives, whose own type then replaces it.
    FightMsgManager.Instance.fightType = FightType.MultiplePvp;
    this.match("FightScene", FightType.MultiplePvp);
  }

  MatchPvE(): void {
    if (makeRoomForMatch() && !checkPveBeReported()) this.match(PVE, FightType.PvE);
  }

  MatchChallenge(): void {
    if (makeRoomForMatch()) this.match("FightScene", FightType.Challenge);
  }

  MatchTraining(): void {
    if (makeRoomForMatch()) this.match("FightScene", FightType.Training, false);
  }

  MatchWorldBoss(): void {
    if (makeRoomForMatch()) this.match(WORLD_BOSS, FightType.SinglePve, false);
  }

  MatchRaidPveBoss(): void {
    if (makeRoomForMatch()) this.match(RAID, FightType.FriendRaidPveBoss, false);
  }

  /**
   * The table row decides both the scene and the type: a normal pass opens the world boss scene, a
   * boss pass "FightScene". An id without a row, or of another kind, sends no request.
   */
  MatchChapterPass(chapterPassId: number): void {
    if (!makeRoomForMatch()) return;
    const session = FightMsgManager.Instance;
    session.ChapterPassId = chapterPassId;
    const pass = tab.Data.ChapterPassTableByChapterPassID.getValue(chapterPassId);
    const { ChapterPassType_NormalPassType, ChapterPassType_BossPassType } = tab.ChapterPassType;
    if (pass?.ChapterPassBelongType === ChapterPassType_NormalPassType) {
      session.fightType = FightType.ChapterPassNormal;
      this.match(WORLD_BOSS, session.fightType, false, chapterPassId);
    } else if (pass?.ChapterPassBelongType === ChapterPassType_BossPassType) {
      session.fightType = FightType.ChapterPassBoss;
      this.match("FightScene", session.fightType, false, chapterPassId);
    }
  }

  MatchPeakMatch(pkId: string): void {
    // Calls `makeRoom` directly, since `makeRoomForMatch` refuses whenever `peakMatchManager`
    // reports a peak match and could shut out this very fight.
    if (!makeRoom()) return;
    const type = FightType.PeakMatch;
    const request = FightMsgManager.Instance.matchFight_PeakMatch(type, pkId);
    this.LoadFightScene("FightScene", request, type, false);
  }

  MatchArenaContest(roleId: string, robotId: number, rank: number): void {
    if (!makeRoom()) return;
    const type = FightType.ArenaContest;
    const session = FightMsgManager.Instance;
    const request = session.matchFight_Arenacontest(type, roleId, robotId, rank);
    this.LoadFightScene("FightScene", request, type, false);
  }

  MatchChatFight(type: FightType): void {
    this.WaitingMatchChatFight(type);
  }

  /** The other player has been asked already, or has asked: the server forms the fight. */
  WaitingMatchChatFight(type: FightType, showCancel = true): void {
    if (!makeRoomForMatch() || checkPveBeReported()) return;
    // Sends nothing and only listens, so it has to run before the server's `StartMatchFightRsp`
    // comes in.
    const request = FightMsgManager.Instance.waitingMatchFight();
    this.LoadFightScene(sceneOf(invitedScenes, type), request, type, showCancel);
  }

  /** Its partners have met in a room: the match is there already. */
  EnterRoomFight(type: FightType, match: proto.Msg_StartMatchFightRsp): void {
    // The session isn't cleared here, so whatever it already holds of this match stays.
    this.LoadFightScene(sceneOf(invitedScenes, type), match, type, false);
  }

  /** The first fight of a new player, which follows a script. */
  StartPvPGuide(): void {
    this.StartPvPAIGuide(FightType.RookiePvP);
  }

  StartPvPAIGuide(type: FightType): void {
    if (makeRoom()) this.match("FightScene", type, false);
  }

  private match(scene: string, type: FightType, showCancel = true, passId = 0): void {
    const request = FightMsgManager.Instance.matchFight(type, passId);
    this.LoadFightScene(scene, request, type, showCancel);
  }

  /** Goes back into a fight that the server still holds; false when there is none. */
  async ReconnectPvP(): Promise<boolean> {
    // Stops an older start before the wait for the server, so that it can't open its scene in the
    // meantime. There is no `makeRoom` check: reconnecting takes precedence over a start already
    // under way.
    this.beginAnew();
    FightMsgManager.Clear();
    const answer = await FightMsgManager.Instance.reconnectFight();
    // Without a fight to return to, no scene changes; the caller decides what comes next.
    if (answer.result !== proto.CommonErrorCode.Succeed) return false;
    const { type } = answer;
    const { RookiePvP, Training, ArenaContest } = FightType;
    const showCancel = ![RookiePvP, Training, ArenaContest].includes(type);
    const scene = sceneOf(reconnectScenes, type);
    this.LoadFightScene(scene, answer, type, showCancel);
    return true;
  }

  /** Watches the fight of others. */
  StartWatchLive(type: proto.BattleLiveFightType, room: proto.LiveRoomInfo): void {
    if (!makeRoomForMatch()) return;
    const session = FightMsgManager.Instance;
    session.battleLiveFightType = type;
    session.liveRoomId = room.roomId;
    session.liveInstanceId = room.fightInstanceId;
    // The first player takes the place of the own side, matching `loadWatched`, which treats index
    // 0 the same way.
    session.myFightData = room.players[0] ?? null;
    session.otherFightData = room.players[1] ?? null;
    // Dropping the earlier listener keeps a second visit from handling the push twice. The loader
    // is the target, so clearing the session, which unlistens only the session itself, leaves this
    // one in place; the handler looks up the current session when the push arrives.
    Net.unlistenProtocol(Ptl.LiveFinishPush);
    Net.listen(Ptl.LiveFinishPush, (push) => FightMsgManager.Instance.onLiveFightEnd(push), this);
    const scenes = {
      [BattleLiveFightType.FigthLivePVP]: "FightScene",
      [BattleLiveFightType.FigthLivePVE]: PVE,
      [BattleLiveFightType.FigthLivePVERaidPveBoss]: RAID,
    };
    this.LoadFightSceneWithoutMatch(scenes[type], type, room);
  }

  // --- The way itself ---

  /** Whatever start was under way goes no further. */
  private beginAnew(): IsWanted {
    // If this start is number 4, its check holds until another raises `starts` to 5, and is false
    // from then on.
    const start = ++this.starts;
    return () => start === this.starts;
  }

  /** `match`: the answer, or what waits for it. */
  LoadFightScene(
    scene: string,
    match: Opening | Promise<Opening>,
    type: FightType,
    showCancel = true,
  ): void {
    this.openOverlay((overlay, isWanted) => {
      overlay.showCancleBtn(showCancel);
      // The second argument is true only while the answer is still to come; a reconnect or a room
      // hands it in ready-made.
      overlay.setCurFightType(type, match instanceof Promise);
      const enter = async () => {
        const opening = await match;
        // Checked before the result, because the failure of an outdated match must not throw the
        // player out of a newer start.
        if (!isWanted()) return;
        if (opening.result !== proto.CommonErrorCode.Succeed) {
          backToLobby();
          return;
        }
        // With the opponent found there is nothing left to cancel, even though loading goes on.
        overlay.showCancleBtn(false);
        await this.loadFighters(opening);
        const begin = (fight: Node) => this.ready(fight, opening, isWanted);
        this.enterFight(overlay, scene, isWanted, begin);
      };
      // `enter` is handed over, not called: the overlay runs it as a part of its own loading.
      overlay.loadRes(scene, () => this.loadFightBaseData(), enter, showCancel);
    });
  }

  LoadFightSceneWithoutMatch(
    scene: string,
    type: proto.BattleLiveFightType,
    room: proto.LiveRoomInfo,
  ): void {
    this.openOverlay((overlay, isWanted) => {
      overlay.showCancleBtn(false);
      // The overlay is told PvP for every watched fight; the real kind matters for the scene and
      // for the battle maps in `loadWatched`.
      overlay.setCurFightType(FightType.PvP);
      const enter = async () => {
        await this.loadWatched(type, room.players);
        const begin = () => this.readyToWatch(room.roomId, isWanted);
        this.enterFight(overlay, scene, isWanted, begin);
      };
      overlay.loadRes(scene, () => this.loadFightBaseData(), enter, true);
    });
  }

  private async openOverlay(
    use: (overlay: LoadingPrefab, isWanted: IsWanted) => void,
  ): Promise<void> {
    // Taken before the wait, so that of several starts waiting for the same scene only the last
    // goes on.
    const isWanted = this.beginAnew();
    // The scene of an older start may still come.
    while (sceneOnItsWay()) {
      await sceneOnItsWay();
      // The player may have left the game meanwhile.
      if (!Net.isConnected) return;
    }
    // Needed besides the loop, which ends for every waiting start, the outdated ones included.
    if (!isWanted()) return;
    LoadScene("LoadingScene", (_error, scene) => {
      const overlay = scene?.getBelow(LoadingPrefab);
      if (overlay && isWanted()) use(overlay, isWanted);
    });
  }

  /**
   * Both fighters add to one map, which is then loaded in a single pass. The counts returned are
   * summed: if one fighter's calls add up to 5 and the other's to 4, `loadByResMap` gets 9.
   */
  private async loadFighters({ type, myData, otherData }: Opening): Promise<void> {
    const map = this.getResMap();
    let count = 0;
    for (const fighter of [myData, otherData]) {
      // An answer may lack a side; what the other needs is still loaded.
      if (!fighter) continue;
      count += this.addTowerResMap(fighter.deckData, map);
      count += this.addLordSkillToResMap(fighter.lordData, map);
      count += this.addPetSkillToResMap(type, fighter.pet, map);
      // Only PvP brings each player's own battle map, and the comparison with `myData` tells whose
      // it is. Every other type stops here after towers, lord and pet skills.
      if (type !== FightType.PvP) continue;
      count += this.addBattleMapToResMap(fighter.usedBattleMapID, fighter === myData, map);
    }
    await this.loadByResMap(map, count);
  }

  private async loadWatched(
    type: proto.BattleLiveFightType,
    players: readonly proto.FightData[],
  ): Promise<void> {
    const map = this.getResMap();
    let count = 0;
    // Goes through every player of the room, not just the two kept in the session, and collects no
    // pet skills.
    for (const [i, { deckData, lordData, usedBattleMapID }] of players.entries()) {
      count += this.addTowerResMap(deckData, map) + this.addLordSkillToResMap(lordData, map);
      if (type !== BattleLiveFightType.FigthLivePVP) continue;
      count += this.addBattleMapToResMap(usedBattleMapID, i === 0, map);
    }
    await this.loadByResMap(map, count);
  }

  /** The loading screen stays on top until the fight is ready. */
  private enterFight(
    overlay: LoadingPrefab,
    scene: string,
    isWanted: IsWanted,
    then: (fight: Node) => void,
  ): void {
    // Loading the fighters took time: the overlay may have been destroyed or a newer start begun,
    // and neither may open this scene.
    if (!overlay.valid || !isWanted()) return;
    overlay.showCancleBtn(false);
    overlay.enterScene(scene, (_error, fight) => {
      // Asked again, because the scene change is another wait. An outdated start mustn't even lead
      // back to the lobby, as that would replace the newer scene.
      if (!isWanted()) return;
      if (fight) then(fight);
      else backToLobby();
    });
  }

  private async ready(fight: Node, opening: Opening, isWanted: IsWanted): Promise<void> {
    // Goes by the type in the server's answer, not by the one requested, and happens before the
    // wait, so the script is already on while the first frames are drawn.
    if (isScripted(opening.type)) {
      const script = fight.getBelow(FightPvPRookie);
      if (script) script.enabled = true;
    }
    // The fight sets itself up in its first frame, and is drawn in the next ones.
    await whenDrawn();
    if (!isWanted()) return;
    // Also registers the listeners for the fight's events before it sends the request, so none
    // that follow the answer are missed.
    const answer = await FightMsgManager.Instance.readyFight(opening.fightInstanceId);
    if (!isWanted()) return;
    if (answer.result === proto.CommonErrorCode.Succeed) {
      this.reportNewRole();
      // Sent last, when the session already holds mana, cost and player tag from the answer.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightReady);
      return;
    }
    console.warn("readyFight faild!!");
    // The dialog that comes up now leads into the first fight again.
    if (opening.type === FightType.RookiePvP) Net.Disconnect();
    else backToLobby();
  }

  /**
   * Follows `ready` with its checks after each wait, but asks for the room instead of a fight, and
   * has neither a script to start nor a new role to report.
   */
  private async readyToWatch(roomId: number, isWanted: IsWanted): Promise<void> {
    await whenDrawn();
    if (!isWanted()) return;
    const answer = await FightMsgManager.Instance.readyLiveRoomFight(roomId);
    if (!isWanted()) return;
    if (answer.result === proto.Msg_LiveRoomReadyRsp.ErrorCode.Succeed) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_FightReady);
      return;
    }
    // The client leaves the room on the server as well, since the refusal alone only ends the way
    // on this side.
    Net.request(Ptl.ExitLiveRoomReq, { roomId });
    ResManager.releaseAllScene();
    LoadScene("MainScene");
    // The delay lets the lobby open first, so the tip appears there and not over the scene being
    // left.
    after(2, () => ShowTipsOfCustomString("战斗已结束"));
  }

  /** A role that was made today counts once its first fight begins. */
  private reportNewRole(): void {
    const login = LoginData.Instance;
    if (!login.isCreatRole) return;
    // Cleared before reporting, so later fights in the same login don't report the role again.
    login.isCreatRole = false;
    const { id, name, level, createRoleUTC } = Role.Instance.RoleData;
    // Both reports take the same six values in the same order; `as const` makes them a tuple that
    // can be spread into the parameters.
    const report = [id, name, level, login.loginGroup, login.loginName, createRoleUTC] as const;
    SdkManager.Instance.reportCreateRole(...report);
    this.reportedFirstCreateRole();
    SdkManager.Instance.reportEnterGame(...report);
  }

  reportedFirstCreateRole(): void {
    Net.request(Ptl.ReportedFirstCreateRoleReq);
  }
}
