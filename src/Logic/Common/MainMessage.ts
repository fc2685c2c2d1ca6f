import { Net } from "@/Protocol/Net";
import { itemHandlers } from "./MainMessage/items";
import { playerHandlers } from "./MainMessage/player";
import { timeHandlers } from "./MainMessage/time";

/**
 * Takes the server's messages that concern the player as a whole. It listens from the first login on,
 * before any screen does, so screens find the player's state up to date.
 */
export class MainMessage {
  private static instance: MainMessage | null = null;

  static get Instance(): MainMessage {
    MainMessage.instance ??= new MainMessage();
    return MainMessage.instance;
  }

  private isListening = false;

  /** At every login. */
  init(): void {
    if (this.isListening) return;
    this.isListening = true;
    for (const { id, take } of [...playerHandlers, ...itemHandlers, ...timeHandlers])
      Net.listenProtocol(id, take, this);
  }
}
