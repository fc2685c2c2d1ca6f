/*
 * Builds an envelope with two animations: the seal beats while it waits, and on opening the seal
 * bursts, the flap goes up and a card rises in front of growing light. Heights are counted from
 * the edge of the opening, so the parts keep their fit when it moves. Only one path is answered;
 * others give null.
 */
import type { SkeletonParts } from "@/engine";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/* An envelope, out of which a golden card comes. */

const { yellow } = palette;
const RED = "#d8383f";
const PAPER = "#fff1c9";
/** Where the envelope has its opening. */
const EDGE = 90;

const inside = drawn(380, 320, (pen) =>
  solid(pen, block(-170, -145, 340, 290, 18), shade(RED, -0.4), [-145, 145]),
);

const front = drawn(380, 320, (pen) => {
  // The upper edge sags in the middle to about -82, from -145 at the sides, so the inside and the
  // card show above it.
  solid(
    pen,
    "M-170 -145Q0 -20 170 -145V127Q170 145 152 145H-152Q-170 145 -170 127Z",
    RED,
    [-145, 145],
  );
  gleam(pen, "M-148 40V110Q-147 122 -134 123H-90", 6);
});

const flap = drawn(380, 190, (pen) =>
  solid(
    pen,
    "M-170 -75H170Q150 -20 40 60Q0 84 -40 60Q-150 -20 -170 -75Z",
    shade(RED, 0.14),
    [-75, 75],
  ),
);

/**
 * The outline of `flap` with y turned around, and darker. Opening fades from one picture to the
 * other between 0.1 and 0.18 instead of turning the flap.
 */
const raised = drawn(380, 190, (pen) =>
  solid(
    pen,
    "M-170 75H170Q150 20 40 -60Q0 -84 -40 -60Q-150 20 -170 75Z",
    shade(RED, -0.2),
    [-75, 75],
  ),
);

const seal = drawn(120, 120, (pen) => {
  solid(pen, round(0, 0, 46), yellow, [-46, 46]);
  sign(pen, "star", 0, 0, yellow, 1.2);
});

const card = drawn(320, 280, (pen) => {
  solid(pen, block(-142, -125, 284, 250, 16), yellow, [-125, 125]);
  pen.box(-128, -111, 256, 222, 10, { fill: PAPER });
});

/**
 * Length of one beat of the seal, which starts and ends at scale 1 so that it can repeat.
 */
const ROUND = 1.6;

/**
 * Both halves of the envelope reach 145 above their middle, so y EDGE - 145 puts their top at
 * EDGE. The card is listed between inside and front and so seems to slide out of the envelope. In
 * `open` it appears at 0.1, when the seal is nearly gone, climbs by 196 and sinks back by 12 to
 * settle.
 */
const envelope = (): SkeletonParts => ({
  bones: {
    body: {},
    light: { y: EDGE + 70, opacity: 0 },
    raised: { parent: "body", y: EDGE + 68, opacity: 0 },
    card: { parent: "body", y: -40, opacity: 0 },
    flap: { parent: "body", y: EDGE - 70 },
    seal: { parent: "body", y: EDGE - 120 },
  },
  pieces: {
    light: { bone: "light", picture: rays(yellow) },
    raised: { bone: "raised", picture: raised },
    inside: { bone: "body", picture: inside, y: EDGE - 145 },
    card: { bone: "card", picture: card },
    front: { bone: "body", picture: front, y: EDGE - 145 },
    flap: { bone: "flap", picture: flap },
    seal: { bone: "seal", picture: seal },
  },
  animations: {
    idle: {
      duration: ROUND,
      bones: {
        seal: [
          { at: 0, scale: 1 },
          { at: ROUND / 2, scale: 1.14 },
          { at: ROUND, scale: 1 },
        ],
      },
    },
    open: {
      duration: 0.5,
      bones: {
        seal: [
          { at: 0, scale: 1, opacity: 1 },
          { at: 0.15, scale: 1.5, opacity: 0 },
        ],
        flap: [
          { at: 0.1, opacity: 1 },
          { at: 0.18, opacity: 0 },
        ],
        raised: [
          { at: 0.1, opacity: 0 },
          { at: 0.18, opacity: 1 },
        ],
        card: [
          { at: 0.1, y: -40, opacity: 1 },
          { at: 0.4, y: EDGE + 66 },
          { at: 0.5, y: EDGE + 54 },
        ],
        light: [
          { at: 0.1, scale: 0.4, opacity: 0 },
          { at: 0.5, scale: 2.2, opacity: 1 },
        ],
      },
    },
  },
});

const redEnvelope: SkeletonKind = (path) => (path === "spine/redEnvelope" ? envelope() : null);

export default redEnvelope;
