import { cpSync, mkdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { runningScene } from "@/engine";
import { setAppHidden } from "@/engine/host/appState";
import { useStore } from "@/engine/host/storage";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { LoginData } from "@/Logic/Login/LoginData";
import { startClient } from "@/start";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap, typeText } from "@/testing/stage";
import { startAnew } from "@/testing/startAnew";
import type { Player } from "../../server/players/Player";
import { folderFor } from "../Trial";
import { seedChance } from "./chance";
import { isInReach } from "./fingers";
import { customer, enterHost, type Host } from "./hosts";

const folder = folderFor("lobby");
let folders = 0;

/** What client and server leave behind when they end. */
export interface Save {
  /** The server's data. */
  readonly folder: string;
  /** What the device keeps. */
  readonly device: ReadonlyMap<string, string>;
  /** By the device's clock. */
  readonly time: number;
  readonly host: Host;
  /** Who plays. */
  readonly account: string;
}

/** Somebody who has never played. Whoever has is forgotten. */
export function newcomer(time: number, host: Host): Save {
  const empty = join(folder, "new");
  rmSync(folder, { recursive: true });
  mkdirSync(empty, { recursive: true });
  return { folder: empty, device: new Map([["loginAgree", "true"]]), time, host, account: "小明" };
}

/** What has happened in a day, and what was amiss, by where. */
export class Diary {
  readonly steps: string[] = [];
  readonly faults = new Map<string, readonly string[]>();
  /** The buttons that the player saw last. */
  inReach: ReadonlySet<string> = new Set();

  /** The way there tells more than the place. */
  note(fault: string): void {
    const way = `After ${this.steps.slice(-8).join("; ")}`;
    this.faults.set(way, [...(this.faults.get(way) ?? []), fault]);
  }
}

/** Seconds until the lobby has to be there. */
const PATIENCE = 60;

/** A running client with its server. There is one at a time: the next one ends it. */
export class Game {
  private account = "";

  private constructor(
    readonly diary: Diary,
    readonly server: ServerInside,
    private readonly data: string,
    private readonly device: ReadonlyMap<string, string>,
    readonly host: Host,
  ) {}

  /** Starts the client, which logs in and opens the lobby. */
  static async start(save: Save, diary = new Diary()): Promise<Game> {
    startAnew();
    seedChance(0);
    clock.startOfWallClock = save.time;
    const device = new Map(save.device);
    useStore({
      getItem: (key) => device.get(key) ?? null,
      setItem: (key, text) => device.set(key, text),
      removeItem: (key) => device.delete(key),
    });
    const data = join(folder, "running");
    rmSync(data, { recursive: true, force: true });
    cpSync(save.folder, data, { recursive: true });
    enterHost(save.host);
    const game = new Game(diary, new ServerInside(data), data, device, save.host);
    await startClient();
    await game.logIn(save.account);
    return game;
  }

  /** From the title to the lobby, or back into the fight. */
  async logIn(account = this.account): Promise<void> {
    this.account = account;
    customer.account = account;
    if ((await waitFor("btnLogin", "ebAccount")) === "btnLogin") tap("btnLogin");
    else {
      typeText("ebAccount", account);
      typeText("ebPassword", "secret");
      tap("nodeLogin/btnOk");
    }
    tap(await waitFor("btnEnter"));
    for (let time = 0; isLoading(); time += 0.5) {
      if (time > PATIENCE) throw new Error("The login leads nowhere");
      await run(0.5);
    }
    await run(2);
  }

  /** The server may have forgotten whoever was away, and read them anew. */
  get player(): Player {
    return this.server.world.players.find(LoginData.Instance.uid)!;
  }

  /** The game goes on; others can begin where it stands. */
  save(): Save {
    const { host, account } = this;
    // Then chats are written down.
    setAppHidden(true);
    setAppHidden(false);
    this.server.world.close();
    const copy = join(folder, `${folders++}`);
    cpSync(this.data, copy, { recursive: true });
    return { folder: copy, device: new Map(this.device), time: clock.wall(), host, account };
  }

  /** Moves only the date. */
  setTime(time: number): void {
    clock.startOfWallClock += time - clock.wall();
  }
}

/** Until one of the buttons can be pressed. */
async function waitFor(...buttons: string[]): Promise<string> {
  for (let time = 0; time < PATIENCE; time += 0.2) {
    const ready = buttons.find((name) => {
      const node = runningScene()?.find(name, true);
      return node?.activeInTree && isInReach(node);
    });
    if (ready) return ready;
    closePopups();
    await run(0.2);
  }
  throw new Error(`The login doesn't show ${buttons.join(" or ")}`);
}

const isLoading = (): boolean =>
  runningScene()?.name === "LoginScene" || runningScene()?.getBelow(LoadingPrefab) != null;
