import type { proto } from "@/Protocol/client_protocol";
import { claim, mailsOf } from "./players/mails";
import { newPlayer } from "./players/newPlayer";
import type { Player } from "./players/Player";
import { TestClient, testWorld } from "./TestClient";

let count = 0;

/**
 * A client whose player, a new one, has logged in. `player` is what the server keeps of them:
 *
 *     const test = new TestPlayer({ gold: 100 });
 *     test.player.add({ 66: 30 });
 */
export class TestPlayer extends TestClient {
  readonly player: Player;

  constructor(role: Partial<proto.RoleData> = {}) {
    super();
    const id = `u${++count}`;
    this.player = newPlayer(id, `player${count}`);
    Object.assign(this.player.role, role);
    testWorld.players.add(this.player);
    this.client.logIn(id);
    this.client.enter(this.player);
    this.inbox.clear();
  }

  /** Claims all that waits in the mailbox. */
  takeMail(): void {
    for (const { id } of mailsOf(this.player)) this.player.give(claim(this.player, id) ?? []);
  }

  leave(): void {
    this.client.onClose();
    this.inbox.clear();
  }

  /** Logs in again. `isCaughtUp`: and has read what the server tells then. */
  comeBack(isCaughtUp = true): void {
    this.client = this.connect();
    this.client.logIn(this.player.role.id);
    this.client.enter(this.player);
    if (isCaughtUp) this.inbox.clear();
  }
}
