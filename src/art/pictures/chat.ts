/*
 * Draws the bubbles of the chat and the medals for a fight that is running or over. All four
 * bubbles come from one path builder, which mirrors the shape for the player's own words and
 * leaves out the tip for the "_more" pictures.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { icon, round, sign, solid } from "../shapes";
import { LINE, palette, SHADOW } from "../style";

const { ink, teal, orange, grey, violet } = palette;

const WIDTH = 84;
const HEIGHT = 70;

/** What somebody says. With a tip it points at the head beside it, for the player's own to the right. */
function speech(color: Color, isOwn: boolean, hasTip: boolean): PictureData {
  const x = (place: number) => (isOwn ? WIDTH - place : place);
  // Mirroring reverses the direction in which the path runs, so the arcs need the opposite sweep
  // flag, or the corners would bend inwards. The tip at 3 moves to 84 - 3 = 81.
  const turn = isOwn ? 0 : 1;
  const corner = (toX: number, toY: number) => `A18 18 0 0 ${turn} ${x(toX)} ${toY}`;
  const path = (tip: string) =>
    `M${x(32)} 4H${x(62)}${corner(80, 22)}V42${corner(62, 60)}H${x(32)}${corner(14, 42)}` +
    `${tip}V22${corner(32, 4)}Z`;
  const outline = { line: ink, lineWidth: 2 * LINE } as const;
  const body = path("");
  const whole = hasTip ? path(`V34L${x(3)} 26L${x(14)} 21`) : body;
  return {
    width: WIDTH,
    height: HEIGHT,
    borders: isOwn ? [24, 36, 36, 28] : [36, 36, 24, 28],
    source(pen) {
      // The shadow takes the body without its tip.
      pen.within(0, SHADOW.height, 1, 0, () =>
        pen.path(body, { ...outline, fill: ink, alpha: SHADOW.alpha }),
      );
      // The fill comes second and covers the inner half of the line, so an outline of LINE remains
      // outside.
      pen.path(whole, outline);
      pen.path(whole, { fill: color });
    },
  };
}

const others = "#ffffff";
const own = shade(teal, 0.68);

/** A medal that tells how far a fight is. */
const medal = (color: Color, draw: (pen: Pen) => void): PictureData =>
  icon((pen) => {
    solid(pen, "M24 56L14 94L30 88L40 98L50 66L60 98L70 88L86 94L76 56Z", violet, [56, 98]);
    solid(pen, round(50, 42, 38), color, [4, 80]);
    draw(pen);
  });

const pictures: Readonly<Record<string, PictureData>> = {
  "Chat/other": speech(others, false, true),
  "Chat/other_more": speech(others, false, false),
  "Chat/own": speech(own, true, true),
  "Chat/own_more": speech(own, true, false),
  "Chat/fight_running": medal(orange, (pen) => {
    // The same sword twice, a quarter turn apart, gives a cross.
    for (const angle of [0, 90])
      pen.within(50, 42, 1, angle, () => sign(pen, "sword", 0, 0, orange, 1.2));
  }),
  "Chat/fight_over": medal(grey, (pen) => sign(pen, "check", 50, 42, grey, 1.1)),
};

export default pictures;
