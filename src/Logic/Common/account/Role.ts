import { storage } from "@/engine";
import { GuideStep, THIRD_FIGHT_LESSON } from "@/Logic/Guide/GuideConfig.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { getClientUtcTime } from "@/Logic/Utils/clientTime";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { atStart, enterAccount } from "./account";
import { ItemAttr } from "./ItemAttr";

/** The item that pays in place of money. */
export const DaiJinJuanID = 7;

/** What the server tells of the player. Without an alliance there is an empty entry for it. */
export type RoleRecord = proto.RoleData & { allianceData: proto.RoleAllianceData };

/** Whether the player has seen a card skin. */
type SkinMark = "y" | "n";

/** On the device: whether the player has looked at the challenges. */
const challengesKey = (id: string): string => `${id}_challenges`;

/** Stands on the battle page until the player chooses a card. */
const FIRST_SHOW_CARD = 11010;

/** Features that the record's changes concern. */
interface RoleListener {
  loggedIn(): void;
  cardSkinMarked(skinId: number, isNew: boolean): void;
}

let listener: RoleListener = { loggedIn() {}, cardSkinMarked() {} };

/** The game's scripts say who listens, so that this module needs none of them. */
export function useRoleListener(other: RoleListener): void {
  listener = other;
}

/**
 * The player who is logged in. Every login makes a new one from the server's record; in between,
 * pushes and screens change the record in place.
 */
export class Role {
  private static instance: Role | null = null;

  static get Instance(): Role {
    Role.instance ??= new Role();
    return Role.instance;
  }

  static Purge(): void {
    Role.SendPayFlag = false;
    Role.instance = null;
  }

  /** At each login: the record anew, but for what only the device knows. */
  static renew(record: proto.RoleData): void {
    record.isEnterChallenge ||= storage.get(challengesKey(record.id)) !== null;
    Role.Purge();
    Role.Instance.init(record);
  }

  /** A payment was started a moment ago. */
  static SendPayFlag = false;

  /** Null before the login. */
  roleData: RoleRecord | null = null;
  readonly RoleItemAtrr = new ItemAttr();

  private newRankLevel = 0;
  private oldRankLevel = 0;
  private oldBufferEndUTC = 0;
  private clientToServerTimeOffset = 0;
  private pvpMusicID = 1;

  /** Until then the player may not fight at others' side; in seconds since the epoch. */
  beReportedEndUTC = 0;

  // What the last fight brought, until the lobby has shown it.
  AddCup = 0;
  AddShanDian = 0;
  FightType: proto.FightType | null = null;

  // The last answers to what a screen asked, for other screens to read.
  taskData: proto.Msg_TaskInfoRsp | null = null;
  shopData: proto.Msg_GetShopInfoRsp | null = null;
  giftBagData: proto.Msg_GetGiftBagRsp | null = null;
  bossBoxData: proto.Msg_BossBoxInfoRsp | null = null;
  challengeData: proto.Msg_ChallengeGetInfoRsp | null = null;
  sharedData: proto.Msg_SharedGameRsp | null = null;
  everyDaySharedData: proto.Msg_DailyShareInviteRsp | null = null;
  RaidPveBossInfo: proto.Msg_GetRaidPveBossInfoRsp | null = null;
  lastSeasonRank = 0;

  /** Right after `Purge`. */
  init(record: proto.RoleData): void {
    const allianceData = record.allianceData ?? new proto.RoleAllianceData({ PostRank: -1 });
    const role = Object.assign(record, { allianceData });
    this.roleData = role;
    enterAccount(role.id);

    if (role.showCardID === 0) role.showCardID = FIRST_SHOW_CARD;
    if (role.emotions.length === 0)
      role.emotions.push(...tab.Data.GetKeyValue_ConfigTable().DefaultEmotionID);

    this.RoleItemAtrr.init(role.items);
    this.RoleCup = role.rankData.score;
    this.oldRankLevel = this.RoleGrade;
    this.oldBufferEndUTC = role.rankData.buffEndUTC;

    // Whoever has just finished the main tutorial has finished this part, too.
    if (role.guideTrunk === GuideStep.GuideTrunkDone) this.FinishGuide(THIRD_FIGHT_LESSON);
    this.setPvpBGM(role.fightMusicId);
    for (const skinId of role.cardSkin.keys()) {
      if (this.isCardSkinRed(skinId)) listener.cardSkinMarked(skinId, true);
    }
    listener.loggedIn();
  }

  // --- The record ---

  /** Whatever runs in the game can count on it. */
  get RoleData(): RoleRecord {
    return this.roleData!;
  }

  get ID(): string {
    return this.RoleData.id;
  }

  get Name(): string {
    return this.RoleData.name;
  }

  get Gold(): number {
    return this.RoleData.gold;
  }

  get Diamond(): number {
    return this.RoleData.diamond;
  }

  get isInAlliance(): boolean {
    return this.RoleData.allianceData.allianceID !== "";
  }

  // --- Decks ---

  get DeckIndex(): number {
    return this.RoleData.deckIndex;
  }

  set DeckIndex(index: number) {
    this.RoleData.deckIndex = index;
  }

  updateDecks(decks: proto.DeckData[]): void {
    this.RoleData.decks = decks;
  }

  /** The sixth deck is bought. */
  isReleaseSix(): boolean {
    return this.RoleData.decks.length > 5;
  }

  getCurrentDeck(index = this.DeckIndex): proto.ItemData[] {
    const cards = this.RoleData.decks[index]?.deckItems ?? [];
    return cards.flatMap((uuid) => this.RoleItemAtrr.getItemByUUID(uuid) ?? []);
  }

  /** The lord's `CardTable` id, or 0. */
  getCurrentLord(index = this.DeckIndex): number {
    const lord = this.RoleData.decks[index]?.lord;
    return lord ? (this.RoleItemAtrr.getItemByUUID(lord)?.staticId ?? 0) : 0;
  }

  // --- The season ladder ---

  get RoleCup(): number {
    return this.RoleData.rankData.score;
  }

  set RoleCup(score: number) {
    const { rankData } = this.RoleData;
    rankData.score = score;
    const level = this.getRoleRankLvByScore(score);
    if (level !== this.newRankLevel) {
      this.newRankLevel = level;
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_RoleGradeChanged);
    }
    if (score > rankData.historyMaxScore) {
      rankData.historyMaxScore = score;
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HistoryMaxlvChange);
    }
  }

  get RoleGrade(): number {
    return this.newRankLevel;
  }

  get RoleHistoryMaxRankLv(): number {
    return this.getRoleRankLvByScore(this.RoleData.rankData.historyMaxScore);
  }

  /** 0 below the first step. */
  getRoleRankLvByScore(score: number): number {
    return gradeOfScore(score);
  }

  getRoleRankLv(): number {
    return this.getRoleRankLvByScore(this.RoleCup);
  }

  /** The grade that the player last saw themselves reach. */
  getOldRankLevel(): number {
    return this.oldRankLevel;
  }

  setOldRankLevel(level: number): void {
    this.oldRankLevel = level;
  }

  /** The end of the faster boxes that the player was last told of. */
  getOldBufferEndUTC(): number {
    return this.oldBufferEndUTC;
  }

  setOldBufferEndUTC(time: number): void {
    this.oldBufferEndUTC = time;
  }

  /** How many seconds the score still counts double; negative once that is over. */
  getDoubleTime(): number {
    return this.RoleData.rankData.doubleScoreBuffEndTime - this.getServerTime();
  }

  // --- Fights ---

  get DailyWaveMax(): number {
    return this.RoleData.pveDailyMaxWave;
  }

  /** Only a better one counts. */
  set DailyWaveMax(wave: number) {
    this.RoleData.pveDailyMaxWave = Math.max(this.DailyWaveMax, wave);
  }

  resetDailyWaveMax(): void {
    this.RoleData.pveDailyMaxWave = 0;
  }

  setPvpBGM(musicId: number): void {
    this.pvpMusicID = Math.max(musicId, 1);
  }

  getPvpBGM(): number {
    return this.pvpMusicID;
  }

  // --- The season pass ---

  /** Every purchase is offered as the first. */
  get IsFirstPayEvilPss(): boolean {
    return true;
  }

  set firstPayEvilPass(paid: boolean) {
    this.RoleData.bFirstPayEvilPass = paid;
  }

  /** The season pass is owned. */
  get evilData(): boolean {
    return this.RoleData.isDemonPass;
  }

  set evilData(owned: boolean) {
    this.RoleData.isDemonPass = owned;
  }

  setBuyevilData(): void {
    this.evilData = true;
    this.firstPayEvilPass = true;
  }

  // --- Time ---

  /** Messages take time to arrive, so the larger of two measurements is the better one. */
  makeClientToServerTimeOffset(serverUtc: number, force: boolean): void {
    const offset = serverUtc - getClientUtcTime();
    this.clientToServerTimeOffset =
      force || this.clientToServerTimeOffset === 0
        ? offset
        : Math.max(this.clientToServerTimeOffset, offset);
  }

  /** The same as `getServerUtcTime`. */
  private getServerTime(): number {
    return getClientUtcTime() + this.clientToServerTimeOffset;
  }

  /** In seconds. `getServerUtcTime` has the time itself. */
  getClientToServerTimeOffset(): number {
    return this.clientToServerTimeOffset;
  }

  // --- The tutorial ---

  IsGuideFinished(): boolean {
    return this.RoleData.guideTrunk >= GuideStep.GuideTrunkDone;
  }

  IsOpenSeasonPage(): boolean {
    return this.RoleData.guideTrunk >= GuideStep.Fight_3;
  }

  IsUseNewFightEndLayer(): boolean {
    return this.RoleData.guideTrunk > GuideStep.Fight_2;
  }

  /** How many of the tutorial's fights are over, from 0 to 4. */
  GetGuideRewardStep(): number {
    const fights = [GuideStep.Fight_1, GuideStep.Fight_2, GuideStep.Fight_3, GuideStep.Fight_4];
    return fights.filter((step) => this.RoleData.guideTrunk >= step).length;
  }

  IsPassGuideBranch(id: number): boolean {
    return this.RoleData.guideBranch.includes(id);
  }

  /** Records a step, and tells the server unless `send` is false. */
  FinishGuide(guideId: number, send = true): void {
    const type = tab.Data.GuideTableByGuidID.getValue(guideId)?.Type;
    const isTrunk = type === tab.GuideType.GuideType_Trunk;
    const wasFinished = this.IsGuideFinished();
    if (isTrunk && this.RoleData.guideTrunk < guideId) this.RoleData.guideTrunk = guideId;
    else if (type === tab.GuideType.GuideType_Branch && !this.IsPassGuideBranch(guideId))
      this.RoleData.guideBranch.push(guideId);
    else return;
    if (send) Net.request(Ptl.GuideSetStepReq, { guideStepID: guideId, isTrunk });
    if (this.IsGuideFinished() && !wasFinished)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_GuideFinish_Trunk);
  }

  // --- Challenges ---

  /** The player looks at them. The server knows only who has fought there. */
  enterChallenges(): void {
    this.RoleData.isEnterChallenge = true;
    storage.set(challengesKey(this.ID), "true");
  }

  // --- Card skins ---

  private skinKey(skinId: number): string {
    return `${this.ID}_Card_Skin_${skinId}`;
  }

  private isUnworn(skinId: number): boolean {
    return this.RoleData.cardSkin.get(skinId) === 0;
  }

  /** `state`: 1 for a skin that is put on, 0 for one that is gained or taken off. */
  updateCardSkin(skinId: number, state: number): void {
    if (skinId === 0) return;
    // One that is or was worn is no news.
    const isNews = state === 0 && this.RoleData.cardSkin.get(skinId) !== 1;
    this.RoleData.cardSkin.set(skinId, state);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateSkinData);
    if (storage.get(this.skinKey(skinId)) === "y") return;
    storage.set(this.skinKey(skinId), isNews ? "n" : "y");
    listener.cardSkinMarked(skinId, isNews);
  }

  /** Marks a skin as seen or not; a skin that is worn has no mark. */
  setCardSkinRed(skinId: number, seen: SkinMark): void {
    if (!this.isUnworn(skinId)) return;
    storage.set(this.skinKey(skinId), seen);
    listener.cardSkinMarked(skinId, seen === "n");
  }

  /** Whether the player hasn't seen a skin yet. */
  isCardSkinRed(skinId: number): boolean {
    return this.isUnworn(skinId) && ["n", "", null].includes(storage.get(this.skinKey(skinId)));
  }

  // --- Tasks ---

  /** How many things of the daily tasks wait to be taken. */
  bTaskReddot(): number {
    if (!this.taskData) return 0;
    const { dailyGifts, dailyTasks } = this.taskData;
    const { Open, Reward } = proto.TaskState;
    return [
      ...(this.isGoalBoxFull() ? ["goal box"] : []),
      ...dailyGifts.filter(({ state }) => state === Open || state === Reward),
      ...dailyTasks.filter(({ state }) => state === Reward),
    ].length;
  }

  /** Whether the points of the daily tasks have filled their box. */
  isGoalBoxFull(): boolean {
    if (!this.taskData) return false;
    const { boxGroupId, goalBoxScore } = this.taskData;
    const goal = tab.Data.TaskBoxGroupTableByBoxGroupId.getValue(boxGroupId);
    return goal !== undefined && goalBoxScore >= goal.Score;
  }
}

atStart(Role.Purge);
