import { afterAll, beforeAll, expect, test } from "vitest";
import { Button, loadScene, type Node, runningScene, screen, storage, type Vec2 } from "@/engine";
import { Reconnect } from "@/Logic/Common/Reconnect";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoginData } from "@/Logic/Login/LoginData";
import { changeName } from "@/Logic/PlayerInfo/changeName";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { drag, run, tap, textOf, typeText } from "@/testing/stage";
import { FirstFight } from "../../../server/matches/FirstFight";
import { settings } from "../../../server/settings";
import { Dialogue } from "./Dialogue";
import { GuideController } from "./GuideController";
import { GetRookieFight } from "./waits";
import { GuideSlide } from "./GuideSlide";
import { GuideExchangeTip } from "./hints";

let server: ServerInside;

beforeAll(async () => {
  settings.tutorial = true;
  server = new ServerInside();
  server.delay = Number(process.env.DELAY ?? 0);
  await prepareClient();
  storage.set("loginAgree", "true");
});
afterAll(() => {
  settings.tutorial = false;
});

/** Seconds in which everybody should be through. */
const PATIENCE = 500;

const CENTER = { x: screen.width / 2, y: screen.height / 2 };

/** What is on buttons that lead on. */
const ONWARDS = /确 定|返回大厅/;

const middleOf = (node: Node): Vec2 => {
  const { x, y, width, height } = node.worldBox();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Somebody who has never seen the game: looks at the screen, and touches it. */
class Newcomer {
  /** The last text of the tutorial. */
  private text = 0;

  constructor(readonly account: string) {
    Net.listenLoaclMessage(LOCAL_MESSAGE.DialogueStart, (id) => {
      this.text = id;
    });
  }

  get player() {
    return server.world.players.find(LoginData.Instance.uid);
  }

  async logIn(): Promise<void> {
    await loadScene("LoginScene");
    await run(0.1);
    typeText("ebAccount", this.account);
    typeText("ebPassword", "secret");
    tap("btnOk");
    await run(0.2);
    tap("btnEnter");
    await run(1);
  }

  /** What the player meets, one thing after the other. */
  get stage(): string {
    const popup = runningScene()?.getAllBelow(PopLayer).at(-1)?.node.name;
    return [runningScene()?.name, GetRookieFight()?.guideID, popup, this.text].join(" ");
  }

  async act(): Promise<void> {
    const guide = GuideController.Instance;
    const slide = guide?.node.getBelow(GuideSlide);
    const exchange = guide?.node.getBelow(GuideExchangeTip);
    const naming = runningScene()?.getBelow(changeName);
    const popup = runningScene()?.getAllBelow(PopLayer).at(-1)?.node;
    const buttons = popup?.getAllBelow(Button).filter(({ node }) => node.activeInTree) ?? [];
    const button = buttons.find(({ node }) => ONWARDS.test(textOf(node)))?.node;
    if (Reconnect._ins?.node.active) tap("btnReconnect");
    else if (slide) {
      const way = slide.spr_mask;
      const angle = (way.angle * Math.PI) / 180;
      await drag(slide.node.toWorld(), Math.cos(angle) * way.width, Math.sin(angle) * way.width);
    } else if (exchange) {
      const { x, y } = exchange.node.toWorld();
      await drag({ x, y: y - 40 }, 0, 80);
    } else if (guide?.finger.active) tap(guide.finger.toWorld());
    else if (guide?.node.getBelow(Dialogue)) tap(CENTER);
    else if (naming) {
      typeText(naming.r_name.node, "小明");
      tap(naming.btn_free.node);
    } else if (button) tap(middleOf(button));
    else if (popup) tap(CENTER);
    else if (FightInstance?.btnBuildSpinenode.activeInTree)
      tap(middleOf(FightInstance.btnBuild.node));
  }

  /** `mishap`: happens at each stage once. */
  async play(mishap: (newcomer: Newcomer) => unknown): Promise<void> {
    await this.logIn();
    const stages = new Set<string>();
    for (let time = 0; time < PATIENCE; time += 0.5) {
      if (this.isThrough()) return;
      const { stage } = this;
      if (process.env.ORDER) {
      await this.act();
      if (!stages.has(stage)) {
        console.error("##", time, stage);
        stages.add(stage);
        await run(Number(process.env.ORDER));
        await mishap(this);
      }
      } else {
      if (!stages.has(stage)) {
        console.error("##", time, stage);
        stages.add(stage);
        if (process.env.SLOW) await run(Number(process.env.SLOW));
        await mishap(this);
      }
      await this.act();
      }
      if (process.env.DOUBLE) await this.act();
      if (process.env.DOUBLE) {await run(0.1); await this.act();}
      if (process.env.WRONG) for (let i = 0; i < 3; i++) {
        const p = () => ({ x: Math.random() * screen.width, y: Math.random() * screen.height });
        const [q, r] = [p(), p()];
        if (i === 2) await drag(q, r.x - q.x, r.y - q.y); else tap(q);
        await run(0.1);
      }
      await run(0.5);
    }
    const mm: any = server.world.matches.of(this.player!); const f = FightInstance;
    console.error("##DUMP", f && { status: f.status, end: f.fightEndData, hp: f.playerHp, ready: f.isReady, cmds: f.cmdArray.length, snaps: f.snapshotsAwaited, mana: f.currentMana, cost: f.currentCost, paused: f.enemyPaused, ev: FightMsgManager.Instance.EventCount(), enemies: f.m_EnemyArray.length, el: FightMsgManager.Instance.getElapsed(), nx: FightMsgManager.Instance.GetNextEventTS() },
      mm && { end: mm.end, t: mm.fight.time, w: mm.fight.waves.number, paused: mm.fight.isPaused, hearts: mm.fight.sides.map((x: any) => x.hearts), en: mm.fight.sides.map((x: any) => x.enemies.length) }, guideState(), JSON.stringify(f?.cmdArray), "own", f?.bottomTowerGrid.map((t) => t && `${t.CardId}/${t.Level}/${t.CompoundType}`).join(" "), "srv", mm?.fight.sides[0].towers.map((t: any) => t && `${t.card.staticId}/${t.level}`).join(" "), f?.enableCompound, f?.closeDesignatedSpotCompound, f?._srcCompoundGridIdx, f?._dstCompoundGridIdx, f?.selectedTowerIdx, f?.enablePreArray.map((x: any) => JSON.stringify(x)).join());
    throw new Error(`Stuck: ${[...stages].join("\n")}`);
  }

  isThrough(): boolean {
    const role = this.player?.role;
    return role?.name === "小明" && role.guideBranch.includes(401);
  }
}

const defeats: FirstFight[] = [];

const guideState = () => { const g: any = GuideController.Instance; return { lesson: g?.lesson?.task.name, mask: g?.touchMask.node.active, target: g?.target?.node.name, hints: g?.hints.children.map((x: any) => x.name), popups: runningScene()?.children.map((x) => x.name).join() }; };
function loseFight({ player }: Newcomer): void {
  const match = player && server.world.matches.of(player);
  if (!(match instanceof FirstFight) || match.fight.waves.number !== 1 || match.end) return;
  defeats.push(match);
  const giant = new proto.Msg_FightGuideAddEnemyReq({ isPlayer: true, enemyID: 8, enemyHP: 1e9 });
  for (let i = 0; i < 3; i++) match.addEnemy(giant);
}

async function startAnew(newcomer: Newcomer): Promise<void> {
  server.cut();
  await run(0.5);
  tap("btnCancel");
  await run(0.5);
  await newcomer.logIn();
}

test.each([
  ["does all right", () => {}],
  ["loses each fight once", loseFight],
  ["loses the connection at each stage", () => server.cut()],
  ["starts the client anew at each stage", startAnew],
])("who %s ends with a name of their own", async (account, mishap) => {
  const newcomer = new Newcomer(account);
  await newcomer.play(mishap);
  const { guideTrunk, guideBranch } = newcomer.player!.role;
  expect(guideTrunk).toBe(301);
  console.error("##", defeats.length, defeats.map((x) => x.end?.isWin));
  expect(guideBranch).toEqual(expect.arrayContaining([401, 10003]));
}, 120_000);
