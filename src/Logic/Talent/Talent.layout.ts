/*
 * Builds the nodes of the talent popup and returns them under the names of the fields that
 * `Talent` fills later. Clicks go the other way, from the buttons to methods of `it`. Heights are
 * reckoned from the middle of the body, so `top` is 540 and the lower edge -540.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, Button, Clip, InputBlocker } from "@/engine";
import {
  button,
  caption,
  heading,
  inset,
  label,
  panel,
  picture,
  popup,
  remark,
  row,
  scrollArea,
  smallPortrait,
  strong,
} from "@/kit";
import { deckActions, deckBar } from "@/Logic/DeckLayer/deckBar.part";
import { Talent } from "./Talent";
import { globalTalent, talentTier } from "./talentCells.part";
import { talentTotals } from "./talentTotals.part";

const [WIDTH, HEIGHT] = [604, 1080];
/** The width of the panels on the page. */
const ROW = 572;
const CARD = 88;
const SUMMARY = 540;

/**
 * Slides the full summary from below the lower edge (-600) to its resting place (-524), which must
 * match `panelPlace`. `closeSummary` plays it backwards.
 */
const unfold = new Clip(0.2, {
  ".": [
    { at: 0, y: -HEIGHT / 2 - 60, opacity: 0 },
    { at: 0.2, y: -HEIGHT / 2 + 16, opacity: 255 },
  ],
});

export default popup(Talent, { title: "天赋", size: [WIDTH, HEIGHT] }, (it, body) => {
  const top = HEIGHT / 2;
  const decks = deckBar(body, { x: -286, y: top - 76 }, (index) => it.initView(index));
  const actions = deckActions(body, { x: 226, y: top - 76 });

  const team = addNode(body, { name: "guideTeam", y: top - 180, width: ROW, height: 140 });
  inset(team, { width: ROW, height: 144 });
  // Anchored at its right end: five portraits of 88 and four gaps of 3 take 452, from 279 back to
  // -173, which leaves the left side to the lord.
  const heroes = row(team, { x: 279, y: -7, anchor: [1, 0.5], spacing: 3 });

  const points = inset(body, { name: "guideExp", y: top - 292, width: ROW, height: 62 });
  const level = row(points, { x: -270, anchor: [0, 0.5], spacing: 8 });
  label(level, { ...caption, text: "等级" });
  const lbl_level = label(level, strong);
  const left = row(points, { x: -30, spacing: 8 });
  label(left, { ...caption, text: "剩余天赋点" });
  const lbl_left = label(left, { ...strong, color: palette.highlight });
  button(points, "加成详情", {
    name: "btn_description",
    x: 198,
    width: 160,
    height: 54,
    color: "blue",
    fontSize: fontSizes.text,
    click: () => it.onDescription(),
  });

  const tiers = scrollArea(body, { y: -108, width: ROW, height: 642, spacing: 4 });

  const summaryShort = inset(body, { y: -top + 74, width: ROW, height: 50 });
  summaryShort.add(Button).onClick = () => it.openSummary();
  label(summaryShort, { ...strong, text: "加成一览" });
  picture(summaryShort, "deck/ascending", { x: 80 });

  // Anchored at its bottom, so places inside count up from the lower edge; `z` lifts it over the
  // list.
  const panelPlace = { y: -top + 16, anchor: [0.5, 0], width: 596, height: SUMMARY, z: 2 } as const;
  const full = panel(body, panelPlace);
  const bar = addNode(full, { y: SUMMARY - 38, width: ROW, height: 56 });
  // Keeps touches on the bar from reaching the tiers beneath.
  bar.add(InputBlocker);
  bar.add(Button).onClick = () => it.closeSummary();
  label(bar, { ...strong, text: "收起" });
  picture(bar, "deck/ascending", { x: 50, angle: 180 });
  // Spans 19 to 469, just under the bar, whose lower edge is at 474.
  const totals = scrollArea(full, { y: SUMMARY / 2 - 26, width: 560, height: SUMMARY - 90 });

  return {
    decks,
    actions,
    lbl_challenge: label(body, { ...heading, y: top - 76 }),
    lord: smallPortrait(team, { x: -234, y: -7, size: CARD }),
    cards: [1, 2, 3, 4, 5].map((i) =>
      smallPortrait(heroes, { name: `node_card_${i}`, size: CARD }),
    ),
    lbl_level,
    lbl_left,
    lbl_hint: label(body, {
      ...remark,
      text: "每个卡组的天赋各自分配",
      y: -top + 34,
    }),
    tiers,
    tierPrefab: talentTier,
    globalPrefab: globalTalent,
    summaryShort,
    summary: addClips(full, { unfold }),
    totals: talentTotals(totals.content),
  };
});
