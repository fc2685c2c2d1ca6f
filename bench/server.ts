/*
 * Compares how long one player waits for an answer while they fight alone and while 1,000 fight.
 * `withServer` owns the server and its temporary folder, `join` logs a player in over a real
 * WebSocket, and `joinFight` takes them on into a fight. The server runs in the same process as
 * the sockets, so the times include the work of the clients.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { WebSocket } from "ws";
import { FightPtl, Ptl } from "@/Protocol/client_protocol";
import { answerOf } from "@/testing/answerOf";
import { buildFrame } from "../server/frame";
import { GameServer } from "../server/GameServer";
import { newPlayer } from "../server/players/newPlayer";
import { percentile, print } from "./measure";

const CROWD = 1000;
/** The quickest round counts, for other work disturbs it least. */
const ROUNDS = 10;
const ANSWERS = 100;

/** A server that keeps its players. */
export async function withServer(run: (server: GameServer) => Promise<void>): Promise<void> {
  const dataFolder = mkdtempSync(path.join(tmpdir(), "bench-"));
  // Port 0 lets the system pick a free one, which `join` learns from the server's `url`.
  const server = await GameServer.start({ port: 0, dataFolder });
  try {
    await run(server);
  } finally {
    // The folder may go only after the server that writes to it has closed.
    await server.close();
    rmSync(dataFolder, { recursive: true });
  }
}

/** Answers while one player fights, and while a thousand do, each in a connection of their own. */
export default function benchServer(): Promise<void> {
  return withServer(async (server) => {
    const players: WebSocket[] = [];
    const medians: number[] = [];
    for (const count of [1, CROWD]) {
      // Adds those still lacking: 1 at first, then 999. The first player stays and is the one
      // measured both times.
      const joining = Array.from({ length: count - players.length }, () => joinFight(server));
      players.push(...(await Promise.all(joining)));
      await new Promise((done) => setTimeout(done, 3000));
      const rounds: [median: number, most: number][] = [];
      for (let round = 0; round < ROUNDS; round++) {
        const times = await answerTimes(players[0]!);
        rounds.push([percentile(times, 0.5), percentile(times, 0.95)]);
      }
      // The median alone decides, and the 95th percentile comes from the same round: of [2.0, 9]
      // and [1.5, 12] the second wins.
      const [median, most] = rounds.reduce((best, other) => (other[0] < best[0] ? other : best));
      medians.push(median);
      const range = `${median.toFixed(2)} ms, 95 % within ${most.toFixed(1)} ms`;
      print(`an answer while ${count} fight, the median`, range);
    }
    print("ratio", `${(medians[1]! / medians[0]!).toFixed(2)} (aim: 1.5 or less)`);
  });
}

let ids = 0;

/**
 * Returns as soon as the login is sent. Whoever needs it finished has to wait for an answer or for
 * some time.
 */
export async function join({ url, world }: GameServer): Promise<WebSocket> {
  // Raised before the first `await`, so calls that run side by side still get different ids.
  const id = `u${++ids}`;
  world.players.add(newPlayer(id, id));
  // Only the first "http" is replaced, which turns http into ws and https into wss.
  const socket = new WebSocket(`${url.replace("http", "ws")}/ws`);
  await new Promise((done) => socket.once("open", done));
  socket.send(buildFrame(Ptl.LoginReq, { uid: id, token: world.accounts.tokenOf(id) }));
  return socket;
}

async function joinFight(server: GameServer): Promise<WebSocket> {
  const socket = await join(server);
  socket.send(buildFrame(Ptl.StartMatchFightReq));
  const { fightInstanceId } = await answerOf(socket, Ptl.StartMatchFightRsp);
  socket.send(buildFrame(FightPtl.FightReadyReq, { fightInstanceId }));
  return socket;
}

/** In milliseconds. The request changes the player, who is saved. */
async function answerTimes(socket: WebSocket): Promise<number[]> {
  const times: number[] = [];
  for (let i = 0; i < ANSWERS; i++) {
    const start = performance.now();
    // Alternates between 0 and 1, so each request changes something. A round ends with 1 and the
    // next begins with 0.
    socket.send(buildFrame(Ptl.ChangeTeamIndexReq, { deckIndex: i % 2 }));
    await answerOf(socket, Ptl.ChangeTeamIndexRsp);
    times.push(performance.now() - start);
    // Not always right after a tick of the fights.
    await new Promise((done) => setTimeout(done, 7));
  }
  return times;
}
