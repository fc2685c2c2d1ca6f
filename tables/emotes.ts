/*
 * Derives three linked tables from one list of emotes: a row's SpineID leads to its animation, and
 * its SoundKey to its sound. Both sides of each link are built by the same formula, so change them
 * together.
 */
import { SoundType } from "@/Table/enums";
import type { Rows } from ".";

/**
 * Ids are written out and don't follow the order. Each `file` must be unique too, since a repeated
 * one would silently replace the earlier sound.
 */
const emotes = [
  // Everybody has them.
  { id: 1, name: "你好", file: "hello" },
  { id: 2, name: "加油", file: "cheer" },
  { id: 3, name: "惊讶", file: "surprise" },
  { id: 4, name: "哭泣", file: "cry" },
  { id: 13, name: "谢谢", file: "thanks" },
  { id: 14, name: "大笑", file: "laugh" },
  { id: 15, name: "眨眼", file: "wink" },
  { id: 16, name: "头晕", file: "dizzy" },
  // The shop sells them.
  { id: 7, name: "酷", file: "cool" },
  { id: 8, name: "害羞", file: "shy" },
  { id: 9, name: "生气", file: "angry" },
  { id: 10, name: "困了", file: "sleepy" },
  { id: 11, name: "喜欢", file: "love" },
  { id: 12, name: "疑惑", file: "puzzled" },
];

/**
 * Added to an emote's id to get its spine's: emote 13 has spine 22013.
 */
const FIRST_SPINE = 22_000;

export default {
  EmojiTable: emotes.map(({ id, name, file }) => ({
    ID: id,
    Name: name,
    SpineID: FIRST_SPINE + id,
    StaticIcon: `emote/${file}`,
    SoundKey: `Emote_${file}`,
  })),
  SpineTable: emotes.map(({ id, file }) => ({
    ID: FIRST_SPINE + id,
    Url: `spine/emote/${file}`,
    ScaleX: 1,
    ScaleY: 1,
  })),
  SoundTable: Object.fromEntries(
    emotes.map(({ file }) => [
      `Emote_${file}`,
      { File: `sound/emote/${file}`, Type: SoundType.SoundType_SE },
    ]),
  ),
  TipsTable: {
    AlreadyHoldEmotion: "已经拥有这个表情了",
    NonEmotion: "找不到这个表情了",
    AlreadyReplaceEmotion: "这个表情已经在出战了",
  },
} satisfies Rows;
