import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Duel, type DuelRules } from "./matches/Duel";
import { fighterOf } from "./matches/fighters";
import type { Player } from "./players/Player";
import { isRobot, type Robot, robotNear, robotOf } from "./robots";
import { now } from "./time";
import type { World } from "./World";

const { WorldChannel } = proto.ChatChannelType;
const { WorldChannelPvP } = proto.FightType;
const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;

/** Seconds until a robot takes an invitation: a friend's, or that of somebody who is alone. */
const ROBOT = { friend: 2, alone: 10 };
/** And between two of its own to whoever is alone. */
const ROBOT_INVITES = 180;

interface Invitation extends DuelRules {
  readonly roomID: number;
  readonly from: Player | Robot;
  /** Null: everybody in the world's channel. */
  readonly to: string | null;
  readonly startTime: number;
}

const isPlayer = (from: Player | Robot): from is Player => "role" in from;
const idOf = (from: Player | Robot): string => (isPlayer(from) ? from.role.id : from.id);

/** Fights that players invite each other to. Everybody has one invitation out at most. */
export class Invitations {
  private readonly open = new Map<number, Invitation>();
  private lastRoom = 0;
  private robotsTurn = now() + ROBOT_INVITES;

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

  invite(player: Player | Robot, to: string | null, rules: DuelRules): void {
    if (isPlayer(player)) {
      this.end(player);
      this.world.matches.leave(player);
    }
    const roomID = ++this.lastRoom;
    const invitation = { ...rules, roomID, from: player, to, startTime: now() };
    this.open.set(roomID, invitation);
    if (to === null) {
      const fightInvite = new proto.AllianceFightInviteStruct({
        ...rules,
        roomID,
        startTime: invitation.startTime,
        playerInfo: this.infoOf(player),
      });
      this.tellAll(Ptl.PushAllianceFightInvite, { fightInvite, channel: WorldChannel });
    }
  }

  /** What a friend is shown of it. */
  tellFriend(player: Player, friend: Player, message: string): void {
    const invitation = this.of(player);
    if (!invitation) return;
    const { roomID, type, startTime } = invitation;
    const { role } = player;
    friend.send(Ptl.PushInvitationFriendFight, {
      fightInvitation: new proto.FriendFightInvitationData({
        roomID,
        type,
        message,
        invitationTime: startTime,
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
    const isMeant = invitation?.to === null || invitation?.to === player.role.id;
    return invitation && isMeant && invitation.from !== player ? invitation : null;
  }

  /** After the answer to who accepts: with it, the client begins to listen. */
  accept(invitation: Invitation, player: Player | null): void {
    const { roomID, from, to, type } = invitation;
    this.open.delete(roomID);
    const players = [from, player].filter((one) => one !== null).filter(isPlayer);
    for (const one of players) this.end(one);
    const robot = isPlayer(from) ? robotOf(to ?? "") : from;
    const fight = {
      roomID,
      type,
      startTime: now(),
      player1: this.infoOf(from),
      player2: this.infoOf(player ?? robot ?? from),
    };
    const channel = WorldChannel;
    if (to === null)
      this.tellAll(Ptl.PushAllianceFightStart, {
        fightStart: new proto.AllianceFightStruct(fight),
        channel,
      });
    this.world.matches.start(players, (id) => {
      return new Duel(id, players, invitation, robot, () => {
        const fightEnd = new proto.AllianceFightStruct({
          ...fight,
          overData: new proto.AllianceFightOver(),
        });
        if (to === null) this.tellAll(Ptl.PushAllianceFightEnd, { fightEnd, channel });
      });
    });
  }

  /** The player's own. False when there is none to take back. */
  end(player: Player): boolean {
    const invitation = this.of(player);
    if (invitation) this.drop(invitation);
    return invitation !== undefined;
  }

  /** It comes to no fight: nothing else leads the one who invited out of the loading screen. */
  drop({ roomID, from, to, type }: Invitation): void {
    this.open.delete(roomID);
    if (to === null)
      this.tellAll(Ptl.PushCancelAllianceFightInvite, { roomID, type, channel: WorldChannel });
    else this.world.players.find(to)?.send(Ptl.PushCancelFriendFight, { roomID });
    if (isPlayer(from)) from.send(Ptl.StartMatchFightRsp, { result: Failed });
  }

  /** Runs every second. */
  tick(): void {
    const { online } = this.world;
    const limit = tab.Data.GetKeyValue_ConfigTable().AllianceInvitationTimeLimit;
    for (const invitation of this.open.values()) {
      const { from, to, startTime } = invitation;
      const age = now() - startTime;
      const isRobots = to === null ? online.size === 1 : isRobot(to);
      if (age >= limit || (isPlayer(from) && !from.client)) this.drop(invitation);
      else if (isPlayer(from) && isRobots && age >= (to === null ? ROBOT.alone : ROBOT.friend))
        this.accept(invitation, null);
    }
    if (now() < this.robotsTurn) return;
    this.robotsTurn = now() + ROBOT_INVITES;
    const [alone] = online.size === 1 ? online.values() : [];
    if (!alone?.player || this.isBusy(alone.player)) return;
    const robot = robotNear(alone.player.role.rankData.score, now() % 5);
    this.invite(robot, null, { type: WorldChannelPvP, bSenior: false });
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

  private readonly tellAll: World["tellAll"] = (id, fields) => this.world.tellAll(id, fields);
}
