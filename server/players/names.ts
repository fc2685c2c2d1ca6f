/*
 * Decides whether a name may be used and makes up random ones. Both go through checkName, so a
 * made-up name meets the same rules as a chosen one.
 */
import { isChEngNumber, LONGEST_NAME } from "@/Logic/PlayerInfo/name.rules";
import { proto } from "@/Protocol/client_protocol";
import { isClean } from "../isClean";
import type { People } from "../People";
import { ROBOT_PREFIX } from "../robots";

const { Succeed, Failed, LengthInvalid, NameRepeat, SensitiveWordError } =
  proto.Msg_ChangeNameRsp.ErrorCode;

/** Whether a player may be called so. */
export function checkName(
  name: string,
  people: People,
  longest = LONGEST_NAME,
): proto.Msg_ChangeNameRsp.ErrorCode {
  // The first rule broken decides the answer; the lookup among people comes last, for names that
  // pass all else.
  if (!isChEngNumber(name)) return Failed;
  if (name.length > longest) return LengthInvalid;
  if (name.startsWith(ROBOT_PREFIX) || !isClean(name)) return SensitiveWordError;
  return people.idOf(name) ? NameRepeat : Succeed;
}

const FIRST = ["勇敢", "机灵", "沉稳", "快乐", "神秘", "闪亮", "倔强", "温柔"];
const SECOND = ["守塔人", "召唤师", "见习生", "旅行者", "大将军", "小法师", "弓箭手", "铁匠"];

const oneOf = (words: readonly string[]): string =>
  words[Math.floor(Math.random() * words.length)]!;

/** "勇敢守塔人12": nobody has it yet. */
export function randomName(people: People): string {
  // Ends only with a name that passes. The first 50 tries draw from 8 × 8 × 100 = 6400 names,
  // later ones from 8 × 100000 = 800000.
  for (let tries = 0; ; tries++) {
    // Once most are taken, words make room for longer numbers.
    const [words, digits] = tries < 50 ? [oneOf(FIRST) + oneOf(SECOND), 2] : [oneOf(FIRST), 5];
    // From 0 to 99 with two digits, without leading zeros.
    const number = Math.floor(Math.random() * 10 ** digits);
    if (checkName(words + number, people) === Succeed) return words + number;
  }
}
