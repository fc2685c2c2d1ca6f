import { after, every, now } from "@/engine";
import { useHttp } from "@/engine/host/http";
import { useSockets } from "@/engine/host/socket";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { LoginData } from "@/Logic/Login/LoginData";
import { ManagerNotice } from "@/Logic/Notices/ManagerNotice";
import { Net } from "@/Protocol/Net";
import { Client } from "../../server/Client";
import { TICK } from "../../server/fight/balance";
import { pages } from "../../server/pages";
import { newPlayer } from "../../server/players/newPlayer";
import type { Player } from "../../server/players/Player";
import { World } from "../../server/World";
import { FakeSocket } from "./FakeSocket";
import "./nodeHost";
import { playSameFights } from "./sameFights";
import { emptyScene, holdTime, run } from "./stage";

const ADDRESS = "ws://inside";

/**
 * The real game server in the test's own process and on its clock: minutes of a fight pass in
 * seconds. `startServer` is for whatever needs a real connection.
 */
export class ServerInside {
  readonly world: World;
  /** Seconds that the server's messages are late. */
  delay = 0;
  /** Runs after each tick of the fights. */
  onTick = () => {};

  private heldUntil = 0;
  /** Of the line that is open: a new one waits for nothing that an old one held. */
  private onTheWay: (() => void)[] = [];
  private socket: FakeSocket | null = null;

  /** What it keeps outlives it if there is a folder, and a later one goes on with that. */
  constructor(dataFolder?: string) {
    this.world = new World(dataFolder);
    playSameFights(this.world);
    useSockets((url) => this.connect(url));
    useHttp(async ({ url }) => {
      const { pathname, searchParams } = new URL(url, "http://inside");
      const page = pages[pathname];
      if (!page) return { status: 404, bytes: new Uint8Array() };
      const reply = await holdTime(page(searchParams, { url: ADDRESS, world: this.world }));
      return { status: 200, bytes: new TextEncoder().encode(JSON.stringify(reply)) };
    });
    every(TICK / 1000, () => {
      this.world.matches.tick();
      this.onTick();
    });
    every(1, () => this.world.tick());
  }

  private connect(url: string): FakeSocket {
    const client = new Client(
      {
        send: (frame: Uint8Array<ArrayBuffer>) => this.travel(() => socket.receive(frame)),
        close: () => this.travel(() => socket.end()),
      },
      this.world,
    );
    const socket = new FakeSocket(url, (frame) => client.receive(Buffer.from(frame)));
    const end = socket.end.bind(socket);
    socket.end = () => {
      end();
      client.onClose();
    };
    this.socket = socket;
    this.onTheWay = [];
    after(0, () => socket.open());
    return socket;
  }

  /** Goes the way of the server's messages, in order with them. What a lost line held is lost. */
  travel(arrive: () => void): void {
    const { socket, onTheWay } = this;
    onTheWay.push(() => {
      if (socket?.readyState === 1) arrive();
    });
    // The oldest arrives: when the line gets faster, nothing overtakes it.
    after(Math.max(this.delay, this.heldUntil - now()), () => onTheWay.shift()?.());
  }

  /** For so many seconds nothing arrives, and then all at once. */
  holdUp(seconds: number): void {
    this.heldUntil = Math.max(this.heldUntil, now() + seconds);
  }

  /** The line breaks. */
  cut(): void {
    this.socket?.end();
  }

  /** The line dies without a word: it still looks open, and neither side hears the other. */
  silence(): void {
    const { socket } = this;
    if (!socket) return;
    const lose = () => {};
    const close = () => {
      socket.readyState = 2;
    };
    Object.assign(socket, { send: lose, receive: lose, end: lose, close });
  }

  /**
   * Puts a player into an empty lobby, logged in and with the dialog for lost connections. They know
   * the notices. Whoever isn't kept is new.
   */
  async logIn(id: string): Promise<Player> {
    const { players } = this.world;
    const player = players.find(id) ?? newPlayer(id, id);
    players.add(player);
    const gateway = { Channel: 0, url: ADDRESS, name: "", SvcGroup: "", tag: 0, lv: 0 };
    Object.assign(LoginData.Instance, {
      uid: id,
      token: this.world.accounts.tokenOf(id),
      gatewayUrl: ADDRESS,
      gatewayAddrs: [{ ...gateway, role_name: "", time: 0 }],
    });
    emptyScene("MainScene");
    await Reconnect.create();
    Net.Connect(ADDRESS);
    await run(0.5);
    ManagerNotice.getInstance().setNotFirstLogin();
    return player;
  }
}
