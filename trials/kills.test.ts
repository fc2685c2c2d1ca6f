import { type ChildProcess, execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";
import { afterAll, beforeAll, test } from "vitest";
import { WebSocket } from "ws";
import type { GatewayReply } from "@/Logic/Login/accountGateway";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answerOf } from "@/testing/answerOf";
import { Random } from "../server/fight/Random";
import { buildFrame } from "../server/frame";
import { PATIENCE, Trial, times } from "./Trial";

const KILLS = times(2, 100);
const PLAYERS = 5;

const PROGRAM = "dist/trials";
const dataFolder = mkdtempSync(join(tmpdir(), "kills-"));
let server: ChildProcess | undefined;

beforeAll(() => {
  const build = ["build", "--ssr", "server/main.ts", "--outDir", PROGRAM, "--logLevel", "warn"];
  execFileSync(process.execPath, ["node_modules/vite/bin/vite.js", ...build]);
});
afterAll(() => {
  server?.kill("SIGKILL");
  rmSync(dataFolder, { recursive: true });
});

const trial = new Trial("Kills of the server");

/** Answers its address. */
async function startServer(): Promise<string> {
  const env = { ...process.env, PORT: "0", DATA_FOLDER: dataFolder };
  const stdio = ["ignore", "pipe", "inherit"] as const;
  const started = spawn(process.execPath, [join(PROGRAM, "main.js")], { env, stdio: [...stdio] });
  server = started;
  let said = "";
  for await (const text of started.stdout) {
    said += text;
    const [address] = /http:\S+/.exec(said) ?? [];
    if (address) return address;
  }
  throw new Error("The server doesn't start");
}

/** Takes one step of the tutorial after the other, and knows which the server has confirmed. */
class Learner {
  private uid = "";
  private sent = 1000;
  private confirmed = 0;

  constructor(private readonly name: string) {}

  async logIn(address: string): Promise<void> {
    const reply = await fetch(`${address}/login?uid=${this.name}&token=secret`);
    const { data }: GatewayReply = JSON.parse(await reply.text());
    if (!data || (this.uid && data.uid !== this.uid)) return trial.fault("An account is gone");
    const { uid, token } = data;
    this.uid = uid;
    const socket = new WebSocket(`${address.replace("http", "ws")}/ws`);
    await once(socket, "open");
    socket.on("error", () => {});
    const login = answerOf(socket, Ptl.LoginRsp);
    const record = answerOf(socket, Ptl.SyncRole);
    socket.send(buildFrame(Ptl.LoginReq, { uid, token }));
    if ((await login).result === proto.Msg_LoginRsp.ErrorCode.NoRole) {
      if (this.confirmed > 0) trial.fault("A player is gone");
      socket.send(buildFrame(Ptl.CreatRoleReq, { name: this.name }));
    }
    const step = (await record).data?.guideTrunk ?? 0;
    if (step < this.confirmed || step > this.sent) trial.fault("What was confirmed is gone");
    this.learn(socket);
  }

  private async learn(socket: WebSocket): Promise<void> {
    while (socket.readyState === WebSocket.OPEN) {
      const answer = answerOf(socket, Ptl.GuideSetStepRsp);
      socket.send(buildFrame(Ptl.GuideSetStepReq, { isTrunk: true, guideStepID: ++this.sent }));
      this.confirmed = (await answer).guideStepID;
    }
  }
}

test(
  "whenever the server is killed, everybody finds what it has confirmed",
  async () => {
    const random = new Random(1);
    const learners: Learner[] = [];
    for (let kill = 0; ; kill++) {
      const address = await startServer();
      while (learners.length < PLAYERS) learners.push(new Learner(`learner${learners.length}`));
      await Promise.all(learners.map((learner) => learner.logIn(address)));
      if (kill > 0) trial.count();
      if (kill === KILLS) break;
      // Some are killed while an account is made.
      const newcomer = fetch(`${address}/login?uid=newcomer${kill}&token=secret`).catch(() => {});
      await setTimeout(random.below(150));
      server?.kill("SIGKILL");
      await Promise.all([newcomer, server && once(server, "exit")]);
    }
    const files = readdirSync(dataFolder, { recursive: true, encoding: "utf8" });
    if (files.some((file) => file.includes("broken"))) trial.fault("A file was broken");
    trial.end();
  },
  PATIENCE,
);
