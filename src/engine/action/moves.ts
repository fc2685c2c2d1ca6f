import type { Vec2 } from "../geometry";
import type { Action } from "./Action";
import { tween } from "./basics";

/* What is left out stays as it is: `moveTo(0.3, { y: 100 })`. */

const between = (from: number, to: number, progress: number): number =>
  from + (to - from) * progress;

export function moveTo(seconds: number, to: Partial<Vec2>): Action {
  return tween(seconds, (node) => {
    const { x, y } = node;
    return (t) => {
      const nextX = to.x === undefined ? node.x : between(x, to.x, t);
      const nextY = to.y === undefined ? node.y : between(y, to.y, t);
      node.setPosition(nextX, nextY);
    };
  });
}

/**
 * Adds to a number that others may change meanwhile, and keeps what they add.
 * Alone with it, it arrives exactly.
 */
function adder(start: number): (now: number, share: number) => number {
  let last = start;
  return (now, share) => {
    start += now - last;
    last = start + share;
    return last;
  };
}

/** Several of these on one node add up. */
export function moveBy(seconds: number, by: Partial<Vec2>): Action {
  const { x = 0, y = 0 } = by;
  return tween(seconds, (node) => {
    const addX = adder(node.x);
    const addY = adder(node.y);
    return (t) => node.setPosition(addX(node.x, x * t), addY(node.y, y * t));
  });
}

/** A point of the cubic curve that sets out towards `control1` and arrives from `control2`. */
export function bezierPoint(
  from: Vec2,
  control1: Vec2,
  control2: Vec2,
  to: Vec2,
  progress: number,
): Vec2 {
  const rest = 1 - progress;
  const [a, b, c, d] = [
    rest ** 3,
    3 * progress * rest ** 2,
    3 * progress ** 2 * rest,
    progress ** 3,
  ];
  return {
    x: a * from.x + b * control1.x + c * control2.x + d * to.x,
    y: a * from.y + b * control1.y + c * control2.y + d * to.y,
  };
}

export function bezierTo(seconds: number, control1: Vec2, control2: Vec2, to: Vec2): Action {
  return tween(seconds, (node) => {
    const from = node.position;
    return (t) => {
      node.position = bezierPoint(from, control1, control2, to, t);
    };
  });
}

export function scaleTo(seconds: number, x: number, y = x): Action {
  return tween(seconds, (node) => {
    const { scaleX, scaleY } = node;
    return (t) => node.setScale(between(scaleX, x, t), between(scaleY, y, t));
  });
}

/** `x` and `y` are factors. */
export function scaleBy(seconds: number, x: number, y = x): Action {
  return tween(seconds, (node) => {
    const { scaleX, scaleY } = node;
    return (t) => node.setScale(scaleX * between(1, x, t), scaleY * between(1, y, t));
  });
}

/** Degrees, anticlockwise. */
export function rotateTo(seconds: number, angle: number): Action {
  return tween(seconds, (node) => {
    const { angle: from } = node;
    return (t) => {
      node.angle = between(from, angle, t);
    };
  });
}

export function rotateBy(seconds: number, angle: number): Action {
  return tween(seconds, (node) => {
    const add = adder(node.angle);
    return (t) => {
      node.angle = add(node.angle, angle * t);
    };
  });
}

/** `opacity`: 0 to 255. */
export function fadeTo(seconds: number, opacity: number): Action {
  return tween(seconds, (node) => {
    const { opacity: from } = node;
    return (t) => {
      node.opacity = between(from, opacity, t);
    };
  });
}
