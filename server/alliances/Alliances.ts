/*
 * Keeps the alliances that players have founded and the robots' own, and carries out joining,
 * applying, leaving and changes of rank. The objects in byId are what is saved; allianceOf and
 * appliedTo are lookups derived from their members and applications, so both sides have to change
 * together. A change mostly runs in one order: objects and lookups, then touch for the store, then
 * sync for the player's record, which reads the lookups. The tick lets robots answer applications
 * and join newly founded alliances.
 */
import { randomUUID } from "node:crypto";
import { JoinType } from "@/Logic/Alliance/alliance.rules";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "../players/Player";
import { isRobot, LADDER, ladder, placeAt } from "../robots";
import type { Store } from "../Store";
import { tellEach } from "../tellEach";
import { now } from "../time";
import type { World } from "../World";
import {
  type Alliance,
  DEPUTY,
  isOfficer,
  LEADER,
  MEMBER,
  newAlliance,
  rankOf,
  roomIn,
} from "./Alliance";
import { gainByRobots } from "./growth";
import { leave as leaveSpring, stirRobots } from "./hotspring";
import { infoOf, rankingOf } from "./info";
import { greet, payBath } from "./letters";
import { AllianceLines } from "./lines";
import { tellOfLeadership, tellOfMembership } from "./news";
import { recruit, robotAlliances } from "./robotAlliances";
import { readAlliances, recordOf } from "./saved";
import { Studies } from "./study/Studies";
import { tellRequests, withdraw } from "./support";

const Joined = proto.Msg_JoinAllianceRsp.ErrorCode;
const { PushJoin, PushExpel } = proto.PushJoinOrExpelType;
const {
  CreateAllianceMsg,
  JoinAllianceMsg,
  ExitAllianceMsg,
  AllianceExpelMsg,
  AllianceSetPostRankMsg,
} = proto.GlobalMessageType;

/** Seconds that robots think about an application. */
const CONSIDERATION = 10;
/** When robots come to a new alliance, in seconds. */
const RECRUITS = [30, 70, 110];

const MINUTE = 60;
/** On the leaderboard. */
const LISTED = 100;

/** What the founder chooses. */
type Given = Pick<Alliance, "name" | "icon" | "instruction" | "joinType" | "joinMinScore">;

/** By a player. Their ids begin with when that was. */
const isFounded = ({ id }: Alliance): boolean => id.startsWith("a");

/** Who belongs where: what a player's record says follows it. */
export class Alliances {
  readonly lines: AllianceLines;
  readonly studies: Studies;
  private readonly byId = new Map<string, Alliance>();
  /**
   * From a member's id, player or robot, to that of the alliance. Nobody can be in two, as a later
   * entry replaces the earlier.
   */
  private readonly allianceOf = new Map<string, string>();
  /** Where somebody has applied: one alliance at a time. */
  private readonly appliedTo = new Map<string, string>();
  private ranked: { at: number; rows: proto.RankingOfAllianceData[] } = { at: 0, rows: [] };

  /**
   * World makes its players only after this, so nothing that runs in here may use world.players
   * yet.
   */
  constructor(
    readonly world: World,
    private readonly store: Store,
  ) {
    const saved = new Map(readAlliances(store).map((alliance) => [alliance.id, alliance]));
    // Of the robots' own, those have a record in which something has happened.
    for (const alliance of robotAlliances(ladder())) this.add(saved.get(alliance.id) ?? alliance);
    // A saved record that is neither founded by a player nor among the robots' present alliances
    // is left out. Sorting by id puts the founded ones in order of their founding, since the time
    // comes first in it.
    const founded = [...saved.values()].filter(isFounded);
    for (const alliance of founded.sort((one, other) => (one.id < other.id ? -1 : 1)))
      this.add(alliance);
    this.lines = new AllianceLines(this);
    this.studies = new Studies(this);
  }

  private add(alliance: Alliance): void {
    this.byId.set(alliance.id, alliance);
    for (const id of Object.keys(alliance.members)) this.allianceOf.set(id, alliance.id);
    for (const { id } of alliance.applications) this.appliedTo.set(id, alliance.id);
  }

  all(): Alliance[] {
    return [...this.byId.values()];
  }

  find(id: string): Alliance | null {
    return this.byId.get(id) ?? null;
  }

  /** That of a player or robot. */
  of(id: string): Alliance | null {
    return this.find(this.allianceOf.get(id) ?? "");
  }

  /** Of cups. */
  scoreOf({ members }: Alliance): number {
    const { people } = this.world;
    return Object.keys(members).reduce((sum, id) => sum + people.cupsOf(id), 0);
  }

  /** The best first, as they stood within the last minute. */
  ranking(): readonly proto.RankingOfAllianceData[] {
    // Joining or leaving doesn't reset this, so a new alliance can take up to a minute to appear.
    if (now() - this.ranked.at >= MINUTE)
      this.ranked = {
        at: now(),
        rows: this.all()
          .map((alliance) => rankingOf(this, alliance))
          .sort((one, other) => other.score - one.score)
          .slice(0, LISTED),
      };
    return this.ranked.rows;
  }

  /** Something has changed that has to outlive the server. */
  touch({ id }: Alliance): void {
    // The alliance is looked up when the text is asked for, not now. So later changes are in it
    // too, and one that has been disbanded in between gives null.
    this.store.touch(recordOf(id), () => {
      const alliance = this.find(id);
      return alliance && JSON.stringify(alliance);
    });
  }

  // --- What players are told ---

  /** Whoever is connected. */
  present({ members }: Alliance): Player[] {
    return Object.keys(members).flatMap((id) => {
      const player = this.world.players.ifHere(id);
      return player?.client ? player : [];
    });
  }

  tell<Id extends MessageId>(alliance: Alliance, id: Id, fields: Partial<MessageOf<Id>>): void {
    tellEach(this.present(alliance), id, fields);
  }

  /** Writes it into the player's record. `isTold` is never true for who has left. */
  sync(player: Player, isTold = true): void {
    // Reads the lookups, so it has to come after they have changed. Who belongs nowhere gets the
    // rank -1 and no alliance fields, and with isTold false only the record changes, without a
    // message.
    const { role } = player;
    const alliance = this.of(role.id);
    const applyingAllianceID = this.appliedTo.get(role.id);
    const allianceData = new proto.RoleAllianceData({
      PostRank: (alliance && rankOf(alliance, role.id)) ?? -1,
      ...(applyingAllianceID && { applyingAllianceID }),
      ...(alliance && {
        allianceID: alliance.id,
        allianceName: alliance.name,
        allianceIcon: alliance.icon,
        allianceScore: this.scoreOf(alliance),
      }),
    });
    role.allianceData = allianceData;
    if (isTold) player.send(Ptl.SyncRoleAllianceData, { allianceData });
  }

  /** After a change of its name or badge. */
  syncAll(alliance: Alliance): void {
    this.touch(alliance);
    for (const player of this.present(alliance)) this.sync(player);
  }

  tellOfApplications(alliance: Alliance, players = this.present(alliance)): void {
    const { applyInfo: applyList } = infoOf(this, alliance, true);
    // An empty list is sent as well: that is how officers learn that the last application is gone.
    for (const player of players) {
      if (!isOfficer(alliance, player.role.id)) continue;
      player.send(Ptl.PushAllianceApplyMessage, {
        applyList,
        haveMessage: applyList.length > 0,
      });
    }
  }

  // --- Coming ---

  found(player: Player, given: Given): Alliance {
    // Expects a founder who is in no alliance: add would point them to the new one while the old
    // one still listed them.
    const { id: leader } = player.role;
    const since = now();
    this.endApplication(leader);
    const alliance: Alliance = {
      ...newAlliance(`a${since}-${randomUUID()}`),
      ...given,
      members: { [leader]: { rank: LEADER, since } },
      recruits: RECRUITS.map((delay) => since + delay),
    };
    this.add(alliance);
    this.touch(alliance);
    this.sync(player);
    this.lines.report(alliance, leader, CreateAllianceMsg);
    return alliance;
  }

  /** Null when the player has to wait for somebody to agree. */
  ask(player: Player, alliance: Alliance): proto.Msg_JoinAllianceRsp.ErrorCode | null {
    const { id, rankData } = player.role;
    // The first check that fails decides the answer. A score equal to the minimum is enough, and a
    // full alliance takes no applications either.
    if (this.of(id)) return Joined.HaveAlliance;
    if (alliance.joinType === JoinType.Closed) return Joined.Failed;
    if (rankData.score < alliance.joinMinScore) return Joined.SeasonScoreNotEnough;
    if (roomIn(alliance) <= 0) return Joined.MemberFull;
    if (alliance.joinType === JoinType.Free) {
      this.takeIn(alliance, id);
      return Joined.Succeed;
    }
    this.apply(alliance, id);
    this.sync(player, false);
    return null;
  }

  /** Above the most, the oldest application is refused. */
  private apply(alliance: Alliance, id: string): void {
    this.endApplication(id);
    // Read only after endApplication, which puts a new array in place of the old one if the player
    // had already applied here.
    const { applications } = alliance;
    const { AllianceMaxApplyCount } = tab.Data.GetKeyValue_ConfigTable();
    // New ones are added at the end, so the first is the oldest: with a limit of 3, a fourth
    // application pushes out the first.
    if (applications.length >= AllianceMaxApplyCount) this.refuse(applications[0]!.id);
    // Not the local applications: refusing the oldest has just replaced the alliance's array, and
    // what is added to the old one would be lost.
    alliance.applications.push({ id, time: now() });
    this.appliedTo.set(id, alliance.id);
    this.touch(alliance);
    this.tellOfApplications(alliance);
  }

  /** Whoever it is gets to know all that belongs to it. */
  takeIn(alliance: Alliance, id: string): void {
    // Checks neither room nor join type; that is up to the caller. Ending the application first
    // also clears one made to another alliance.
    this.endApplication(id);
    alliance.members[id] = { rank: MEMBER, since: now() };
    this.allianceOf.set(id, alliance.id);
    this.touch(alliance);
    const player = this.world.players.find(id);
    if (player) {
      this.sync(player);
      player.send(Ptl.JoinAllianceRsp, { allianceInfo: infoOf(this, alliance, false) });
      tellRequests(alliance, player);
      tellOfMembership(player, alliance, PushJoin);
      greet(player, alliance);
    }
    // Clients keep a line for the alliance that they know of.
    this.lines.report(alliance, id, JoinAllianceMsg);
  }

  /** Only the player's record tells of it. */
  refuse(id: string): void {
    this.endApplication(id);
    const player = this.world.players.ifHere(id);
    if (player) this.sync(player);
  }

  refuseAll({ applications }: Alliance): void {
    // Each refusal gives the alliance a new, shorter array, while this loop goes on over the old
    // one and so skips nobody.
    for (const { id } of applications) this.refuse(id);
  }

  hasApplied(alliance: Alliance, id: string): boolean {
    return this.appliedTo.get(id) === alliance.id;
  }

  private endApplication(id: string): void {
    // Without an application nothing is saved or told, so callers needn't ask first.
    const alliance = this.find(this.appliedTo.get(id) ?? "");
    this.appliedTo.delete(id);
    if (!alliance) return;
    // A new array instead of a splice: refuseAll is still going through the old one when it gets
    // here.
    alliance.applications = alliance.applications.filter((one) => one.id !== id);
    this.touch(alliance);
    this.tellOfApplications(alliance);
  }

  // --- Going ---

  leave(player: Player): void {
    const { id } = player.role;
    const alliance = this.of(id);
    if (!alliance) return;
    // Has to be read before the removal, which deletes the rank along with the member.
    const wasLeader = rankOf(alliance, id) === LEADER;
    this.remove(alliance, id);
    this.lines.report(alliance, id, ExitAllianceMsg);
    // The client still needs to know which one it was.
    this.sync(player, false);
    if (wasLeader) this.replaceLeader(alliance);
  }

  /**
   * Doesn't compare ranks itself, and puts nobody in the place of an expelled leader. By mayExpel
   * only plain members can be expelled, so the leader isn't among them.
   */
  expel(alliance: Alliance, by: Player, id: string): void {
    this.lines.say(alliance, by, { msgType: AllianceExpelMsg, content: this.nameOf(id) });
    this.remove(alliance, id);
    const player = this.world.players.find(id);
    if (!player) return;
    player.send(Ptl.PushAllianceExpelMember);
    this.sync(player, false);
    tellOfMembership(player, alliance, PushExpel);
  }

  private remove(alliance: Alliance, id: string): void {
    // Study, support and hot spring are settled while the alliance still lists the member. What
    // leaveSpring returns is paid to players only, not to robots.
    this.studies.leave(alliance, id);
    withdraw(this, alliance, id);
    const exp = leaveSpring(this, alliance, id);
    if (exp > 0 && !isRobot(id)) payBath(this.world, id, exp);
    delete alliance.members[id];
    this.allianceOf.delete(id);
    this.touch(alliance);
    // Robots don't keep a founded alliance alive: when its last player goes, it is disbanded,
    // however many of them are left.
    const isEmpty = !Object.keys(alliance.members).some((member) => !isRobot(member));
    // The robots' own stay.
    if (!isEmpty || !isFounded(alliance)) return;
    // Frees the robots, so that newRecruit can pick them for another alliance.
    for (const member of Object.keys(alliance.members)) this.allianceOf.delete(member);
    // Comes before the deletion, because endApplication finds the alliance through byId.
    this.refuseAll(alliance);
    this.byId.delete(alliance.id);
  }

  // --- Ranks ---

  /** One who becomes leader takes the place of whoever was. */
  appoint(alliance: Alliance, by: Player, id: string, rank: number): void {
    // Looked up before any rank changes, or the new leader could be taken for the former one. The
    // id has to be that of a member, otherwise setting its rank throws.
    const former = Object.keys(alliance.members).find(
      (member) => rankOf(alliance, member) === LEADER,
    );
    if (rank === LEADER && former) alliance.members[former]!.rank = DEPUTY;
    alliance.members[id]!.rank = rank;
    this.touch(alliance);
    const content = JSON.stringify({ roleName: this.nameOf(id), postRank: rank });
    this.lines.say(alliance, by, { msgType: AllianceSetPostRankMsg, content });
    // Handing over leadership changes two records, that of the new leader and that of the former,
    // who is now a deputy.
    for (const changed of rank === LEADER && former ? [id, former] : [id]) {
      const player = this.world.players.ifHere(changed);
      if (player) this.sync(player);
    }
    const leader = rank === LEADER ? this.world.players.find(id) : null;
    if (leader) tellOfLeadership(leader);
    this.tellOfApplications(alliance);
  }

  /** Players come before robots, then rank counts, then cups. */
  private replaceLeader(alliance: Alliance): void {
    const { people } = this.world;
    // Each comparison counts only if the one before is a tie. A lower rank number is the higher
    // rank, so a player who is a plain member comes before a robot deputy, and of two deputies who
    // are players the one with more cups wins.
    const [next] = Object.keys(alliance.members).sort(
      (one, other) =>
        Number(isRobot(one)) - Number(isRobot(other)) ||
        alliance.members[one]!.rank - alliance.members[other]!.rank ||
        people.cupsOf(other) - people.cupsOf(one),
    );
    // Nobody may be left, or the removal may just have disbanded the alliance.
    if (!next || !this.byId.has(alliance.id)) return;
    alliance.members[next]!.rank = LEADER;
    this.touch(alliance);
    const player = this.world.players.find(next);
    if (!player) return;
    this.sync(player);
    tellOfLeadership(player);
    this.tellOfApplications(alliance);
  }

  nameOf(id: string): string {
    return this.world.boards.summaryOf(id).roleName;
  }

  // --- Time ---

  /** Runs every second. */
  tick(): void {
    this.studies.tick();
    for (const alliance of this.byId.values()) {
      if (alliance.applications.length + alliance.recruits.length > 0) this.actForRobots(alliance);
      stirRobots(this, alliance);
    }
  }

  private actForRobots(alliance: Alliance): void {
    const { applications, recruits, joinType, members } = alliance;
    // Robots decide only where no player is leader or deputy; otherwise applications wait for such
    // a player, however long.
    const isRobots = !Object.keys(members).some((id) => !isRobot(id) && isOfficer(alliance, id));
    // At most one applicant a second is dealt with, the one who has waited longest. One who
    // applied at 100 gets an answer from 110 on.
    const due = applications.find(({ time }) => now() - time >= CONSIDERATION);
    if (isRobots && due) {
      if (roomIn(alliance) > 0) this.takeIn(alliance, due.id);
      else this.refuse(due.id);
    }
    if (recruits.length === 0 || now() < recruits[0]!) return;
    // Taken off before the checks below, so a recruit that finds the alliance closed or full is
    // used up and not tried again. After a long stop, overdue ones come one per second.
    recruits.shift();
    this.touch(alliance);
    if (joinType === JoinType.Closed || roomIn(alliance) <= 0) return;
    // The members are the alliance's own object, so an applicant taken in a moment ago already
    // counts.
    const id = this.newRecruit(members);
    if (joinType === JoinType.Free) this.takeIn(alliance, id);
    else this.apply(alliance, id);
  }

  /** About as strong as those who are there: what is open to them is open to it. */
  private newRecruit(members: Alliance["members"]): string {
    // Goes by the strongest member and needs at least one, as the maximum of nothing is -Infinity.
    // A founded alliance has one, since it ends with its last player.
    const cups = Object.keys(members).map((id) => this.world.people.cupsOf(id));
    for (let number = LADDER + placeAt(Math.max(...cups)); ; number++) {
      const id = recruit(number);
      // Passes over robots that belong to an alliance or have applied to one, so the search goes
      // up number by number until one is free.
      if (!this.of(id) && !this.appliedTo.has(id)) return id;
    }
  }

  /** To an officer it also tells who wants to join. */
  infoFor(player: Player, alliance: Alliance): proto.AllianceInfo {
    // Comes first so that the answer already shows what this changes in the alliance. Asking for
    // the info is therefore not a mere read.
    gainByRobots(this, alliance);
    return infoOf(this, alliance, isOfficer(alliance, player.role.id));
  }
}
