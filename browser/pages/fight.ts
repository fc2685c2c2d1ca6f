import { events, Node, runningScene, runScene } from "@/engine";
import { timerCount } from "@/engine/timers";
import { startView } from "@/engine/view";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance, FightStatus } from "@/Logic/Fight/FightScene";
import { LoginData } from "@/Logic/Login/LoginData";
import { pooledSpines } from "@/Logic/Utils/GameUtils/resources";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { LoadTable } from "@/Table/table";

/* A fight at the server, and what there is of everything while it goes on. */

const seconds = (count: number) => new Promise((resolve) => setTimeout(resolve, 1000 * count));

async function until(condition: () => unknown): Promise<void> {
  while (!condition()) await seconds(0.1);
}

const nodesIn = (node: Node): number =>
  node.children.reduce((sum, child) => sum + nodesIn(child), 1);

const counts = () => {
  const scene = runningScene();
  return {
    nodes: scene ? nodesIn(scene) : 0,
    listeners: events.size,
    timers: timerCount(),
    pooled: pooledSpines(),
  };
};

/** The dialog for lost connections logs in by itself, and then looks whether the scene may stay. */
async function logIn(uid: string, token: string): Promise<void> {
  Object.assign(LoginData.Instance, { uid, token });
  const scene = new Node("MainScene");
  runScene(scene);
  await Reconnect.create();
  const done = new Promise<void>((resolve) => {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => resolve(), scene);
  });
  Net.Connect("/ws");
  await done;
}

async function enter(uid: string, token: string): Promise<void> {
  await startView();
  await prepareClient();
  await LoadTable();
  await logIn(uid, token);
  await fight();
}

async function fight(): Promise<void> {
  FightLoader.Instance.MatchPvP();
  await until(() => FightInstance?.isReady);
}

/** Leaves the fight for an empty scene. */
async function leave(): Promise<void> {
  runScene(new Node("MainScene"));
  // What isn't shown any more is given up after a while.
  await seconds(15);
}

/** Looks on for so many seconds, or until the fight ends. */
async function watch(duration: number) {
  const course = [];
  for (let time = 0; time < duration; time++) {
    await seconds(1);
    if (FightInstance?.status === FightStatus.End) break;
    course.push(counts());
  }
  return course;
}

Object.assign(globalThis, { enter, fight, watch, leave });
