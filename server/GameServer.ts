import { once } from "node:events";
import {
  createServer,
  type IncomingMessage,
  type RequestListener,
  type Server,
  type ServerResponse,
} from "node:http";
import type { AddressInfo } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import { wallClock } from "@/engine/clock";
import { Client } from "./Client";
import { TICK } from "./fight/balance";
import { headers } from "./headers";
import { Inflow } from "./Inflow";
import { isOurs } from "./isOurs";
import { pages } from "./pages";
import { SlowLine, type Slowness } from "./SlowLine";
import { takeFolder } from "./takeFolder";
import { now } from "./time";
import { World } from "./World";

export interface ServerOptions {
  /** 0: any free one. */
  readonly port: number;
  /** Where players are kept. Without it they are gone when the server ends. */
  readonly dataFolder?: string;
  /** Answers every address that is no page of the server's. */
  readonly files?: RequestListener;
  /** Between the server and all its clients. */
  readonly line?: Slowness;
}

/** Bytes. No request of the client's has more than a few hundred. */
const LARGEST_MESSAGE = 16 << 10;
/** Bytes that wait for a client: minutes of a fight. Whoever leaves more unread is gone. */
const MOST_UNREAD = 1 << 20;

const noFiles: RequestListener = (_request, response) => response.writeHead(404).end("Not found");

/** Files, pages and the game socket at one address, which only this machine can reach. */
export class GameServer {
  readonly clients = new Set<Client>();
  /** Takes messages in and answers none. */
  silent = false;
  /**
   * Seconds until a client that sends nothing is gone, even if its line looks open. All send
   * something each minute; on a page that nobody looks at, it may take two.
   */
  patience = 180;

  private readonly sockets: WebSocketServer;
  private readonly seconds: NodeJS.Timeout;
  private readonly ticks: NodeJS.Timeout;

  private constructor(
    private readonly http: Server,
    files: RequestListener,
    readonly world: World,
    private readonly slowness: Slowness,
    private readonly letGoOfFolder: () => void,
  ) {
    http.on("request", (request, response) => {
      for (const [name, value] of Object.entries(headers)) response.setHeader(name, value);
      const [path, query] = (request.url ?? "/").split("?");
      const page = pages[path!];
      if (!page) files(request, response);
      else if (!isOurs(request)) response.writeHead(403).end("Forbidden");
      else {
        const isAwaited = () => !response.destroyed;
        sendJson(response, () => page(new URLSearchParams(query), this, isAwaited));
      }
    });
    this.sockets = new WebSocketServer({
      server: http,
      path: "/ws",
      maxPayload: LARGEST_MESSAGE,
      // Of many messages that come at once each takes its turn: others aren't kept waiting.
      allowSynchronousEvents: false,
      verifyClient: ({ req }: { req: IncomingMessage }) => isOurs(req),
    });
    this.sockets.on("connection", (socket, request) => this.connect(socket, request));
    this.seconds = setInterval(() => guard("The tick of the world", () => world.tick()), 1000);
    this.ticks = everyTick(() =>
      guard("The tick of the fights", () => {
        world.matches.tick();
        world.commit();
      }),
    );
  }

  static async start(options: ServerOptions): Promise<GameServer> {
    const { port, dataFolder, files = noFiles, line = { delay: 0, holdUp: 0 } } = options;
    const letGo = dataFolder ? await takeFolder(dataFolder) : () => {};
    try {
      const world = new World(dataFolder);
      const http = createServer();
      await once(http.listen(port, "127.0.0.1"), "listening").catch((error) => {
        if (error.code !== "EADDRINUSE") throw error;
        throw new Error(`The port ${port} is taken: this server needs another PORT`);
      });
      tellOfTime(dataFolder);
      return new GameServer(http, files, world, line, letGo);
    } catch (error) {
      letGo();
      throw error;
    }
  }

  get url(): string {
    return `http://127.0.0.1:${(this.http.address() as AddressInfo).port}`;
  }

  private connect(socket: WebSocket, { socket: stream }: IncomingMessage): void {
    const line = new SlowLine(this.slowness);
    const inflow = new Inflow();
    const end = (reason: string) => {
      console.warn(`A client is disconnected: it ${reason}`);
      // What it has sent already would still come, message by message.
      socket.removeAllListeners("message");
      socket.terminate();
    };
    const send = (frame: Uint8Array) => {
      socket.send(frame);
      if (socket.bufferedAmount > MOST_UNREAD) end("doesn't read");
    };
    const client = new Client(
      {
        send: (frame: Uint8Array) => line.send(() => send(frame)),
        close: () => line.send(() => socket.close()),
      },
      this.world,
    );
    this.clients.add(client);
    const silence = setTimeout(() => end("has fallen silent"), this.patience * 1000);
    socket.on("close", () => {
      clearTimeout(silence);
      this.clients.delete(client);
      guard("The end of a connection", () => client.onClose());
    });
    socket.on("error", (error) => console.warn("A client broke off:", error.message));
    socket.on("message", (frame, isBinary) => {
      silence.refresh();
      if (!inflow.take()) end("sends too much");
      else if (frame instanceof Buffer && isBinary && !this.silent) {
        // What the player is told has been saved before it leaves.
        stream.cork();
        guard("A message", () => client.receive(frame));
        stream.uncork();
      }
    });
  }

  async close(): Promise<void> {
    clearInterval(this.seconds);
    clearInterval(this.ticks);
    const closed = new Promise((done) => this.http.close(done));
    for (const socket of this.sockets.clients) socket.terminate();
    this.http.closeAllConnections();
    await closed;
    this.world.close();
    this.letGoOfFolder();
  }
}

/** Whoever has tried a later date wonders why it stays. */
function tellOfTime(dataFolder = ""): void {
  if (now() < wallClock() / 1000 + 60) return;
  const time = new Date(1000 * now()).toLocaleString();
  console.warn(`In ${dataFolder} it is ${time} already, and time never goes back there.`);
  console.warn("For this machine's time, the server needs another DATA_FOLDER.");
}

/** Nothing that one player's data or request causes ends the server for all. */
function guard(what: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    console.error(`${what} failed:`, error);
  }
}

/** Timers come late, but fights may not: what is missing is made up for, unless it is too much. */
function everyTick(run: () => void): NodeJS.Timeout {
  let next = performance.now() + TICK;
  return setInterval(() => {
    const now = performance.now();
    if (now - next > 1000) next = now;
    for (; next <= now; next += TICK) run();
  }, TICK);
}

async function sendJson(response: ServerResponse, make: () => unknown): Promise<void> {
  try {
    const text = JSON.stringify(await make());
    response.setHeader("Content-Type", "application/json; charset=utf-8");
    response.setHeader("Cache-Control", "no-store");
    response.end(text);
  } catch (error) {
    console.error("Page failed:", error);
    response.writeHead(500).end("Failed");
  }
}
