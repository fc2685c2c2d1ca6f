import { createServer, type RequestListener, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { WebSocketServer } from "ws";
import { Client } from "./Client";
import { TICK } from "./fight/balance";
import { headers } from "./headers";
import { pages } from "./pages";
import { SlowLine, type Slowness } from "./SlowLine";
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

const noFiles: RequestListener = (_request, response) => response.writeHead(404).end("Not found");

/** Files, pages and the game socket at one address, which only this machine can reach. */
export class GameServer {
  readonly clients = new Set<Client>();
  /** Takes messages in and answers none. */
  silent = false;

  private readonly sockets: WebSocketServer;
  private readonly seconds: NodeJS.Timeout;
  private readonly ticks: NodeJS.Timeout;

  private constructor(
    private readonly http: Server,
    files: RequestListener,
    readonly world: World,
    slowness: Slowness,
  ) {
    http.on("request", (request, response) => {
      for (const [name, value] of Object.entries(headers)) response.setHeader(name, value);
      const [path, query] = (request.url ?? "/").split("?");
      const page = pages[path!];
      if (page) sendJson(response, () => page(new URLSearchParams(query), this));
      else files(request, response);
    });
    this.sockets = new WebSocketServer({
      server: http,
      path: "/ws",
      maxPayload: 1 << 20,
      verifyClient: ({ origin }: { origin?: string }) => isOurs(origin),
    });
    this.sockets.on("connection", (socket) => {
      const line = new SlowLine(slowness);
      const send = (frame: Uint8Array) => line.send(() => socket.send(frame));
      const client = new Client({ send, close: () => line.send(() => socket.close()) }, world);
      this.clients.add(client);
      socket.on("close", () => {
        this.clients.delete(client);
        client.onClose();
      });
      socket.on("error", (error) => console.warn("A client broke off:", error.message));
      socket.on("message", (frame, isBinary) => {
        if (frame instanceof Buffer && isBinary && !this.silent) client.receive(frame);
      });
    });
    this.seconds = setInterval(() => world.tick(), 1000);
    this.ticks = everyTick(() => world.matches.tick());
  }

  static async start(options: ServerOptions): Promise<GameServer> {
    const { port, dataFolder, files = noFiles, line = { delay: 0, holdUp: 0 } } = options;
    const http = createServer();
    await new Promise<void>((resolve, reject) => {
      http.once("error", reject).listen(port, "127.0.0.1", resolve);
    });
    return new GameServer(http, files, new World(dataFolder), line);
  }

  get url(): string {
    return `http://127.0.0.1:${(this.http.address() as AddressInfo).port}`;
  }

  async close(): Promise<void> {
    clearInterval(this.seconds);
    clearInterval(this.ticks);
    const closed = new Promise((done) => this.http.close(done));
    for (const socket of this.sockets.clients) socket.terminate();
    this.http.closeAllConnections();
    await closed;
    this.world.players.save();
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

/** Pages of other sites may not play in the player's name. Programs give no origin. */
function isOurs(origin: string | undefined): boolean {
  return !origin || /^http:\/\/(127\.0\.0\.1|localhost)(:\d+)?$/.test(origin);
}

function sendJson(response: ServerResponse, make: () => unknown): void {
  try {
    const text = JSON.stringify(make());
    response.setHeader("Content-Type", "application/json; charset=utf-8");
    response.setHeader("Cache-Control", "no-store");
    response.end(text);
  } catch (error) {
    console.error("Page failed:", error);
    response.writeHead(500).end("Failed");
  }
}
