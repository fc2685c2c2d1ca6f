/*
 * Checks effects, music and single players against a fake speaker that makes no sound. Starting
 * adds a hearing to a shared set and silencing removes it, so the set shows what is audible, in
 * the order it began. Ends are collected by name in a list that is new for each test.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, run } from "@/testing/stage";
import { addNode } from "../layout";
import { SoundClip } from "./SoundClip";
import { SoundPlayer } from "./SoundPlayer";
import { playEffect, playMusic, stopAllSounds, stopEffects, stopMusic, stopSound } from "./sounds";
import { type Hearing, useSpeaker } from "./speaker";

const clip = new SoundClip(0.5, []);

/** What can be heard right now. */
const heard = new Set<Hearing>();
let ended: string[];

useSpeaker({
  open: () => Promise.reject(new Error("no files here")),
  start(_, hearing) {
    heard.add(hearing);
    return () => heard.delete(hearing);
  },
});

beforeEach(() => {
  // Calls off plays left by the test before, such as its loop; a late end would land in the new
  // list.
  stopAllSounds();
  ended = [];
});

const ending = (name: string, options = {}) => ({
  ...options,
  whenEnded: () => ended.push(name),
});

test("each play is told its end in its own time, unless it is stopped", async () => {
  playEffect(clip, ending("first"));
  const second = playEffect(clip, ending("second"));
  playEffect(clip, ending("looped", { loop: true, volume: 0.2 }));
  expect(ended).toEqual([]);
  stopSound(second);
  expect([...heard].map((sound) => sound.volume)).toEqual([1, 0.2]);
  // Outlasts the 0.5 second clip: the stopped play lost its timer, and the loop never had one.
  await run(1);
  expect(ended).toEqual(["first"]);
  expect(heard.size).toBe(1);
});

test("there is one piece of music at a time, apart from the effects", () => {
  playMusic(clip, { volume: 0.1, loop: true });
  playEffect(clip, { volume: 0.2 });
  playMusic(clip, { volume: 0.3, loop: true });
  const volumes = () => [...heard].map((sound) => sound.volume);
  // The second music silences the first and starts after the effect, hence this order.
  expect(volumes()).toEqual([0.2, 0.3]);
  stopEffects();
  expect(volumes()).toEqual([0.3]);
  playEffect(clip, { volume: 0.4 });
  stopMusic();
  expect(volumes()).toEqual([0.4]);
  stopAllSounds();
  expect(volumes()).toEqual([]);
});

test("a player of its own is held, wound and ends, and falls silent with its node", async () => {
  const player = addNode(emptyScene()).add(SoundPlayer);
  player.clip = clip;
  player.whenEnded = () => ended.push("player");
  player.play();
  await run(0.2);
  player.pause();
  await run(1);
  // Held for twice the clip's length, yet the count stays where it was.
  expect(player.position).toBeCloseTo(0.2);
  player.resume();
  player.position = 0.4;
  // Winding while playing silences the old hearing and starts another, so just one remains.
  expect([...heard].map((sound) => sound.from)).toEqual([0.4]);
  await run(0.2);
  // 0.4 + 0.2 passes 0.5, so the clip ends and the position returns to 0.
  expect([ended, player.playing, player.position, heard.size]).toEqual([["player"], false, 0, 0]);
  player.play();
  player.node.active = false;
  expect(heard.size).toBe(0);
});
