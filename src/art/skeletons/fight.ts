/*
 * Builds the short effects of a fight: hits, shots, banners, words, puddles, waves and the strikes
 * of a raid's boss. `fightFigures` takes a name from the path; numbered shots go to `shot`, others
 * to the table `figures`, whose functions build on request. Most effects are put together from a
 * few helpers: `drawn` makes a picture, `single` and `moving` make a skeleton with one bone, and
 * `strike` makes a ring with sparks. `drawn` and some pictures are exported for use elsewhere.
 */
import {
  type BoneFrame,
  type Color,
  type Movement,
  type Pen,
  Picture,
  type SkeletonParts,
} from "@/engine";
import { shotOf } from "../heroes/shots";
import coins from "../pictures/coins";
import { shade } from "../shade";
import { gleam, round, sign, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { burst, rays } from "./bursts";

/* What flashes up on the board. All of it is short and clear: there may be twenty at a time. */

const { ink } = palette;

/**
 * Moves the pen's origin to the middle of the picture, so drawings run from minus half to plus
 * half of its width and height. What goes beyond that has no room on the sheet.
 */
export const drawn = (width: number, height: number, draw: (pen: Pen) => void): Picture =>
  new Picture({
    width,
    height,
    source: (pen) => pen.within(width / 2, height / 2, 1, 0, () => draw(pen)),
  });

/**
 * The radius leaves half a line's width free at the edge: with 160 and 16 it is 64, the stroke
 * reaches 72, and the sheet ends at 80. `line` has to stay below half of `size`, or no radius is
 * left.
 */
export const ring = (color: Color, size = 160, line = 16): Picture =>
  drawn(size, size, (pen) => {
    const radius = size / 2 - line;
    pen.ellipse(0, 0, radius, radius, { line: shade(color, 0.5), lineWidth: line });
    pen.ellipse(0, 0, radius, radius, { line: "#ffffff", lineWidth: line / 3 });
  });

/**
 * Its points reach 16 from the middle, on a sheet that ends at 18.
 */
const spark = (color: Color): Picture =>
  drawn(36, 36, (pen) => {
    const shape = "M0 -16L5 -5L16 0L5 5L0 16L-5 5L-16 0L-5 -5Z";
    pen.path(shape, { fill: shade(color, 0.4) });
  });

/** One picture that moves by itself. */
const single = (
  picture: Picture,
  animations: Readonly<Record<string, Movement>>,
): SkeletonParts => ({
  bones: { it: {} },
  pieces: { it: { bone: "it", picture } },
  animations,
});

/**
 * Moves the bone `it`, the name that `single` gives to its bone. A skeleton with other names needs
 * its movement written out.
 */
const moving = (duration: number, it: readonly BoneFrame[]): Movement => ({
  duration,
  bones: { it },
});

/**
 * Six directions 60 degrees apart, as steps of length 1. The extra 0.3 radians, about 17 degrees,
 * keep them all off the exact horizontal and vertical.
 */
const directions = Array.from({ length: 6 }, (_, i) => {
  const angle = (i / 6) * 2 * Math.PI + 0.3;
  return { x: Math.cos(angle), y: Math.sin(angle) };
});

/** A ring that opens, and sparks. */
function strike(color: Color, seconds = 0.32, picture = spark(color)): SkeletonParts {
  // Names and frames are made together here, and the bones and pieces below take their names from
  // this list, so the three can't drift apart. All times are shares of `seconds`: with 0.32 the
  // sparks are largest at 0.192 and gone at 0.32.
  const sparks = directions.map(({ x, y }, i): [string, readonly BoneFrame[]] => [
    `spark${i}`,
    [
      { at: 0, x: 0, y: 0, scale: 0.4, opacity: 1 },
      { at: seconds * 0.6, x: 95 * x, y: 95 * y, scale: 1.3 },
      { at: seconds, x: 115 * x, y: 105 * y, scale: 0.3, opacity: 0 },
    ],
  ]);
  // The ring's radius of 64 grows from 16 to 80 on the board, while the sparks end beyond it, at
  // up to 115.
  const opening: readonly BoneFrame[] = [
    { at: 0, scale: 0.25, opacity: 1 },
    { at: seconds, scale: 1.25, opacity: 0 },
  ];
  const idle = { duration: seconds, bones: { ring: opening, ...Object.fromEntries(sparks) } };
  return {
    bones: { ring: {}, ...Object.fromEntries(sparks.map(([name]) => [name, {}])) },
    pieces: {
      ring: { bone: "ring", picture: ring(color) },
      ...Object.fromEntries(sparks.map(([name]) => [name, { bone: name, picture }])),
    },
    animations: { idle },
  };
}

/** Rises and goes, such as a coin or an arrow. */
const rising = (picture: Picture): SkeletonParts =>
  single(picture, {
    idle: moving(0.7, [
      { at: 0, y: 0, scale: 0.3, opacity: 1 },
      { at: 0.15, scale: 1.15 },
      { at: 0.25, scale: 1 },
      { at: 0.45, y: 90, opacity: 1 },
      { at: 0.7, y: 130, opacity: 0 },
    ]),
  });

const arrow = (color: Color): Picture =>
  drawn(110, 130, (pen) => solid(pen, "M0 -56L46 -6H20V50H-20V-6H-46Z", color, [-56, 50], 6));

/** Turns for as long as it is there. */
const turning = (picture: Picture, seconds = 0.6): SkeletonParts =>
  single(picture, {
    idle: moving(seconds, [
      { at: 0, angle: 0, toNext: "linear" },
      { at: seconds, angle: -360 },
    ]),
  });

/** Turns, or flies as it is. */
function shot(hero: number): SkeletonParts {
  // The hero's drawing is enlarged by 1.2 on a sheet that ends at 55, so it can reach about 45
  // from the middle before it is cut off.
  const { draw, whirls } = shotOf(hero);
  const picture = drawn(110, 110, (pen) => pen.within(0, 0, 1.2, 0, () => draw(pen)));
  // A shot that doesn't whirl still gets an `idle` movement, with no frames, so both sorts can be
  // played by the same name.
  return whirls ? turning(picture) : single(picture, { idle: moving(1, []) });
}

/**
 * The picture is looked up when `gold` is asked for, not on loading, so a missing entry throws
 * only then.
 */
const coin = (): Picture => {
  const data = coins["ItemIcon/gold"];
  if (!data) throw new Error("There is no gold");
  return new Picture(data);
};

/** The money of a fight. */
export const silver = (pen: Pen): void => {
  // The pair is the top and bottom of the shape: a circle of radius 40 around -3 runs from -43 to
  // 37. A shape that is moved or resized needs its pair changed too.
  solid(pen, round(0, -3, 40), "#b9c9ee", [-43, 37], 6);
  pen.ellipse(0, -3, 29, 29, { fill: "#8fa4d8" });
  sign(pen, "bolt", 0, -3, "#8fa4d8", 1);
};

/**
 * Drawn twice, first wide and dark, then half as wide in red, which leaves a dark edge of 4.5 on
 * both sides of every line. The figures `mark` and `aim` share this one picture.
 */
const aim = drawn(200, 200, (pen) => {
  for (const [line, lineWidth] of [
    [ink, 18],
    [palette.red, 9],
  ] as const) {
    pen.ellipse(0, 0, 66, 66, { line, lineWidth });
    pen.path("M0 -92V-46M0 92V46M-92 0H-46M92 0H46", { line, lineWidth });
  }
});

/** Comes down on its place and beats there. */
const marking = moving(1, [
  { at: 0, scale: 1.8, opacity: 0, angle: 0 },
  { at: 0.2, scale: 1, opacity: 1 },
  { at: 0.5, scale: 1.12 },
  { at: 0.8, scale: 1, opacity: 1 },
  { at: 1, scale: 0.7, opacity: 0, angle: 90 },
]);

/**
 * Allows a square of `size` for each character and 30 around them: three characters at 110 get a
 * sheet of 390 by 170. The wide dark outline comes first, because drawn afterwards it would cover
 * the letters.
 */
export const word = (text: string, color: Color, size: number): Picture =>
  drawn(size * text.length + 60, size + 60, (pen) => {
    pen.text(text, 0, 0, size, { line: ink, lineWidth: 26 });
    pen.text(text, 0, 0, size, { fill: color, line: "#ffffff", lineWidth: 4 });
  });

/** A ribbon across the whole screen, on which a name will stand. */
export const ribbon = (color: Color): Picture =>
  drawn(700, 150, (pen) => {
    // The dark shape is 8 higher and 8 lower than the colored one, which makes the edge. The last,
    // pale strip lies along one long side, within the color.
    pen.path("M-350 -46L350 -66V46L-350 66Z", { fill: ink });
    pen.path("M-350 -38L350 -58V38L-350 58Z", { fill: color });
    pen.path("M-350 -30L350 -50V-38L-350 -18Z", { fill: "#ffffff", alpha: 0.25 });
  });

/**
 * Comes from one side, rests from 0.3 to 2 and leaves on the other. The ribbon is 700 wide, so a
 * start at -700 puts it just clear of its resting place.
 */
const slideIn = (from: number, y: number): readonly BoneFrame[] => [
  { at: 0, x: from, y },
  { at: 0.3, x: 0 },
  { at: 2, x: 0 },
  { at: 2.3, x: -from, y },
];

/**
 * The word between the ribbons starts at 0.3, once both have arrived, and shrinks away from 2,
 * when they leave. A change to the times in `slideIn` has to be made here as well.
 */
const presentation = (between: string, other: Color): SkeletonParts => ({
  bones: { text1: {}, text2: {}, versus: { opacity: 0 } },
  pieces: {
    top: { bone: "text1", picture: ribbon(other) },
    bottom: { bone: "text2", picture: ribbon(palette.blue) },
    versus: { bone: "versus", picture: word(between, palette.yellow, 130) },
  },
  animations: {
    idle: {
      duration: 2.3,
      bones: {
        text1: slideIn(-700, 120),
        text2: slideIn(700, -120),
        versus: [
          { at: 0.3, scale: 3, opacity: 0 },
          { at: 0.5, scale: 1, opacity: 1 },
          { at: 0.6, scale: 1.15 },
          { at: 0.7, scale: 1 },
          { at: 2, scale: 1, opacity: 1 },
          { at: 2.2, scale: 0.4, opacity: 0 },
        ],
      },
    },
  },
});

/** Dust and light under a tower that comes, or is merged. */
function build(): SkeletonParts {
  // Takes over ring and sparks from `strike` and plays them under two other names. The 0.45
  // seconds given here must match both durations below.
  const { bones, pieces, animations } = strike(palette.yellow, 0.45);
  const light: readonly BoneFrame[] = [
    { at: 0, scale: 0.3, opacity: 1, angle: 0 },
    { at: 0.2, scale: 1.8, opacity: 1 },
    { at: 0.45, scale: 2.1, opacity: 0, angle: 40 },
  ];
  const idle = animations.idle?.bones ?? {};
  // `light` is a piece in both movements, but its bone rests at opacity 0 and has frames in
  // `synthetise_0` alone, so it stays hidden in `appear_0`. It comes first among the pieces to lie
  // behind the ring.
  return {
    bones: { ...bones, light: { opacity: 0 } },
    pieces: { light: { bone: "light", picture: rays(palette.yellow) }, ...pieces },
    animations: {
      appear_0: { duration: 0.45, bones: idle },
      synthetise_0: { duration: 0.45, bones: { ...idle, light } },
    },
  };
}

/** A wave of the lord's, over its half of the board. */
const wave = single(ring(palette.yellow, 420, 30), {
  idle: moving(0.8, [
    { at: 0, scale: 0.1, opacity: 1 },
    { at: 0.5, scale: 1.5, opacity: 0.9 },
    { at: 0.8, scale: 2, opacity: 0 },
  ]),
});

/**
 * Widens while it flattens, 1.06 by 0.94, and ends as it began, so it can go on without a jerk.
 */
const puddle = (color: Color): SkeletonParts =>
  single(
    drawn(160, 90, (pen) => {
      solid(
        pen,
        "M-70 4Q-66 -30 -30 -28Q0 -42 30 -28Q72 -26 70 6Q60 34 20 28Q-20 42 -40 26Q-74 30 -70 4Z",
        color,
        [-38, 36],
      );
      gleam(pen, "M-48 -6Q-36 -18 -18 -16", 6);
    }),
    {
      idle: moving(1.2, [
        { at: 0, scaleX: 1, scaleY: 1 },
        { at: 0.6, scaleX: 1.06, scaleY: 0.94 },
        { at: 1.2, scaleX: 1, scaleY: 1 },
      ]),
    },
  );

/** The middles of the lanes of a half, from the middle of its shore. */
const hearths: readonly (readonly [x: number, y: number])[] = [
  [-120, -86],
  [120, -86],
  [0, -86],
  [-244, -170],
  [244, -170],
  [-244, -300],
  [244, -300],
  [-180, -86],
  [180, -86],
  [-60, -86],
  [60, -86],
];

/** A sea of fire on the road. It grows in three steps, and looks the same upside down. */
function flames(): SkeletonParts {
  // One picture serves all the fires; just the scale of their bones differs.
  const ember = drawn(76, 60, (pen) => {
    const glow =
      "M-32 0Q-30 -18 -14 -16Q0 -28 14 -16Q30 -18 32 0Q30 18 14 16Q0 28 -14 16Q-30 18 -32 0Z";
    pen.path(glow, { fill: "#f5612d", alpha: 0.75 });
    pen.ellipse(0, 0, 19, 11, { fill: palette.yellow, alpha: 0.9 });
    pen.ellipse(0, 0, 8, 4, { fill: "#fff6cf" });
  });
  // Lights the first `count` places of `hearths`, so the order of that table decides what burns at
  // each step: 3 places, then 7, then all 11. The rest have no frames and keep their opacity of 0.
  const burning = (count: number, size: number): Movement => ({
    duration: 1.2,
    bones: Object.fromEntries(
      hearths.slice(0, count).map((_, i): [string, readonly BoneFrame[]] => {
        // Neighbors in the list swell in turn. With a size of 0.6 the even ones go from 0.6 to
        // 0.72 and back, the odd ones from 0.72 to 0.6 and back.
        const [low, high] = i % 2 === 0 ? [size, 1.2 * size] : [1.2 * size, size];
        return [
          `fire${i}`,
          [
            { at: 0, scale: low, opacity: 1 },
            { at: 0.6, scale: high },
            { at: 1.2, scale: low, opacity: 1 },
          ],
        ];
      }),
    ),
  });
  return {
    bones: Object.fromEntries(hearths.map(([x, y], i) => [`fire${i}`, { x, y, opacity: 0 }])),
    pieces: Object.fromEntries(
      hearths.map((_, i) => [`fire${i}`, { bone: `fire${i}`, picture: ember }]),
    ),
    animations: {
      "1jie": burning(3, 0.6),
      "2jie": burning(7, 0.75),
      "3jie": burning(hearths.length, 0.9),
    },
  };
}

/** Cells that a raid's boss strikes, from the middle: one, a row of the board, or a column. */
function raidStrike(): SkeletonParts {
  // Places count from the cell in the middle, 80 apart, which is also the size of the picture. The
  // red boxes are 72 wide, so at scale 1 a gap of 8 stays between neighbors.
  const cells: Readonly<Record<string, readonly [x: number, y: number]>> = {
    middle: [0, 0],
    left: [-80, 0],
    right: [80, 0],
    farLeft: [-160, 0],
    farRight: [160, 0],
    upper: [0, 80],
    lower: [0, -80],
  };
  const picture = drawn(80, 80, (pen) => {
    pen.box(-36, -36, 72, 72, 12, { fill: palette.red, alpha: 0.55 });
    pen.path("M4 -30L-20 4H-2L-8 30L20 -6H2Z", { fill: palette.yellow, line: ink, lineWidth: 4 });
  });
  // The names have to be keys of `cells`. They are plain strings here, so the compiler doesn't
  // notice one that has no bone.
  const striking = (...names: string[]): Movement => ({
    duration: 0.9,
    bones: Object.fromEntries(
      names.map((name): [string, readonly BoneFrame[]] => [
        name,
        [
          { at: 0, scale: 0.3, opacity: 0 },
          { at: 0.12, scale: 1.15, opacity: 1 },
          { at: 0.25, scale: 1 },
          { at: 0.65, scale: 1, opacity: 1 },
          { at: 0.9, scale: 1.2, opacity: 0 },
        ],
      ]),
    ),
  });
  // Bones exist for all the cells at opacity 0, and a movement shows those it names. `idle_hang`
  // covers five cells side by side, `idle_lie` three above each other.
  return {
    bones: Object.fromEntries(
      Object.entries(cells).map(([name, [x, y]]) => [name, { x, y, opacity: 0 }]),
    ),
    pieces: Object.fromEntries(Object.keys(cells).map((bone) => [bone, { bone, picture }])),
    animations: {
      idle: striking("middle"),
      idle_hang: striking("middle", "left", "right", "farLeft", "farRight"),
      idle_lie: striking("middle", "upper", "lower"),
    },
  };
}

/** What it throws, alone or at many cells. */
const raidBolt = (): SkeletonParts => {
  // The scale stands in both frames, so the bolt keeps its size while it makes one full turn. The
  // two movements differ in nothing else.
  const spin = (scale: number): Movement =>
    moving(0.5, [
      { at: 0, angle: 0, scale, toNext: "linear" },
      { at: 0.5, angle: -360, scale },
    ]);
  return single(
    drawn(90, 90, (pen) => {
      pen.ellipse(0, 0, 40, 40, { fill: palette.orange, alpha: 0.4 });
      solid(pen, round(0, 0, 28), palette.orange, [-28, 28]);
      pen.path("M-14 -6Q0 -20 14 -6Q6 -4 4 8Q-8 8 -14 -6Z", { fill: palette.yellow });
    }),
    { idle: spin(0.8), idle2: spin(1.2) },
  );
};

/** Waves over a whole half, from the middle of its shore. */
const roar = (): SkeletonParts => {
  // Three waves share this picture and start 0.2 apart. The last begins at 0.4 and has faded at
  // 1.2, so all are over before the movement ends at 1.3.
  const picture = ring(palette.yellow, 420, 24);
  const waves = [0, 1, 2];
  return {
    bones: Object.fromEntries(waves.map((i) => [`wave${i}`, { y: -230, opacity: 0 }])),
    pieces: Object.fromEntries(waves.map((i) => [`wave${i}`, { bone: `wave${i}`, picture }])),
    animations: {
      idle: {
        duration: 1.3,
        bones: Object.fromEntries(
          waves.map((i) => [
            `wave${i}`,
            [
              { at: 0.2 * i, scale: 0.1, opacity: 0 },
              { at: 0.2 * i + 0.05, opacity: 1 },
              { at: 0.2 * i + 0.8, scale: 1.5, opacity: 0 },
            ],
          ]),
        ),
      },
    },
  };
};

/** What each lord's skill is called. */
const skillNames: Readonly<Record<number, string>> = {
  20001: "震地怒吼",
  20002: "战旗飘扬",
  20003: "森林苏醒",
  20004: "滔天巨浪",
  20005: "凤火重生",
};

/**
 * Shared by the lords' ribbon and words, which are separate skeletons and have to keep the same
 * time.
 */
const SHOWS = 1.6;

/**
 * The ribbon rests from 0.25 to 1.35. The words in `lordText` come at 0.2 to 0.35 and fade from
 * 1.3 to 1.5, so they are gone just before the ribbon is.
 */
const acrossScreen = (from: number): Movement =>
  moving(SHOWS, [
    { at: 0, x: from },
    { at: 0.25, x: 0 },
    { at: SHOWS - 0.25, x: 0 },
    { at: SHOWS, x: -from },
  ]);

/**
 * Both ribbons hang from `it`, which does the sliding, and each movement reveals one of them with
 * a single frame. `idle1` brings the own one in from -700, `idle2` the other from 700.
 * `lord_banner` hands out this same object each time, so whoever gets it must not change it.
 */
const lordBanner: SkeletonParts = {
  bones: { it: {}, own: { parent: "it", opacity: 0 }, other: { parent: "it", opacity: 0 } },
  pieces: {
    own: { bone: "own", picture: ribbon(palette.blue) },
    other: { bone: "other", picture: ribbon(palette.red) },
  },
  animations: {
    idle1: {
      duration: SHOWS,
      bones: { ...acrossScreen(-700).bones, own: [{ at: 0, opacity: 1 }] },
    },
    idle2: {
      duration: SHOWS,
      bones: { ...acrossScreen(700).bones, other: [{ at: 0, opacity: 1 }] },
    },
  },
};

/** Each lord's words are hidden but in the animations named after it. */
function lordText(): SkeletonParts {
  const ids = Object.keys(skillNames);
  // Moves the bone of one lord and leaves the others at their opacity of 0.
  const pop = (id: string): Movement => ({
    duration: SHOWS,
    bones: {
      [`it${id}`]: [
        { at: 0.2, scale: 2, opacity: 0 },
        { at: 0.35, scale: 1, opacity: 1 },
        { at: SHOWS - 0.3, opacity: 1 },
        { at: SHOWS - 0.1, opacity: 0 },
      ],
    },
  });
  // All the names derive from the keys of `skillNames`: lord 20001 has the bone and piece
  // `it20001` and the movements `20001_own` and `20001_other`, which are alike. A new lord needs
  // just an entry there.
  return {
    bones: Object.fromEntries(ids.map((id) => [`it${id}`, { x: 60, opacity: 0 }])),
    pieces: Object.fromEntries(
      ids.map((id) => {
        const picture = word(skillNames[Number(id)] ?? "", palette.highlight, 62);
        return [`it${id}`, { bone: `it${id}`, picture }];
      }),
    ),
    animations: Object.fromEntries(
      ids.flatMap((id) => [
        [`${id}_own`, pop(id)],
        [`${id}_other`, pop(id)],
      ]),
    ),
  };
}

/** He throws snow at all at once. */
const SNOWMAN = 12020;

/**
 * The keys are the last part of a path, as in "spine/fight/build". The values are functions, so a
 * figure is put together when it is asked for.
 */
const figures: Readonly<Record<string, () => SkeletonParts>> = {
  // Lands slightly too small, settles, stands until 0.75 and then grows as it fades.
  begin: () =>
    single(word("开始！", palette.yellow, 110), {
      idle: moving(1, [
        { at: 0, scale: 2.4, opacity: 0 },
        { at: 0.2, scale: 0.9, opacity: 1 },
        { at: 0.3, scale: 1 },
        { at: 0.75, scale: 1, opacity: 1 },
        { at: 1, scale: 1.3, opacity: 0 },
      ]),
    }),
  players: () => presentation("VS", palette.red),
  partners: () => presentation("合作", palette.orange),
  lord_banner: () => lordBanner,
  lord_text: lordText,
  build,
  mana: () => rising(drawn(100, 100, silver)),
  // Narrowing to 0.3 and widening again makes the flat picture look like a coin turning about its
  // upright axis.
  gold: () =>
    single(coin(), {
      idle: moving(0.8, [
        { at: 0, scaleX: 1, scaleY: 1 },
        { at: 0.4, scaleX: 0.3, scaleY: 1.05 },
        { at: 0.8, scaleX: 1, scaleY: 1 },
      ]),
    }),
  strength: () => rising(arrow(palette.green)),
  level_up: () => rising(arrow(palette.yellow)),
  hurry: () => turning(ring(palette.green, 120, 10), 0.5),
  orb: () =>
    turning(
      drawn(90, 90, (pen) => {
        solid(pen, round(0, 0, 25), palette.violet, [-25, 25]);
        gleam(pen, "M-14 -8Q-10 -17 0 -17", 6);
      }),
      0.8,
    ),
  /** Where shots strike, by what their heroes are good at. */
  hit_attack: () => strike(palette.yellow),
  hit_area: () => strike(palette.orange),
  hit_control: () => strike("#7fe3ff"),
  hit_support: () => strike(palette.green),
  hit_merge: () => strike(palette.violet),
  mark: () => single(aim, { idle: marking }),
  aim: () => turning(aim),
  shield: () =>
    turning(
      drawn(90, 90, (pen) => {
        solid(pen, round(0, 0, 37), palette.blue, [-37, 37]);
        const line = "M0 -22L19 -14V2Q18 14 0 23Q-18 14 -19 2V-14Z";
        pen.path(line, { fill: "#ffffff", line: shade(palette.blue, -0.4), lineWidth: 4 });
      }),
      2,
    ),
  glob: () =>
    turning(drawn(80, 80, (pen) => solid(pen, round(0, 0, 30, 26), palette.teal, [-26, 26]))),
  // The snowman's own shot takes the place of the sparks, and 0.7 seconds give it more time to be
  // seen than the usual 0.32.
  snow: () =>
    strike(
      "#bfeaff",
      0.7,
      drawn(60, 60, (pen) => shotOf(SNOWMAN).draw(pen)),
    ),
  splat: () => strike(palette.teal, 0.5),
  flames,
  roar,
  vanish: () => strike(palette.violet, 0.4),
  change: () => burst({ color: palette.violet }),
  wood: () => burst({ color: palette.orange }),
  sniped: () => strike(palette.red, 0.5),
  missed: () => strike(palette.grey, 0.4),
  poison: () => strike("#8fdc4a", 0.5),
  born_red: () => strike(palette.red, 0.5),
  born_blue: () => strike(palette.blue, 0.5),
  pond: () => puddle("#8fdc4a"),
  slime: () => puddle(palette.teal),
  raid_bolt: raidBolt,
  raid_strike: raidStrike,
  // Hands out one skeleton made on loading, unlike `fire`, which draws its ring on each call.
  shockwave: () => wave,
  fire: () => turning(ring(palette.orange, 420, 40), 3),
};

const fightFigures: SkeletonKind = (path) => {
  // Takes exactly one name after the folder; a path with a further slash doesn't match and ends in
  // null.
  const [, name = ""] = /^spine\/fight\/(\w+)$/.exec(path) ?? [];
  // "shot_12020" gives the digits "12020". They are still text when tested below, so even "0"
  // counts as a hero and goes to `shot`, and the table isn't asked.
  const [, hero] = /^shot_(\d+)$/.exec(name) ?? [];
  return hero ? shot(Number(hero)) : (figures[name]?.() ?? null);
};

export default fightFigures;
