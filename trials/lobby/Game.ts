import { cpSync, mkdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { loadScene, runningScene } from "@/engine";
import { setAppHidden } from "@/engine/host/appState";
import { useStore } from "@/engine/host/storage";
import { resetEngine } from "@/engine/reset";
import { endScenes } from "@/engine/scenes";
import { forgetEverything } from "@/Logic/Common/account/account";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { lobby } from "@/Logic/Main/lobby";
import { prepareClient } from "@/testing/client";
import { startFile } from "@/testing/eachFile";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap } from "@/testing/stage";
import type { Player } from "../../server/players/Player";
import { folderFor } from "../Trial";
import { seedChance } from "./chance";
import { leaveAll } from "./fingers";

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
}

/** Somebody who has never played. Whoever has is forgotten. */
export function newcomer(time: number): Save {
  const empty = join(folder, "new");
  rmSync(folder, { recursive: true });
  mkdirSync(empty, { recursive: true });
  return { folder: empty, device: new Map(), time };
}

const PLAYER = "u1";

/** A running client with its server. There is one at a time: the next one ends it. */
export class Game {
  private constructor(
    readonly server: ServerInside,
    private readonly data: string,
    private readonly device: ReadonlyMap<string, string>,
  ) {}

  /** Logs in and opens the lobby. */
  static async start(save: Save): Promise<Game> {
    endScenes();
    forgetEverything();
    resetEngine();
    startFile();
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
    await prepareClient();
    const server = new ServerInside(data);
    await server.logIn(PLAYER);
    await loadScene("MainScene");
    await run(2);
    return new Game(server, data, device);
  }

  /** The server may have forgotten whoever was away, and read them anew. */
  get player(): Player {
    return this.server.world.players.find(PLAYER)!;
  }

  /** The game goes on; others can begin where it stands. */
  save(): Save {
    // Then chats are written down.
    setAppHidden(true);
    setAppHidden(false);
    this.server.world.close();
    const copy = join(folder, `${folders++}`);
    cpSync(this.data, copy, { recursive: true });
    return { folder: copy, device: new Map(this.device), time: clock.wall() };
  }

  /** Moves only the date. */
  setTime(time: number): void {
    clock.startOfWallClock += time - clock.wall();
  }

  /** Back to the lobby, with nothing under way. Answers the pop-up that can't be left. */
  async rest(): Promise<string | null> {
    const { server } = this;
    // What a tap on the way out brings is the same for another client.
    seedChance(0);
    server.delay = 0;
    await run(3);
    for (let i = 0; i < 5 && Reconnect._ins?.node.active; i++) {
      if (runningScene()?.find("btnReconnect", true)) tap("btnReconnect");
      await run(3);
    }
    // Developers' commands, which cover buttons until one is sent.
    const commands = runningScene()?.find("gmnode", true);
    if (commands) commands.active = false;
    server.world.matches.leave(this.player);
    await run(2);
    if (!lobby()) await loadScene("MainScene");
    await run(2);
    const trap = await leaveAll();
    closePopups();
    await run(1);
    return trap?.name ?? null;
  }
}
