/*
 * Lays out the two bracket screens. Both get the same tree from `bracket`: four outer pairings,
 * two in the middle round, one inner, and the winner's place at the centre. The builders work from
 * the whole to the parts, `bracket` to `pairing` to `place` and `way`, and each returns the nodes
 * that its component expects as fields. `outNode` adds a strip of zone tabs with an arrow at
 * either end.
 */
import { palette } from "@/art/style";
import { addNode, addPart, Button, type Node, prefab, ToggleGroup, type Vec2 } from "@/engine";
import {
  amount,
  button,
  caption,
  iconButton,
  inset,
  label,
  picture,
  playerCard,
  row,
  scrollArea,
  strong,
  tab,
  template,
} from "@/kit";
import { ChampionNodeScript } from "./ChampionNodeScript";
import { OutNodeScript } from "./OutNodeScript";
import { PeakMatch_VSGroup } from "./PeakMatch_VSGroup";
import { PeakMatchPlayerItem } from "./PeakMatchPlayerItem";

const HEAD = 76;
/** Of the head above the middle of its place, with the name below. */
const RISE = 14;

/** How far the players of each round stand from the middle, above and below it. */
const ROUNDS = [318, 206, 111] as const;

/**
 * Only a template: the card itself is made by the item when its first player comes, so an empty
 * place has none.
 */
const head = template((to) => playerCard(to, { y: RISE, size: HEAD }));

/** A place in the bracket; empty, it names the round. */
function place(parent: Node, { x, y }: Vec2, round: string): PeakMatchPlayerItem {
  // Above the lines, which are given no z, and below the bet button with its 2.
  const size = { x, y, width: 142, height: 108, z: 1 };
  return addPart(parent, PeakMatchPlayerItem, size, (it, root) => {
    root.add(Button).onClick = () => it.onCheckRole();
    const emptyNode = addNode(root);
    inset(emptyNode, { y: RISE, width: HEAD, height: HEAD });
    label(emptyNode, { ...caption, text: round, y: RISE });
    const name = { ...strong, y: -39, width: 138, height: 26, fontSize: 19 } as const;
    label(emptyNode, { ...name, text: "虚位以待", color: palette.softText });
    const frame = { y: RISE, width: HEAD + 24, height: HEAD + 24 };
    const df_liangkuang = picture(root, "PeakMatch/won", frame).node;
    const playerNode = addNode(root);
    return {
      emptyNode,
      playerNode,
      df_liangkuang,
      headPrefab: head,
      lbName: label(playerNode, name),
      df_tbshibai: picture(root, "PeakMatch/out", frame).node,
      betIcon: picture(root, "ItemIcon/peak_coin", { x: 36, y: 44, width: 40, height: 40 }).node,
    };
  });
}

/** Across to where the next place is, and on to it. */
function way(parent: Node, from: Vec2, to: Vec2, color: string): Node {
  // From (-225, 332) to (-150, 220), dx is 75 and dy -112. The level piece is centred at x -187.5
  // and is 83 wide, the upright one stands at x -150, centred at y 276 and 112 high. The 8 added
  // to the width is the thickness of the line and fills the corner.
  const node = addNode(parent);
  const line = { color, width: 8, height: 8 };
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  // The inner pairing stands straight above and below the centre, so it needs no level piece.
  if (dx !== 0)
    picture(node, "UI/popImg", { ...line, x: from.x + dx / 2, y: from.y, width: Math.abs(dx) + 8 });
  picture(node, "UI/popImg", { ...line, x: to.x, y: from.y + dy / 2, height: Math.abs(dy) });
  return node;
}

interface Pairing {
  round: string;
  players: readonly [Vec2, Vec2];
  /** Where the winner goes. */
  next: Vec2;
  /** Where bets are taken. */
  bet: Vec2;
}

function pairing(parent: Node, { round, players, next, bet }: Pairing): PeakMatch_VSGroup {
  return addPart(parent, PeakMatch_VSGroup, {}, (it, root) => {
    const [one, other] = players;
    // Both ends are raised by `RISE`, so the lines join the heads and not the middles of the
    // places.
    const to = { x: next.x, y: next.y + RISE };
    const line = ({ x, y }: Vec2, color: string) => way(root, { x, y: y + RISE }, to, color);
    // Both dim lines are laid first and stay visible; the yellow ones follow the same ways, and
    // the group switches them on for a winner.
    for (const player of players) line(player, palette.inset);
    return {
      winerline0: line(one, palette.yellow),
      winerline1: line(other, palette.yellow),
      players: players.map((at) => place(root, at, round)),
      df_jingcai: button(root, "竞猜", {
        ...bet,
        name: "bet",
        z: 2,
        width: 74,
        height: 44,
        fontSize: 19,
        color: "green",
        click: () => it.onClickBet(),
      }),
    };
  });
}

/** Eight players at the outside, and the winner in the middle. `rounds`: from there inwards. */
function bracket(root: Node, rounds: readonly [string, string, string, string]) {
  const middle = addNode(root, { y: -52 });
  const [outer, mid, inner] = ROUNDS;
  const sides = [1, -1];
  // The order has to match `outSideList`, which is dealt out by index: upper left, upper right,
  // lower left, lower right.
  const outsideNode = sides.flatMap((side) =>
    [-150, 150].map((x) => {
      // For the upper left, the places are at x -225 and -75 with y 318, and the winner goes to
      // (-150, 206), where `minNode` has its place. Heads of 76 leave 74 free between them, just
      // the width of the bet button, which therefore sits at their height.
      const y = side * outer;
      return pairing(middle, {
        round: rounds[0],
        players: [
          { x: x - 75, y },
          { x: x + 75, y },
        ],
        next: { x, y: side * mid },
        bet: { x, y: y + RISE },
      });
    }),
  );
  // The upper pairing comes first, as `midList` is dealt out by index too.
  const minNode = sides.map((side) => {
    const y = side * mid;
    return pairing(middle, {
      round: rounds[1],
      players: [
        { x: -150, y },
        { x: 150, y },
      ],
      next: { x: 0, y: side * inner },
      bet: { x: 0, y: y + RISE },
    });
  });
  // Its bet button can't stand between the players, where the winner's place is. That place
  // reaches to x 71, and the button, 74 wide around 118, begins at 81.
  const innerNode = pairing(middle, {
    round: rounds[2],
    players: [
      { x: 0, y: inner },
      { x: 0, y: -inner },
    ],
    next: { x: 0, y: 0 },
    bet: { x: 118, y: 0 },
  });
  const timeNode = row(root, { y: 354, spacing: 6 });
  return {
    outsideNode,
    minNode,
    innerNode,
    winerItem: place(middle, { x: 0, y: 0 }, rounds[3]),
    timeNode,
    lbdes: label(timeNode, strong),
    timeleft: label(timeNode, amount),
  };
}

export const outNode = prefab(OutNodeScript, {}, (it, root) => {
  const y = 406;
  const strip = { y, width: 470, height: 56, kind: "row", spacing: 8 } as const;
  const togScrollView = scrollArea(root, strip);
  // Makes the tabs exclude one another, so one zone is chosen at a time.
  togScrollView.content.add(ToggleGroup);
  const arrow = { y, width: 48, height: 48 };
  // Eight zones of eight players make the 64. One is left of each, and these are the eight with
  // whom the champion bracket begins.
  return {
    ...bracket(root, ["64强", "32强", "16强", "8强"]),
    togScrollView,
    togGroup: [..."一二三四五六七八"].map((zone) =>
      tab(togScrollView.content, `${zone} 组`, {
        width: 110,
        height: 54,
        click: () => it.onTogEvent(),
      }),
    ),
    leftDir: iconButton(root, "UI/arrow", {
      ...arrow,
      x: -266,
      angle: 180,
      click: () => togScrollView.scrollTo("left", 0.2),
    }),
    RightDir: iconButton(root, "UI/arrow", {
      ...arrow,
      x: 266,
      click: () => togScrollView.scrollTo("right", 0.2),
    }),
  };
});

export const championNode = prefab(ChampionNodeScript, {}, (_, root) =>
  bracket(root, ["8强", "4强", "2强", "冠军"]),
);
