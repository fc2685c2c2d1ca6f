import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { TICK } from "../fight/balance";
import type { Fight } from "../fight/Fight";
import type { Side } from "../fight/Side";
import { snapshotOf } from "../fight/snapshot";
import type { Player } from "../players/Player";
import { sendBoard } from "./sendBoard";

/** In ticks: so long boards show how the last heart is lost. */
const FAREWELL = 3000 / TICK;

/** The tag of the side from which watchers see a match. */
const VIEWPOINT = 0;

/** Those who watch a match. */
export class Audience {
  private readonly watchers = new Set<Player>();
  /** Each as often as they have asked. */
  private boardWanted: Player[] = [];
  private result: Partial<proto.Msg_LiveFinishPush> = {};
  private ticksLeft = 0;
  private isOver = false;

  constructor(private readonly fight: Fight) {}

  get size(): number {
    return this.watchers.size;
  }

  add(player: Player): void {
    this.watchers.add(player);
  }

  has(player: Player): boolean {
    return this.watchers.has(player);
  }

  remove(player: Player): void {
    this.watchers.delete(player);
    this.boardWanted = this.boardWanted.filter((other) => other !== player);
  }

  /** It comes with the next frame, if there is one. */
  requestBoard(player: Player): void {
    if (this.isOver) refuseBoard(player);
    else this.boardWanted.push(player);
  }

  show(frame: proto.Msg_FightEvent | null): void {
    if (frame) for (const player of this.watchers) player.send(FightPtl.FightEvent, frame);
    if (this.boardWanted.length === 0) return;
    const board = snapshotOf(this.fight, VIEWPOINT);
    // Else a cover takes the watchers' touches.
    board.DeletegateStatus = proto.DeletegateOP.DeActivate;
    sendBoard(this.boardWanted, this.fight, board);
    this.boardWanted = [];
  }

  /** The result opens at once when it comes, so it waits for the boards. */
  end([winner]: readonly Side[], isSurrender: boolean): void {
    const { sides, waves } = this.fight;
    this.isOver = true;
    this.ticksLeft = isSurrender ? 0 : FAREWELL;
    this.result = {
      FightDatas: sides.map(({ fighter }) => fighter),
      WinnerRoleID: winner?.fighter.roleId ?? "",
      DamageRecord: new Map(
        sides.map(({ fighter, damage }) => [
          fighter.roleId,
          new proto.PlayerFightDamageRecord({ damageRecord: damage }),
        ]),
      ),
      WaveNum: waves.number,
    };
    for (const player of this.boardWanted) refuseBoard(player);
    this.boardWanted = [];
  }

  /** Runs ten times a second once the match is over. */
  tickAfterEnd(): void {
    if (this.ticksLeft-- > 0) return;
    for (const player of this.watchers) player.send(Ptl.LiveFinishPush, this.result);
    this.watchers.clear();
  }

  /** The match broke off. */
  dismiss(): void {
    for (const player of this.watchers) player.send(Ptl.ExitLiveRoomRsp);
    this.watchers.clear();
  }
}

const refuseBoard = (player: Player): void =>
  player.send(FightPtl.FightSnapshotRsp, { result: proto.CommonErrorCode.Failed });
