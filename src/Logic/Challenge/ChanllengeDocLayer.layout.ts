/*
 * Lays out the popup with a challenge's rules: a picture that carries the title, and a
 * left-aligned text. ChallengeDocLayer gets them to fill.
 */
import { headline, label, picture, popup } from "@/kit";
import { ChallengeDocLayer } from "./ChallengeDocLayer";

const options = { title: "挑战信息", size: [600] } as const;

export default popup(ChallengeDocLayer, options, (_, body) => {
  const background = picture(body, "challenge/ground_1", {
    width: 540,
    height: 110,
    fit: "stretched",
  });
  return {
    background,
    title: label(background.node, headline),
    label: label(body, { width: 520, align: "left", lineHeight: 40 }),
  };
});
