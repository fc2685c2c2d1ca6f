import { randomInt } from "node:crypto";
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Agreement, Terms } from "./matches/Agreement";
import { CooperativeFight } from "./matches/CooperativeFight";
import { Duel } from "./matches/Duel";
import { fighterOf } from "./matches/fighters";
import { RaidFight } from "./matches/RaidFight";
import type { Player } from "./players/Player";
import { isRobot, type Robot, robotNear, robotOf } from "./robots";
import { now } from "./time";
import type { World } from "./World";

const { WorldChannel, AllianceChannel } = proto.ChatChannelType;
const { WorldChannelPvP, WorldChannelPvE } = proto.FightType;
const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
const Invited = proto.Msg_InvitationFriendFightRsp.ErrorCode;

/** Seconds until a robot takes an invitation: a friend's, or that of somebody who is alone. */
const ROBOT = { friend: 2, alone: 10 };
/** And between two of its own to whoever is alone: to a duel, then to a fight together. */
const ROBOT_INVITES = 90;
/** Between two that all are shown of a player. */
const PAUSE = 5;
/** Seconds for which a room stays open. */
const ROOM = 180;

type ChannelNews =
  | Ptl.PushAllianceFightInvite
  | Ptl.PushAllianceFightStart
  | Ptl.PushAllianceFightEnd
  | Ptl.PushCancelAllianceFightInvite;

interface Invitation extends Terms {
  readonly roomID: number;
  readonly from: Player | Robot;
  /** Null: everybody who knows of it. */
  readonly to: string | null;
  /** Then, whose channel it is in; null: the world's. */
  readonly alliance: string | null;
  /** Clients count from here how long it shows in the chat. */
  startTime: number;
  end: number;
  /** In the world's channel. Of rooms others may know the number alone. */
  isShown: boolean;
  /** It is to be shown after the player's pause. */
  isWaiting: boolean;
}

const timeInChat = (): number => tab.Data.GetKeyValue_ConfigTable().AllianceInvitationTimeLimit;

const isPlayer = (from: Player | Robot): from is Player => "role" in from;
const idOf = (from: Player | Robot): string => (isPlayer(from) ? from.role.id : from.id);

/** Fights that players invite each other to. Everybody has one invitation out at most. */
export class Invitations {
  private readonly open = new Map<number, Invitation>();
  private readonly pauses = new WeakMap<Player | Robot, number>();
  /** When a robot invites next. */
  robotsTurn = now() + ROBOT_INVITES;
  /** The next one is to a fight together. */
  private isRobotsRoom = false;

  constructor(private readonly world: World) {}

  /** Who fights, waits for a fight, or has been asked for one. */
  isBusy(player: Player): boolean {
    const { id } = player.role;
    return (
      this.world.matches.isFighting(player) ||
      this.world.matches.isSearching(player) ||
      [...this.open.values()].some(({ from, to }) => idOf(from) === id || to === id)
    );
  }

  invite(
    player: Player | Robot,
    to: string | null,
    terms: Terms,
    alliance: string | null = null,
  ): Invitation {
    const invitation = this.openRoom(player, to, terms, timeInChat(), alliance);
    if (to === null) this.show(invitation);
    return invitation;
  }

  /** Everybody has one; asked again, it is the same, open for as long as a new one. */
  roomOf(player: Player, terms: Terms): number {
    const own = this.of(player);
    const isSame =
      own?.to === null &&
      own.type === terms.type &&
      own.raidID === terms.raidID &&
      own.bSenior === terms.bSenior;
    if (!isSame) return this.openRoom(player, null, terms, ROOM).roomID;
    own.end = now() + ROOM;
    return own.roomID;
  }

  /** Tells all of the player's room. False when there is none. */
  share(player: Player): boolean {
    const own = this.of(player);
    if (own?.to === null && !own.isShown) {
      own.startTime = now();
      this.show(own);
    }
    return own !== undefined;
  }

  private openRoom(
    from: Player | Robot,
    to: string | null,
    { type, bSenior, raidID, bCardLvLimit = false }: Terms,
    seconds: number,
    alliance: string | null = null,
  ): Invitation {
    if (isPlayer(from)) this.world.matches.leave(from);
    const roomID = this.newNumber();
    const terms = { type, bSenior, raidID, bCardLvLimit };
    const place = { roomID, from, to, alliance };
    const details = { ...terms, ...place, startTime: now(), end: now() + seconds };
    const invitation = { ...details, isShown: false, isWaiting: false };
    this.open.set(roomID, invitation);
    return invitation;
  }

  /** One that nobody guesses: whoever knows it may come in. */
  private newNumber(): number {
    const number = randomInt(100_000, 1_000_000);
    return this.open.has(number) ? this.newNumber() : number;
  }

  private show(invitation: Invitation): void {
    const { from } = invitation;
    invitation.isWaiting = now() < (this.pauses.get(from) ?? 0);
    if (invitation.isWaiting) return;
    this.pauses.set(from, now() + PAUSE);
    invitation.isShown = true;
    const fightInvite = this.describe(invitation);
    this.tell(invitation, Ptl.PushAllianceFightInvite, { fightInvite });
  }

  private describe(invitation: Invitation): proto.AllianceFightInviteStruct {
    const { roomID, from, startTime, type, bSenior, bCardLvLimit, raidID } = invitation;
    return new proto.AllianceFightInviteStruct({
      type,
      bSenior,
      bCardLvLimit,
      raidID,
      roomID,
      startTime,
      playerInfo: this.infoOf(from),
    });
  }

  /** After a login: what members of the player's alliance have invited to, and what all see. */
  catchUp(player: Player): void {
    const alliance = this.world.alliances.of(player.role.id);
    const open = [...this.open.values()];
    const fightInvite = open
      .filter((invitation) => alliance && invitation.alliance === alliance.id)
      .map((invitation) => this.describe(invitation));
    if (fightInvite.length > 0) player.send(Ptl.PushRecentlyAllianceFightInfo, { fightInvite });
    for (const invitation of open) {
      if (!invitation.isShown || invitation.alliance !== null) continue;
      const news = { fightInvite: this.describe(invitation), channel: WorldChannel };
      player.send(Ptl.PushAllianceFightInvite, news);
    }
  }

  /** What a friend is shown of it. */
  tellFriend(player: Player, friend: Player, message: string): void {
    const invitation = this.of(player);
    if (!invitation) return;
    const { roomID, type, startTime, raidID } = invitation;
    const { role } = player;
    friend.send(Ptl.PushInvitationFriendFight, {
      fightInvitation: new proto.FriendFightInvitationData({
        roomID,
        type,
        message,
        invitationTime: startTime,
        raidID,
        roleID: role.id,
        roleName: role.name,
        headID: role.indexCard,
        avatarFrame: role.avatarFrame,
        PlayerInfo: this.infoOf(player),
      }),
    });
  }

  private of(player: Player): Invitation | undefined {
    return [...this.open.values()].find(({ from }) => from === player);
  }

  /** Null if it is gone, or wasn't for this player. */
  find(roomID: number, player: Player): Invitation | null {
    const invitation = this.open.get(roomID);
    const { to, alliance } = invitation ?? {};
    const isOpen = alliance === null || alliance === this.world.alliances.of(player.role.id)?.id;
    const isMeant = to === null ? isOpen : to === player.role.id;
    return invitation && isMeant && invitation.from !== player ? invitation : null;
  }

  /** After the answer to who accepts: with it, the client begins to listen. */
  accept(invitation: Invitation, player: Player | null): void {
    const { roomID, from, to, type, isShown } = invitation;
    this.open.delete(roomID);
    const players = [from, player].filter((one) => one !== null).filter(isPlayer);
    const robot = isPlayer(from) ? robotOf(to ?? "") : from;
    const fight = {
      roomID,
      type,
      startTime: now(),
      player1: this.infoOf(from),
      player2: this.infoOf(player ?? robot ?? from),
    };
    if (isShown)
      this.tell(invitation, Ptl.PushAllianceFightStart, {
        fightStart: new proto.AllianceFightStruct(fight),
      });
    const agreement: Agreement = { ...invitation, robot, isRobots: !isPlayer(from) };
    const Kind = isRaid(type) ? RaidFight : isCooperative(type) ? CooperativeFight : Duel;
    this.world.matches.start(players, (id) => {
      const match = new Kind(id, players, agreement);
      match.whenOver = () => {
        const overData = new proto.AllianceFightOver();
        const fightEnd = new proto.AllianceFightStruct({ ...fight, overData });
        if (isShown) this.tell(invitation, Ptl.PushAllianceFightEnd, { fightEnd });
      };
      return match;
    });
  }

  /** The player's own. */
  withdraw(player: Player): void {
    const invitation = this.of(player);
    if (invitation) this.takeBack(invitation);
  }

  /** A friend doesn't come. With that answer, the client of who has invited leaves by itself. */
  refuse(invitation: Invitation, result = Invited.RefuseInvite): void {
    this.takeBack(invitation);
    const { from } = invitation;
    if (isPlayer(from)) from.send(Ptl.InvitationFriendFightRsp, { result });
  }

  /** The player has gone, or is on the way into a fight. */
  refuseAll(player: Player): void {
    const result = player.client ? Invited.FightingNow : Invited.FriendInexistence;
    for (const invitation of this.open.values())
      if (invitation.to === player.role.id) this.refuse(invitation, result);
  }

  /** Nobody has come. Nothing else leads the one who invited out of the loading screen. */
  private expire(invitation: Invitation): void {
    this.takeBack(invitation);
    const { from } = invitation;
    if (isPlayer(from)) from.send(Ptl.StartMatchFightRsp, { result: Failed });
  }

  private takeBack(invitation: Invitation): void {
    const { roomID, to } = invitation;
    this.open.delete(roomID);
    this.hide(invitation);
    if (to !== null) this.world.players.find(to)?.send(Ptl.PushCancelFriendFight, { roomID });
  }

  private hide(invitation: Invitation): void {
    const { roomID, type } = invitation;
    if (invitation.isShown)
      this.tell(invitation, Ptl.PushCancelAllianceFightInvite, { roomID, type });
    invitation.isShown = false;
  }

  /** Runs every second. */
  tick(): void {
    const { online } = this.world;
    for (const invitation of this.open.values()) {
      if (invitation.isWaiting) this.show(invitation);
      const { from, to, startTime, end } = invitation;
      const age = now() - startTime;
      const isRobots = to === null ? this.isAlone(invitation) : isRobot(to);
      // A room outlasts what shows of it, and so would the dot that leads there.
      if (age >= timeInChat()) this.hide(invitation);
      if (now() >= end) this.expire(invitation);
      else if (isPlayer(from) && isRobots && age >= (to === null ? ROBOT.alone : ROBOT.friend))
        this.accept(invitation, null);
    }
    if (now() < this.robotsTurn) return;
    this.robotsTurn = now() + ROBOT_INVITES;
    const [alone] = online.size === 1 ? online.values() : [];
    if (!alone?.player || this.isBusy(alone.player)) return;
    const robot = robotNear(alone.player.role.rankData.score, now() % 5);
    const terms = { bSenior: false, raidID: 0 };
    if (this.isRobotsRoom) {
      const room = this.openRoom(robot, null, { ...terms, type: WorldChannelPvE }, ROOM);
      this.show(room);
      this.world.chat.robotSays(robot, `合作房间号 ${room.roomID}，谁来帮帮我？`);
    } else this.invite(robot, null, { ...terms, type: WorldChannelPvP });
    this.isRobotsRoom = !this.isRobotsRoom;
  }

  /** Nobody else could accept. */
  private isAlone({ alliance }: Invitation): boolean {
    const { alliances, online } = this.world;
    const own = alliance === null ? null : alliances.find(alliance);
    return own ? alliances.present(own).length <= 1 : online.size === 1;
  }

  private infoOf(from: Player | Robot): proto.AllianceFightPlayerInfo {
    const fighter = isPlayer(from) ? fighterOf(from) : from.fighter;
    return new proto.AllianceFightPlayerInfo({
      roleID: fighter.roleId,
      roleName: fighter.name,
      indexCard: fighter.headId,
      avatarFrame: fighter.avatarFrame,
      allianceName: fighter.allianceName,
      pvpCardInfo: new proto.PlayerPvpCardInfo({ cardLists: fighter.deckData }),
      devilInfo: fighter.lordData,
    });
  }

  /** All who read the channel that it is in. */
  private tell<Id extends ChannelNews>(
    { alliance }: Invitation,
    id: Id,
    fields: Partial<MessageOf<Id>>,
  ): void {
    const { world } = this;
    const own = alliance === null ? null : world.alliances.find(alliance);
    const channel = own ? AllianceChannel : WorldChannel;
    if (own) world.alliances.tell(own, id, { ...fields, channel });
    else if (alliance === null) world.tellAll(id, { ...fields, channel });
  }
}
