/*
 * Checks which sounds start, at what volume, and what ends or silences them. The speaker set in
 * `beforeAll` notes each started clip in `heard` and takes it out when it is stopped, while
 * `ended` collects the keys whose end callback ran. Clips load asynchronously: `settle` comes
 * before a look at `heard`, and a test that leaves it out acts while the clip is still on its way.
 * Before each test both switches go on and all sounds stop.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, Button, type SoundClip, storage } from "@/engine";
import { useSpeaker } from "@/engine/audio/speaker";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, settle, tap } from "@/testing/stage";
import { ResManager } from "./ResManager";
import { PlaySound, PlaySoundBGM, Sound } from "./Sound";

/** What can be heard right now: its path and how loud it is. */
const heard = new Map<SoundClip, number>();
const heardPaths = () => [...heard.keys()].map((clip) => clip.path);
let ended: string[];

beforeAll(async () => {
  await prepareClient();
  useSpeaker({
    open: () => Promise.reject(new Error("no files here")),
    start(clip, { volume }) {
      heard.set(clip, volume);
      return () => heard.delete(clip);
    },
  });
});

const sound = () => Sound.Instance;

beforeEach(() => {
  sound().EnableBGM(true);
  sound().EnableSE(true);
  sound().StopAll();
  ended = [];
});

test("an effect ends by itself and tells; music goes round until other music comes", async () => {
  PlaySound("Attack", () => ended.push("Attack"));
  PlaySound("BGM_Login", () => ended.push("BGM_Login"));
  await settle();
  expect(heardPaths()).toEqual(["sound/Attack", "music/Login"]);
  await run(30);
  expect([heardPaths(), ended]).toEqual([["music/Login"], ["Attack"]]);
  PlaySoundBGM();
  await settle();
  expect(heardPaths()).toEqual(["music/Battle"]);
});

test("a volume counts for what starts later; 0 leaves it alone", async () => {
  PlaySound("Hurt");
  await settle();
  sound().setFightEffectVolume(0.2);
  PlaySound("Attack");
  PlaySound("BGM_Main");
  await settle();
  sound().setFightEffectVolume(0);
  PlaySound("Button");
  await settle();
  // "Hurt" keeps the volume it started with, the music has a volume setting of its own, and with 0
  // "Button" falls back to 1.
  expect([...heard.values()]).toEqual([1, 0.2, 1, 1]);
});

test.each<[string, string, (handle: number) => void]>([
  ["the play", "Attack", (handle) => sound().Stop(handle)],
  ["all effects", "Attack", () => sound().StopAllSE()],
  ["everything", "BGM_Main", () => sound().StopAll()],
  ["the music", "BGM_Main", () => sound().StopBGM()],
  ["music for good", "BGM_Main", () => sound().EnableBGM(false)],
])("stopping %s also stops what is still loading", async (_, key, stop) => {
  // No `settle` in between: the clip arrives only after the stop, finds its handle forgotten or no
  // longer the music's, and neither plays nor calls back.
  stop(PlaySound(key, () => ended.push(key))!);
  await run(1);
  expect([heardPaths(), ended]).toEqual([[], []]);
});

test("of two pieces of music the last one asked for plays, whichever loads first", async () => {
  ResManager.releaseAllScene();
  // Loads the battle clip beforehand, so that it is ready sooner than the login music, which is
  // asked for first and must not start when it arrives late.
  PlaySound("BGM_PvP");
  await settle();
  PlaySound("BGM_Login");
  PlaySound("BGM_PvP");
  await settle();
  expect(heardPaths()).toEqual(["music/Battle"]);
});

test("what is switched off ends at once, and the last music can be taken up again", async () => {
  PlaySound("BGM_Main");
  sound().EnableBGM(false);
  sound().EnableSE(false);
  for (const key of ["BGM_Login", "Attack", "NoSuchSound"]) {
    expect(PlaySound(key, () => ended.push(key))).toBeNull();
  }
  expect(ended).toEqual(["BGM_Login", "Attack", "NoSuchSound"]);
  sound().EnableBGM(true);
  // The refused "BGM_Login" was never recorded as the current music, so "BGM_Main" comes back.
  sound().replayMusic();
  await settle();
  expect(heardPaths()).toEqual(["music/Main"]);
});

// Only "0" means off. Building a `Sound` writes nothing back, so `se_flag` still holds the given
// text after `EnableBGM`.
test.each([
  ["0", false],
  ["1", true],
  ["false", true],
])("a stored switch of %j means %s", (flag, on) => {
  storage.set("bgm_flag", flag);
  storage.set("se_flag", flag);
  const fresh = new Sound();
  expect([fresh.isEnableBGM(), fresh.isEnableSE()]).toEqual([on, on]);
  fresh.EnableBGM(!on);
  expect([storage.get("bgm_flag"), storage.get("se_flag")]).toEqual([on ? "0" : "1", flag]);
});

test("a key doesn't pile up on itself", async () => {
  const hit = () => sound().PlayNonoverlap("Attack") !== null;
  expect([hit(), hit()]).toEqual([true, false]);
  expect(PlaySound("Attack")).not.toBeNull();
  await run(0.05);
  expect(hit()).toBe(false);
  // Now 0.11 seconds after the first hit, just past the default interval of 0.1.
  await run(0.06);
  expect(hit()).toBe(true);
  // Stopping all effects also lifts the block on their keys, so the next hit needn't wait.
  sound().StopAllSE();
  expect(hit()).toBe(true);
});

test("every button clicks, also one that doesn't react", async () => {
  const button = addNode(emptyScene(), { width: 100, height: 50, x: 320, y: 500 }).add(Button);
  button.interactable = false;
  tap(button.node);
  await settle();
  expect(heardPaths()).toEqual(["sound/Button"]);
});
