import { now } from "@/engine";
import { forEachAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { FightPtl, type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { FightInstance } from "./FightScene";

/** The client's running time in milliseconds. */
const runningTime = (): number => Math.round(now() * 1000);

/** The answers that tell who fights whom. */
type Opening = proto.Msg_StartMatchFightRsp | proto.Msg_ReconnetFightRsp;

/**
 * What the client knows of the one fight that is being started or played: who fights, what the
 * server sent that hasn't been shown yet, and the numbers by which the client foretells its own
 * builds. Each fight has a new one, which stays for the result screens.
 */
export class FightMsgManager {
  private static instance: FightMsgManager | null = null;

  static get Instance(): FightMsgManager {
    FightMsgManager.instance ??= new FightMsgManager();
    return FightMsgManager.instance;
  }

  static Clear(): void {
    if (FightMsgManager.instance) Net.unlistenTarget(FightMsgManager.instance);
    FightMsgManager.instance = null;
  }

  fightType: proto.FightType | null = null;
  /** Set while somebody else's fight is watched. */
  battleLiveFightType: proto.BattleLiveFightType | null = null;
  myFightData: proto.FightData | null = null;
  otherFightData: proto.FightData | null = null;
  multiPvpBattleInfo: proto.MultiPvpBattleInfo | null = null;
  fightEnd: proto.Msg_FightEnd | null = null;
  /** Milliseconds that it took, with what the client has missed. */
  duration = 0;
  isReconnect = false;
  ChapterPassId = 0;
  liveRoomId = -1;
  liveInstanceId = -1;

  /** As the server last told it; what the player sees never exceeds it. */
  Mana = 0;
  OtherMana = 110;
  FirstBuildLv = 1;
  Cost = 0;
  LordSkillCost = 0;
  /** Milliseconds. */
  LordSkillCountdown = 0;
  LordSkillCD = 0;
  FightInstanceID = 0;
  /** When the fight began, on the clock of `getElapsed`. */
  startTimestamp = 0;

  private playerTag = 0;
  private events: proto.Msg_FightEvent[] = [];
  private randomNums: number[] = [];
  private listened = false;

  /** The player's index in all lists with an entry for each side. There are two. */
  get PlayerTag(): number {
    return this.playerTag;
  }

  set PlayerTag(tag: number) {
    this.playerTag = tag === 1 ? 1 : 0;
  }

  // --- Into the fight ---

  /** `passId`: of a chapter. */
  matchFight(type: proto.FightType, passId = 0): Promise<proto.Msg_StartMatchFightRsp> {
    Net.request(Ptl.StartMatchFightReq, { type, passId });
    return this.waitingMatchFight();
  }

  matchFight_PeakMatch(_type: proto.FightType, pkId = ""): Promise<proto.Msg_StartMatchFightRsp> {
    Net.request(Ptl.PeakMatchPkReq, { pkId });
    return this.waitingMatchFight();
  }

  matchFight_Arenacontest(
    _type: proto.FightType,
    roleID: string,
    robotID: number,
    rank: number,
  ): Promise<proto.Msg_StartMatchFightRsp> {
    Net.request(Ptl.ArenaContestCreatRoomReq, { roleID, robotID, rank });
    return this.waitingMatchFight();
  }

  /** The server forms the fight, asked or not. */
  waitingMatchFight(): Promise<proto.Msg_StartMatchFightRsp> {
    const { Succeed } = proto.Msg_StartMatchFightRsp.ErrorCode;
    const store = (answer: proto.Msg_StartMatchFightRsp) => {
      if (answer.result === Succeed) {
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HideCancelMachFightBtn);
      }
      this.multiPvpBattleInfo = answer.multiPvpBattle ?? null;
      this.open(answer);
    };
    // A room that was given up fails, too, just before the server has confirmed it.
    return this.answer(
      Ptl.StartMatchFightRsp,
      store,
      ({ result }) => result === Succeed || !Net.isAwaited(Ptl.CancelMatchFightRsp),
    );
  }

  /** Asks for the fight that the server still holds. */
  reconnectFight(): Promise<proto.Msg_ReconnetFightRsp> {
    this.isReconnect = true;
    Net.request(Ptl.ReconnetFightReq);
    return this.answer(Ptl.ReconnetFightRsp, (answer) => {
      this.ChapterPassId = answer.passId;
      this.open(answer);
    });
  }

  private open({ type, myData, otherData }: Opening): void {
    this.myFightData = myData ?? null;
    this.otherFightData = otherData ?? null;
    this.fightType = type;
    this.replaceListener(FightPtl.FightEnd, (end) => {
      this.fightEnd = end;
      this.duration = this.getElapsed();
      this.countWaves(end);
      FightInstance?.fightEnd(end);
    });
    this.replaceListener(FightPtl.PushMultiplePlayerInfo, (push) => this.takeOut(push.player));
  }

  /** They count for the day on which the server says so: the result may show on the next. */
  private countWaves({ waveNum }: proto.Msg_FightEnd): void {
    const isTooShort = waveNum < tab.Data.GetKeyValue_ConfigTable().PveFightNotHaveAward;
    if (this.isPve() && !isTooShort) Role.Instance.DailyWaveMax = waveNum - 1;
  }

  /** A battle of many has lost somebody, or has its winner. */
  private takeOut(player: proto.MultiPvpPlayer): void {
    const { battleId, players = [] } = this.multiPvpBattleInfo ?? {};
    const known = players.find(({ num }) => num === player.num);
    if (!known || player.battleId !== battleId) return;
    Object.assign(known, player);
    FightInstance?.onPlayerOut(known);
  }

  /** Who is out of it, in the order they went. */
  get playersOut(): proto.MultiPvpPlayer[] {
    const players = this.multiPvpBattleInfo?.players ?? [];
    return players.filter(({ rank }) => rank > 0).sort((a, b) => b.rank - a.rank);
  }

  /** How many others each player has put out of it, by the player's number. */
  get killsOfPlayers(): Map<number, number> {
    const kills = new Map<number, number>();
    for (const { num, rank, lastHitPlayerNum: killer } of this.playersOut) {
      if (rank > 1 && killer !== num) kills.set(killer, (kills.get(killer) ?? 0) + 1);
    }
    return kills;
  }

  /** Tells the server that the client is there; from now on it sends what happens. */
  readyFight(fightInstanceId: number): Promise<proto.Msg_FightReadyRsp> {
    this.listenMsg();
    this.FightInstanceID = fightInstanceId;
    Net.request(FightPtl.FightReadyReq, { roleId: Role.Instance.ID, fightInstanceId });
    return this.answer(FightPtl.FightReadyRsp, (answer) => {
      if (answer.result !== proto.CommonErrorCode.Succeed) return;
      this.startTimestamp = runningTime() - answer.timestamp;
      this.Mana = answer.mana;
      this.Cost = answer.cost;
      this.FirstBuildLv = answer.firstBuildLv;
      this.LordSkillCost = answer.lordSkillCost;
      this.LordSkillCountdown = answer.lordSkillCountdown;
      this.PlayerTag = answer.playerTag;
    });
  }

  readyLiveRoomFight(roomId: number): Promise<proto.Msg_LiveRoomReadyRsp> {
    this.listenMsg();
    Net.request(Ptl.LiveRoomReadyReq, { roomId });
    return this.answer(Ptl.LiveRoomReadyRsp);
  }

  /** Completes with the next answer, a refusal included. What it brings is stored before that. */
  private answer<Id extends MessageId>(
    id: Id,
    store: (answer: MessageOf<Id>) => void = () => {},
    isMeant: (answer: MessageOf<Id>) => boolean = () => true,
  ): Promise<MessageOf<Id>> {
    return new Promise((resolve) => {
      this.replaceListener(id, (answer) => {
        if (!isMeant(answer)) return;
        store(answer);
        resolve(answer);
      });
    });
  }

  /** Whoever listened for it before belongs to an earlier fight. */
  private replaceListener<Id extends MessageId>(
    id: Id,
    handle: (message: MessageOf<Id>) => void,
  ): void {
    Net.unlistenProtocol(id);
    Net.listen(id, handle, this);
  }

  private listenMsg(): void {
    if (this.listened) return;
    this.listened = true;
    const { FightEvent, FightTTL, FightRandomNum, FightSyncRandomRsp } = FightPtl;
    Net.listenProtocol(FightEvent, (body) => this.takeFrame(body), this);
    Net.listen(FightTTL, this.takeEcho, this);
    Net.listen(FightRandomNum, ({ num }) => this.randomNums.push(...num), this);
    Net.listen(
      FightSyncRandomRsp,
      ({ num }) => {
        this.randomNums = [...num];
      },
      this,
    );
  }

  /** The end of a fight that was watched. */
  onLiveFightEnd(push: proto.Msg_LiveFinishPush): void {
    FightInstance?.liveFightEnd(push);
  }

  /** Two players against the waves; fights against single bosses are another thing. */
  isPve(): boolean {
    const { PvE, AlliancePvE, FriendPve, WorldChannelPvE } = proto.FightType;
    const kinds: (proto.FightType | null)[] = [PvE, AlliancePvE, FriendPve, WorldChannelPvE];
    return (
      kinds.includes(this.fightType) ||
      this.battleLiveFightType === proto.BattleLiveFightType.FigthLivePVE
    );
  }

  /** Milliseconds since the fight began, as the server counts them. */
  getElapsed(): number {
    return runningTime() - this.startTimestamp;
  }

  /** `timestamp`: how long the fight goes on, by the server. */
  startClock(timestamp: number): void {
    this.startTimestamp = runningTime() - timestamp;
  }

  // --- What happens on the board, frame by frame ---

  private takeFrame(body: Uint8Array): void {
    try {
      this.events.push(proto.Msg_FightEvent.decode(body));
    } catch {
      console.log("Msg_FightEvent decode error!");
    }
  }

  PopEvent(): proto.Msg_FightEvent | null {
    return this.events.shift() ?? null;
  }

  PopEventByTS(time: number): proto.Msg_FightEvent | null {
    const [next] = this.events;
    return next && next.timestamp <= time ? this.PopEvent() : null;
  }

  /** 0 when there is none. */
  GetNextEventTS(): number {
    return this.events[0]?.timestamp ?? 0;
  }

  GetLastEventTS(): number {
    return this.events.at(-1)?.timestamp ?? 0;
  }

  EventCount(): number {
    return this.events.length;
  }

  ClearEvent(): void {
    this.events = [];
  }

  // --- Foretelling ---

  /** From 0 up to, not including, `count`; -1 when nothing can be foretold. */
  GetRandomNum(count: number): number {
    const next = this.randomNums.shift();
    return next === undefined ? -1 : next % count;
  }

  GetRandomPoolSize(): number {
    return this.randomNums.length;
  }

  /** The numbers left are void; the server sends others. */
  clearRandomNum(): void {
    this.randomNums = [];
    Net.request(FightPtl.FightSyncRandomReq, { fightInstanceId: this.FightInstanceID });
  }

  // --- The delay of the line, for the log ---

  TTL = 0;
  halfTTL = 0;
  private testTTLCount = 0;
  private ttlArray: number[] = [];

  /** Measures so many round trips, one after the other. */
  testTTL(count = 1): void {
    this.testTTLCount = count;
    this.ttlArray = [];
    this.sendTTL();
  }

  private sendTTL(): void {
    this.testTTLCount--;
    Net.request(FightPtl.FightTTL, { timestamp: runningTime() });
  }

  private takeEcho({ timestamp }: proto.Msg_FightTTL): void {
    this.ttlArray.push(runningTime() - timestamp);
    if (this.testTTLCount > 0) {
      this.sendTTL();
      return;
    }
    this.TTL = this.ttlArray.reduce((sum, time) => sum + time, 0) / this.ttlArray.length;
    this.halfTTL = this.TTL / 2;
    this.ttlArray = [];
    console.log("TTL:", this.TTL);
  }
}

forEachAccount(() => {
  FightMsgManager.Clear();
  return FightMsgManager.Instance;
});
