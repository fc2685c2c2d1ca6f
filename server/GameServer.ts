import { createServer, type RequestListener, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { WebSocketServer } from "ws";
import { Client } from "./Client";
import { headers } from "./headers";
import { pages } from "./pages";

interface Options {
  /** 0: any free one. */
  readonly port: number;
  /** Answers every address that is no page of the server's. */
  readonly files?: RequestListener;
}

const noFiles: RequestListener = (_request, response) => response.writeHead(404).end("Not found");

/** Files, pages and the game socket at one address, which only this machine can reach. */
export class GameServer {
  readonly clients = new Set<Client>();
  /** Takes messages in and answers none. */
  silent = false;

  private readonly sockets: WebSocketServer;

  private constructor(private readonly http: Server) {
    this.sockets = new WebSocketServer({
      server: http,
      path: "/ws",
      maxPayload: 1 << 20,
      verifyClient: ({ origin }: { origin?: string }) => isOurs(origin),
    });
    this.sockets.on("connection", (socket) => {
      const client = new Client(socket);
      this.clients.add(client);
      socket.on("close", () => this.clients.delete(client));
      socket.on("error", (error) => console.warn("A client broke off:", error.message));
      socket.on("message", (frame, isBinary) => {
        if (frame instanceof Buffer && isBinary && !this.silent) client.receive(frame);
      });
    });
  }

  static async start({ port, files = noFiles }: Options): Promise<GameServer> {
    const http = createServer((request, response) => {
      for (const [name, value] of Object.entries(headers)) response.setHeader(name, value);
      const [path, query] = (request.url ?? "/").split("?");
      const page = pages[path!];
      if (page) sendJson(response, () => page(new URLSearchParams(query)));
      else files(request, response);
    });
    await new Promise<void>((resolve, reject) => {
      http.once("error", reject).listen(port, "127.0.0.1", resolve);
    });
    return new GameServer(http);
  }

  get url(): string {
    return `http://127.0.0.1:${(this.http.address() as AddressInfo).port}`;
  }

  async close(): Promise<void> {
    const closed = new Promise((done) => this.http.close(done));
    for (const socket of this.sockets.clients) socket.terminate();
    this.http.closeAllConnections();
    await closed;
  }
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
