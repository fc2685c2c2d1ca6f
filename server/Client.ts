import type { WebSocket } from "ws";
import { type MessageId, type MessageOf, Ptl } from "@/Protocol/client_protocol";
import { answerTo } from "./answer";
import { markLeaving } from "./Chat";
import { failureOf } from "./failure";
import { buildFrame, nameOf } from "./frame";
import { login } from "./occasions";
import type { Player } from "./players/Player";
import { beginDay } from "./players/PlayerData";
import { now } from "./time";
import type { World } from "./World";

// Each file of the folder says which messages it answers.
import.meta.glob(["./answers/*.ts", "!**/*.test.ts"], { eager: true });

/** Seconds. Whoever fights says something every four. */
const SILENCE = 10;

/** One connection of a player. */
export class Client {
  /** The one that has logged in here, if any. */
  account: string | null = null;
  player: Player | null = null;
  private closed = false;
  private heardAt = now();

  constructor(
    private readonly socket: Pick<WebSocket, "send" | "close">,
    readonly world: World,
  ) {}

  send<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    this.sendBytes(buildFrame(id, fields));
  }

  /** Also what is no message, to see what a client makes of it. */
  sendBytes(bytes: Uint8Array): void {
    this.socket.send(bytes);
  }

  /** A line that has died looks open for minutes. So does that of a locked phone, which may wake. */
  get isSilent(): boolean {
    return now() - this.heardAt > SILENCE;
  }

  /** An account plays in one place at a time. */
  logIn(account: string): void {
    const { online } = this.world;
    const older = online.get(account);
    older?.send(Ptl.KickOff);
    older?.close();
    online.set(account, this);
    this.account = account;
  }

  /** From now on the client is told of everything that happens to the player. */
  enter(player: Player): void {
    beginDay(player);
    player.client = this;
    this.player = player;
    player.data.lastLogin = now();
    this.world.alliances.sync(player, false);
    this.send(Ptl.SyncRole, { data: player.role });
    this.send(Ptl.CheckServerUTCTime, { serverUTC: now() });
    // Invitations to fights, which come with the login, stand below what was said before.
    this.world.chat.catchUp(player);
    login.happen(player, this.world);
  }

  close(): void {
    this.onClose();
    this.socket.close();
  }

  onClose(): void {
    this.closed = true;
    const { account, player, world } = this;
    if (account && world.online.get(account) === this) world.online.delete(account);
    if (player?.client !== this) return;
    player.client = null;
    player.mayHaveChanged = true;
    markLeaving(player, this.heardAt);
    world.matches.disconnect(player);
  }

  receive(frame: Buffer): void {
    if (this.closed) return;
    this.heardAt = now();
    if (frame.length < 2) {
      console.warn("A client sent a broken frame");
      return;
    }
    const id = frame.readUInt16LE();
    if (!this.answer(id, frame.subarray(2))) {
      // No screen shall wait for ever.
      const failure = failureOf(id);
      if (failure) this.sendBytes(failure);
    }
    if (this.player) this.player.mayHaveChanged = true;
    this.world.commit(this.player, id);
  }

  private answer(id: number, body: Uint8Array): boolean {
    const answer = answerTo(id);
    if (!answer) {
      console.warn(`Nothing answers ${nameOf(id)} yet`);
      return false;
    }
    if (this.player && this.world.players.isFilledBy(this.player, id)) {
      console.warn(`${this.account} has had too much kept by ${nameOf(id)}`);
      return false;
    }
    try {
      answer(body, this);
      return true;
    } catch (error) {
      console.error(`${nameOf(id)}:`, error);
      return false;
    }
  }
}
