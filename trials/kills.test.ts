/*
 * Kills a real server process again and again while players change their data, and compares what
 * each new start gives back with what was confirmed before. Every round starts the server on the
 * same data folder, logs everybody in, which is also when the checks run, and leaves their
 * requests going in the background until the kill. Learners test single confirmed values, the
 * partners test changes that touch two accounts at once. Faults are gathered in one shared trial
 * and fail the test at its end.
 */
import { type ChildProcess, execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, readdirSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout } from "node:timers/promises";
import { afterAll, beforeAll, test } from "vitest";
import { WebSocket } from "ws";
import { FOUNDERS_CUPS, JoinType } from "@/Logic/Alliance/alliance.rules";
import type { GatewayReply } from "@/Logic/Login/accountGateway";
import { type MessageId, type MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import { answerOf } from "@/testing/answerOf";
import { Random } from "../server/fight/Random";
import { buildFrame } from "../server/frame";
import { PATIENCE, Trial, times } from "./Trial";

const KILLS = times(2, 100);
const PLAYERS = 5;

const PROGRAM = "dist/trials";
/**
 * All starts share this folder; with a new one for each, no account could outlast a kill.
 */
const dataFolder = mkdtempSync(join(tmpdir(), "kills-"));
let server: ChildProcess | undefined;

// Built once, so that each start only has to run the finished program with Node. The paths are
// relative and need the project's root as working directory.
beforeAll(() => {
  const build = ["build", "--ssr", "server/main.ts", "--outDir", PROGRAM, "--logLevel", "warn"];
  execFileSync(process.execPath, ["node_modules/vite/bin/vite.js", ...build]);
});
// The last server is still running when the test ends. There is none if the build failed.
afterAll(() => {
  server?.kill("SIGKILL");
  rmSync(dataFolder, { recursive: true });
});

const trial = new Trial("Kills of the server");

/** Answers its address. */
async function startServer(): Promise<string> {
  // Port 0 lets the system choose a free one, so the address has to be read from what the server
  // prints.
  const env = { ...process.env, PORT: "0", DATA_FOLDER: dataFolder, DEVELOPER: "1" };
  const stdio = ["ignore", "pipe", "inherit"] as const;
  const started = spawn(process.execPath, [join(PROGRAM, "main.js")], { env, stdio: [...stdio] });
  server = started;
  let said = "";
  for await (const text of started.stdout) {
    said += text;
    const [address] = /http:\S+/.exec(said) ?? [];
    if (address) return address;
  }
  // Reached when the output ends without an address, as when the process exits early.
  throw new Error("The server doesn't start");
}

/** One account, and its connection to the server that runs. */
class Visitor {
  id = "";
  socket!: WebSocket;

  constructor(private readonly name: string) {}

  /** Answers the player's record. A new account makes a role. */
  async logIn(address: string, isKnown: boolean): Promise<proto.RoleData> {
    const reply = await fetch(`${address}/login?uid=${this.name}&token=secret`);
    const { data }: GatewayReply = JSON.parse(await reply.text());
    // The first login takes whatever uid comes, as id is still empty; later ones must bring the
    // same. This throws, and so ends the whole test, where other faults are only noted.
    if (!data || (this.id && data.uid !== this.id)) throw new Error("An account is gone");
    const { uid, token } = data;
    this.id = uid;
    this.socket = new WebSocket(`${address.replace("http", "ws")}/ws`);
    await once(this.socket, "open");
    // A socket's error event without a listener would throw, and a kill may cause one.
    this.socket.on("error", () => {});
    // Listens before the login is sent, or the record could arrive unheard. For a new account it
    // is awaited until the role is made.
    const record = answerOf(this.socket, Ptl.SyncRole);
    const login = await this.ask(Ptl.LoginReq, Ptl.LoginRsp, { uid, token });
    if (login.result === proto.Msg_LoginRsp.ErrorCode.NoRole) {
      // A role is made all the same, so the trial can go on after the fault.
      if (isKnown) trial.fault("A player is gone");
      this.send(Ptl.CreatRoleReq, { name: this.name });
    }
    return (await record).data!;
  }

  send<Id extends MessageId>(id: Id, fields?: Partial<MessageOf<Id>>): void {
    this.socket.send(buildFrame(id, fields));
  }

  /** Once the server is killed, no answer comes. */
  ask<Id extends MessageId, Answer extends MessageId>(
    id: Id,
    answer: Answer,
    fields?: Partial<MessageOf<Id>>,
  ): Promise<MessageOf<Answer>> {
    // The listener has to stand before the request goes out.
    const answered = answerOf(this.socket, answer);
    this.send(id, fields);
    return answered;
  }
}

/** Takes one step of the tutorial after the other, and knows which the server has confirmed. */
class Learner {
  private readonly visitor: Visitor;
  private sent = 1000;
  private confirmed = 0;

  constructor(name: string) {
    this.visitor = new Visitor(name);
  }

  async logIn(address: string): Promise<void> {
    const { guideTrunk: step } = await this.visitor.logIn(address, this.confirmed > 0);
    // A kill can fall between a step's arrival and its answer. With 1007 confirmed and 1008 sent,
    // both are right; 1006 would be a loss, and 1009 was never sent.
    if (step < this.confirmed || step > this.sent) trial.fault("What was confirmed is gone");
    // Not awaited: it runs until the kill, and the login has to return before that can come.
    this.learn(this.visitor);
  }

  /**
   * After a kill the pending answer leaves this loop hanging for good; the next login starts
   * another on its new socket.
   */
  private async learn({ socket }: Visitor): Promise<void> {
    while (socket.readyState === WebSocket.OPEN) {
      const step = { isTrunk: true, guideStepID: ++this.sent };
      const answer = await this.visitor.ask(Ptl.GuideSetStepReq, Ptl.GuideSetStepRsp, step);
      this.confirmed = answer.guideStepID;
    }
  }
}

/** Of each material so many are there, whoever has them. */
const MATERIALS = [211, 212] as const;
const COUNT = 10_000;

/** Two who become friends and part again, and swap what they have: each time both change. */
class Partners {
  private readonly one = new Visitor("partner1");
  private readonly other = new Visitor("partner2");
  private isReady = false;

  async logIn(address: string): Promise<void> {
    const { one, other, isReady } = this;
    const both = [one, other];
    const roles = await Promise.all(both.map((visitor) => visitor.logIn(address, isReady)));
    // Has to finish before meet and swap start, for they change what it compares. The first time
    // there is nothing to compare; the kill waits for all logins, so the preparation is never cut
    // short.
    if (isReady) await this.check(roles);
    else await this.prepare();
    this.isReady = true;
    this.meet();
    this.swap();
  }

  /**
   * They have an alliance of their own, and each has one of the materials. No robot gets in: it would
   * trade with whoever is alone for a moment.
   */
  private async prepare(): Promise<void> {
    const { one, other } = this;
    await one.ask(Ptl.GmAddCupReq, Ptl.GmAddCupRsp, { delta: FOUNDERS_CUPS });
    await one.ask(Ptl.SimpleGmReq, Ptl.SyncRoleDiamond, { content: `2 ${COUNT}` });
    const { allianceInfo } = await one.ask(Ptl.CreateAllianceReq, Ptl.CreateAllianceRsp, {
      name: "swap",
      Instruction: "swap",
      Icon: 1,
      JoinType: JoinType.OnConfirmation,
    });
    // Each listener is set before the request that sets off its message. The application must have
    // reached the founder before it can be accepted.
    const isAsked = answerOf(one.socket, Ptl.PushAllianceApplyMessage);
    other.send(Ptl.JoinAllianceReq, { allianceID: allianceInfo?.baseInfo?.allianceID });
    await isAsked;
    const isIn = answerOf(other.socket, Ptl.JoinAllianceRsp);
    one.send(Ptl.DealAllianceJoinReq, { roleID: other.id, result: true });
    await isIn;
    for (const [i, visitor] of [one, other].entries()) {
      const content = `${MATERIALS[i]} ${COUNT}`;
      await visitor.ask(Ptl.SimpleGmReq, Ptl.UpdateItemData, { content });
    }
  }

  private async check(roles: readonly proto.RoleData[]): Promise<void> {
    for (const id of MATERIALS) {
      const counts = roles.map(({ items }) => items.find((item) => item.staticId === id)?.count);
      // Swaps only move items: 9,990 with one and 10 with the other make 10,000. An item that left
      // one and never reached the other would give 9,999. Whoever has none counts as 0.
      const sum = counts.reduce<number>((all, count = 0) => all + count, 0);
      if (sum !== COUNT) trial.fault(`A swap is half done: ${sum} of ${COUNT}`);
    }
    const pairs = [
      [this.one, this.other],
      [this.other, this.one],
    ] as const;
    const friends = pairs.map(async ([visitor, { id }]) => {
      const answer = await visitor.ask(Ptl.GetFriendInfoListReq, Ptl.GetFriendInfoListRsp);
      return answer.friendList.some(({ baseInfo }) => baseInfo?.roleID === id);
    });
    const [isFriend, isOthersFriend] = await Promise.all(friends);
    // Friends or not, both are right, as the kill may fall before or after a change. Only the two
    // lists must agree.
    if (isFriend !== isOthersFriend) trial.fault("Only one of two is the other's friend");
  }

  /**
   * Runs beside swap on the same two connections, so a kill can hit a friendship and a trade at
   * once.
   */
  private async meet(): Promise<void> {
    const { one, other } = this;
    while (one.socket.readyState === WebSocket.OPEN) {
      await one.ask(Ptl.AddFriendReq, Ptl.AddFriendRsp, { roleID: other.id });
      await other.ask(Ptl.AddFriendReq, Ptl.AddFriendRsp, { roleID: one.id });
      await one.ask(Ptl.DeleteFriendReq, Ptl.DeleteFriendRsp, { roleID: [other.id] });
    }
  }

  /** As often as one may speak. */
  private async swap(): Promise<void> {
    const { one, other } = this;
    const [selfItemId, targetItemId] = MATERIALS;
    while (one.socket.readyState === WebSocket.OPEN) {
      const offer = answerOf(other.socket, Ptl.ChatMsgPush);
      one.send(Ptl.AllianceStudySendExchangeMsgReq, { selfItemId, targetItemId });
      // The part of the offer before the first "|" is the id by which the other accepts it.
      const [msgId = ""] = (await offer).msg.at(-1)?.content.split("|") ?? [];
      const { AllianceStudyExchangeItemReq, AllianceStudyExchangeItemRsp } = Ptl;
      await other.ask(AllianceStudyExchangeItemReq, AllianceStudyExchangeItemRsp, { msgId });
    }
  }
}

test(
  "whenever the server is killed, everybody finds what it has confirmed, and nothing half done",
  async () => {
    // The fixed seed repeats the same waits before the kills, though not what the server is doing
    // just then.
    const random = new Random(1);
    const learners = Array.from({ length: PLAYERS }, (_, i) => new Learner(`learner${i}`));
    const visitors = [...learners, new Partners()];
    // Ends only by the break below, after one more start than kills, so that the last kill is
    // checked too: 2 kills take 3 starts and count 2 tries.
    for (let kill = 0; ; kill++) {
      const address = await startServer();
      await Promise.all(visitors.map((visitor) => visitor.logIn(address)));
      if (kill > 0) trial.count();
      if (kill === KILLS) break;
      // Some are killed while an account is made.
      const newcomer = fetch(`${address}/login?uid=newcomer${kill}&token=secret`).catch(() => {});
      await setTimeout(random.below(150));
      // SIGKILL can't be caught, so the server has no chance to finish writing.
      server?.kill("SIGKILL");
      // The old process must be gone before the next one opens the same folder.
      await Promise.all([newcomer, server && once(server, "exit")]);
    }
    const files = readdirSync(dataFolder, { recursive: true, encoding: "utf8" });
    if (files.some((file) => file.includes("broken"))) trial.fault("A file was broken");
    trial.end();
  },
  PATIENCE,
);
