/*
 * Builds the challenge screen out of three pages: the hub with its entries, the fight and the
 * deck. The hub is a scrolling column, so the order in which its parts are added is their order on
 * the screen: placeholder, chapters, arena beside raid, then the challenges. Each builder returns
 * the fields of its component, and here the name listnode occurs twice: in ChallengeMain it is the
 * whole hub, in ChallengeList the inner column for coming challenges.
 */
import { Align, addNode, addPart, Button, type Node, type NodeOptions, prefab } from "@/engine";
import {
  amount,
  column,
  everywhere,
  heading,
  headline,
  iconButton,
  inset,
  label,
  picture,
  redDot,
  row,
  scrollArea,
  strong,
} from "@/kit";
import { ArenaEntry } from "@/Logic/Arena/ArenaEntry";
import { ChapterEntry } from "@/Logic/Chapter/ChapterEntry";
import { textRule } from "@/Logic/Utils/TextRule";
import { tab } from "@/Table/table_gen";
import { ChallengeList } from "./ChallengeList";
import { ChallengeMain } from "./ChallengeMain";
import { CELL, challengeCell } from "./challengeCell.part";
import { challengeDeck } from "./challengeDeck.part";
import { challengeFight } from "./challengeFight.part";
import { RaidEntry } from "./RaidEntry";

const { HelpTitleName_Chapter, HelpTitleName_Arenacontest, HelpTitleName_PveBoss } =
  tab.HelpTitleName;

/** The lobby's own bars, above and below. */
const [TOP, BOTTOM] = [88, 98];
/**
 * Width of the arena and raid entries; with the gap of 8 the pair takes 298 + 8 + 298 = 604.
 */
const HALF = 298;
const HEIGHT = 170;

export default prefab(ChallengeMain, { edges: everywhere }, (main, root) => ({
  listnode: addHub(root),
  fightPage: challengeFight(main, { top: TOP, bottom: BOTTOM }),
  deckPage: challengeDeck(main, TOP),
}));

function addHub(root: Node): ChallengeList {
  return addPart(root, ChallengeList, { name: "listnode", edges: everywhere }, (_, hub) => {
    const area = { width: CELL.width, height: 100, spacing: 10, padding: { top: 6, bottom: 30 } };
    const view = scrollArea(hub, area);
    // The height of 100 above is just a start: the edges stretch the view between the lobby's
    // bars. On a hub 1280 high, 1280 - 88 - 98 = 1094 remain.
    view.node.add(Align).edges = { top: TOP, bottom: BOTTOM };
    const { content } = view;
    const placeholder = inset(content, { width: CELL.width, height: 120 });
    label(placeholder, { ...heading, text: "新的挑战即将开放" });
    addChapters(content);
    const pair = row(content, { spacing: 8 });
    addArena(pair);
    addRaid(pair);
    // Evaluated last, so the challenges end up below the entries, and their fields join the
    // placeholder in one object.
    return { placeholder, ...addChallenges(content) };
  });
}

/** The picture of an entry, with its title and the way to its rules. */
function face(root: Node, name: string, title: string, rule: tab.HelpTitleName): void {
  // The picture goes in first, so that title and help button come after it. Positions depend on
  // root.width, which lets wide and half entries share this: at 298 the title starts at 22 - 149 =
  // -127 and the help button is centred at 149 - 36 = 113.
  picture(root, `challenge/${name}`);
  label(root, { ...headline, text: title, x: 22 - root.width / 2, y: 48, align: "left" });
  iconButton(root, "UI/help", {
    x: root.width / 2 - 36,
    y: 50,
    width: 44,
    height: 44,
    click: () => textRule.showRule(rule),
  });
}

function addChapters(parent: Node): void {
  const size = { name: "btnChapters", width: CELL.width, height: HEIGHT };
  addPart(parent, ChapterEntry, size, (it, root) => {
    root.add(Button).onClick = () => it.onClickChapterFight();
    face(root, "chapters", "冒险章节", HelpTitleName_Chapter);
    return {};
  });
}

function addArena(parent: Node): void {
  const size = { name: "btnArena", width: HALF, height: HEIGHT };
  addPart(parent, ArenaEntry, size, (it, root) => {
    root.add(Button).onClick = () => it.onClickArenacontest();
    face(root, "arena", "擂台赛", HelpTitleName_Arenacontest);
    // At 139, 75, which is 10 inside the top right corner; z lifts it above the face.
    return { arenaRed: redDot(root, { x: HALF / 2 - 10, y: HEIGHT / 2 - 10, z: 1 }) };
  });
}

function addRaid(parent: Node): void {
  const size = { name: "btnRaid", width: HALF, height: HEIGHT };
  addPart(parent, RaidEntry, size, (it, root) => {
    root.add(Button).onClick = () => it.onClick();
    face(root, "raid", "恶魔战役", HelpTitleName_PveBoss);
    // Starts at the same left edge as the title, -127, and is anchored there, so longer numbers
    // grow to the right.
    const line = (y: number, options: NodeOptions = {}) =>
      row(root, { x: 22 - HALF / 2, y, anchor: [0, 0.5], spacing: 4, ...options });
    const own = line(6);
    // A row places its children in the order they are added, so the icon and the caption below are
    // made before the amounts that follow them.
    picture(own, "ItemIcon/stamina", { width: 34, height: 34 });
    const week = line(-26);
    label(week, { ...strong, text: "本周" });
    const time = line(-56);
    return {
      pveboss_ownPower: label(own, amount),
      pveboss_weekPower: label(week, amount),
      pveboss_weekTimeLeft: label(time, strong),
    };
  });
}

function addChallenges(parent: Node) {
  const challenges = column(parent, { spacing: 10 });
  const title = (text: string) => {
    const bar = inset(challenges, { width: CELL.width, height: 48 });
    label(bar, { ...strong, text, x: 20 - CELL.width / 2, align: "left" });
  };
  title("英雄挑战");
  // Instantiated here but not attached until addChild, which puts it under the first title and the
  // empty label, before the second title is added.
  const runningNode = challengeCell.instantiate();
  const emptyRunningLabel = addNode(challenges, { width: CELL.width, height: 80 });
  label(emptyRunningLabel, { ...heading, text: "暂无进行中的挑战" });
  challenges.addChild(runningNode.node);
  title("即将开始");
  // The running cell is a finished instance, whereas challengeCell is handed over as the prefab,
  // and the column listnode is still empty.
  return {
    challenges,
    emptyRunningLabel,
    runningNode,
    listnode: column(challenges, { spacing: 10 }),
    challengeCell,
  };
}
