import { Button, type Component, Label, type Node, RichText, Sprite, Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { RedDot } from "@/Logic/Common/redDots/RedDot";
import { RedDotType, redDotEvents } from "@/Logic/Common/redDots/RedDotType";
import { ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { scrollNotice } from "@/Logic/Main/lobby";

/*
 * What a player sees and what the client knows, as lines that can be compared with those of
 * another moment.
 */

/**
 * Others' fights; what rolls by or is being written; and what only the running client keeps: how
 * things are sorted, who is a new friend, and which lines of a chat came one by one: they show
 * their time. Nor a price that falls by the second: after late answers the clock is a little slow.
 * Nor whether a list goes on below, the dot for lessons, which each start brings back, and who has
 * come to a farm since.
 */
const LEFT_OUT = new RegExp(
  [
    "btnBattleLive",
    "[cC]hat.*lbl_time",
    "banner/",
    "GetNewCard/desc",
    "btn_sort",
    "spr_new_friend",
    "unlockingnode/cost",
    "scroll_view$",
    "node_aiguide_reddot",
    "visiterHeads",
  ].join("|"),
);

/** Countdowns go on between two looks. */
const TIMES = /\d+(?::\d+)+|(?:\d+\s*(?:天|小时|时|分钟|分|秒|s)\s*)+/g;

/** Nodes of a list differ by number, and lessons call some cards by names of their own. */
const nameOf = ({ name }: Node): string =>
  name.replace(/^(ChangeTeamGuide|CardLvUp).*/, "node_card_#").replace(/\d+/g, "#");

/** Where a node lies in its scene. */
export function pathOf(node: Node): string {
  const names: string[] = [];
  for (let at = node; at.parent; at = at.parent) names.unshift(nameOf(at));
  return names.filter(Boolean).join("/");
}

/** Says something of the player, and not by chance. */
export function counts(node: Node): boolean {
  const notice = scrollNotice();
  return !(notice && node.isWithin(notice)) && !LEFT_OUT.test(pathOf(node));
}

/** A node and all below it that are drawn, in that order. */
export function* drawn(node: Node): Generator<Node> {
  if (!node.active || node.opacity === 0) return;
  yield node;
  node.sortChildren();
  for (const child of node.children) yield* drawn(child);
}

/** Texts, pictures, buttons and red dots, each with its place. */
export const linesOf = (part: Node): string[] =>
  [...drawn(part)].flatMap((node) => {
    const says = node.components.flatMap(describe);
    return says.length > 0 && counts(node) ? says.map((text) => `${pathOf(node)} ${text}`) : [];
  });

function describe(component: Component): string[] {
  if (component instanceof Label || component instanceof RichText)
    return component.text === "" ? [] : [`"${component.text.replace(TIMES, "…")}"`];
  if (component instanceof Button) {
    const isChosen = component instanceof Toggle && component.checked;
    const says = [`${component.interactable ? "can" : "can't"} be pressed`];
    return isChosen ? [...says, "is chosen"] : says;
  }
  if (component instanceof Sprite) {
    const { picture, node } = component;
    return picture ? [`shows ${picture.path}${node.grey ? " in grey" : ""}`] : [];
  }
  return component instanceof RedDot ? ["is red"] : [];
}

/** What the client knows, whatever page shows. */
export function knowledge(): string[] {
  const role = Role.Instance;
  const marks = ReddotManager.getInstance();
  // Only the client has the first three; an alliance changes by what its robots do.
  const { isEnterChallenge, bFirstPayEvilPass, fightMusicId, allianceData, items, ...rest } =
    role.RoleData;
  const { allianceID, allianceName, PostRank } = allianceData;
  const values = {
    ...rest,
    ...{ allianceID, allianceName, PostRank },
    grade: role.RoleGrade,
    bestGrade: role.RoleHistoryMaxRankLv,
    hasPass: role.evilData,
    music: role.getPvpBGM(),
  };
  const shown = Object.keys(redDotEvents)
    .map(Number)
    .filter((type) => marks.GetRedDotVisible(type));
  return [
    ...shown.map((type) => `mark ${RedDotType[type]}`),
    ...Object.entries(values).flatMap(([name, value]) =>
      value ? [`${name} ${plain(value)}`] : [],
    ),
    ...items.filter(({ count }) => count > 0).map(plain),
  ];
}

/** Fields with nothing in them may be missing, and those of the fight before are told once. */
const plain = (value: unknown): string =>
  JSON.stringify(value, (name, part) => {
    if (part instanceof Map) return Object.fromEntries([...part].sort());
    const isEmpty = !part || (Array.isArray(part) && part.length === 0);
    return isEmpty || name === "oldScore" || name === "oldMaxScore" ? undefined : part;
  });

/** What only one of two looks has: "-" what stood, "+" what a new start shows. */
export function difference(stood: readonly string[], anew: readonly string[]): string[] {
  const left = [...anew];
  const gone = stood.filter((line) => {
    const place = left.indexOf(line);
    if (place >= 0) left.splice(place, 1);
    return place < 0;
  });
  return [...gone.map((line) => `- ${line}`), ...left.map((line) => `+ ${line}`)];
}
