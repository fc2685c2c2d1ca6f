import {
  addNode,
  call,
  delay,
  fadeTo,
  Label,
  moveBy,
  type Node,
  parallel,
  type RunningAction,
  runAction,
  sequence,
  stopActions,
  tweenNumber,
  type Vec2,
} from "@/engine";
import { FightZIndex } from "@/Logic/Fight/Config.rules";
import { FontChangeAction } from "@/Logic/Fight/CustomActions";

/** Runs the number on a label to another one, at an even pace. */
export function ScrollNum(
  label: Label,
  duration: number,
  target: number,
  start?: number,
): RunningAction {
  if (start !== undefined) label.text = start;
  const show = (value: number) => {
    label.text = Math.floor(value);
  };
  return runAction(label.node, tweenNumber(duration, Number(label.text), target, show));
}

/** Counts the number on a node's label up. When there is nothing to count, only `onDone` runs. */
export function setTextWithAction(
  node: Node | null | undefined,
  newNum: number,
  oldNum: number,
  duration = 0.5,
  onDone?: () => void,
): void {
  if (!node?.get(Label)) return;
  if (oldNum >= newNum) {
    onDone?.();
    return;
  }
  stopActions(node);
  runAction(node, new FontChangeAction(oldNum, newNum, duration, onDone));
}

/** Says above the board what has become stronger. */
export function createActionLable(
  parent: Node | null | undefined,
  position: Vec2,
  attack: boolean,
  attackSpeed: boolean,
  critical: boolean,
  criticalRate: boolean,
): void {
  const text =
    (attack && "攻击增加") ||
    (attackSpeed && "攻速增加") ||
    (critical && "暴击增加") ||
    (criticalRate && "暴击率增加");
  if (!text || !parent) return;
  console.log(`创建地板飘字: ${text}`);
  const { x, y } = position;
  const node = addNode(parent, { x, y: y + 2, z: FightZIndex.Tips, color: "#50fa64" });
  const label = node.add(Label);
  label.setStyle({ fontSize: 16, lineHeight: 16, outline: { color: "#000000", width: 2 } });
  label.text = text;
  runAction(
    node,
    sequence(
      delay(0.5),
      moveBy(0.5, { y: 20 }),
      parallel(fadeTo(0.08, 0), moveBy(0.08, { y: 18 })),
      call(() => node.destroy()),
    ),
  );
}
