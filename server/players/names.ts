import type { People } from "../People";

const FIRST = ["勇敢", "机灵", "沉稳", "快乐", "神秘", "闪亮", "倔强", "温柔"];
const SECOND = ["守塔人", "召唤师", "见习生", "旅行者", "大将军", "小法师", "弓箭手", "铁匠"];

const oneOf = (words: readonly string[]): string =>
  words[Math.floor(Math.random() * words.length)]!;

/** "勇敢守塔人12": short enough for a player's name, and nobody has it yet. */
export function randomName(people: People): string {
  for (let tries = 0; ; tries++) {
    // Once most are taken, their numbers get longer.
    const numbers = 10 ** (2 + Math.floor(tries / 50));
    const name = oneOf(FIRST) + oneOf(SECOND) + Math.floor(Math.random() * numbers);
    if (!people.idOf(name)) return name;
  }
}
