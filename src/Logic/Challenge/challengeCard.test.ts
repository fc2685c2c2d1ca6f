/*
 * Compares the card page that opens from the challenge's deck with the calculation behind it. For
 * each card of the running record the test taps its place, reads the attack from the page's text
 * and calculates the same value with AttackAttr. The page must also name the challenge's level
 * limit.
 */
import { beforeAll, expect, test } from "vitest";
import { loadScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { AttackAttr } from "@/Logic/Common/CardAttrClass/AttackAttr.rules";
import { CardAttrType, CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { MainScene } from "@/Logic/Main/MainScene";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { closeNews } from "@/testing/news";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { ChallengeMain } from "./ChallengeMain";

beforeAll(prepareClient);

test("a card's page tells what the card does in the challenge, however rare it is", async () => {
  const player = await new ServerInside().logIn("reader");
  for (const role of [player.role, Role.Instance.RoleData]) {
    role.level = 15;
    Object.assign(role.rankData, { score: 3000, historyMaxScore: 3000 });
  }
  await loadScene("MainScene");
  await closeNews();
  const press = async (button: Parameters<typeof tap>[0]) => {
    tap(button);
    await run(1);
  };
  await press("toggleChalleng");
  const page = MainScene.Instance!.node.getBelow(ChallengeMain)!;
  await press(page.listnode.runningNode.node);
  await press("btnEnter");
  await press("btnTeam");

  // Both lists grow in the same order and are compared once, so a failure shows the numbers of all
  // cards side by side.
  const told: number[] = [];
  const real: number[] = [];
  for (const [place, { staticId, level }] of ChallengeMain.record!.cards.entries()) {
    await press(page.decknode.team.node_card[place]!.node);
    const detail = openedPopup("prefab/CardDetail")!;
    expect(textOf(detail.info.lbl_lv.node)).toBe(`等级 ${ChallengeMain.getLimitLv()}`);
    // Text without the caption gives Number(undefined), which is NaN and equals no calculated
    // attack.
    told.push(Number(/攻击力\n(\d+)/.exec(textOf(detail.attributes.node))?.[1]));
    const attack = new AttackAttr(staticId, CardAttrType.CARD_ATTR_TYPE_ATTACK);
    real.push(Math.floor(attack.calcAttack(level, 0, 1, CardDisplayType.CARD_DISPLAY_TYPE_ATTR)));
    await press(detail.tog_preview.node);
    const milestones = textOf(detail.milestones.node).match(/等级\d+/g)!;
    // A Set drops repeats, so the two sides match only if no level is listed twice.
    expect(milestones).toEqual([...new Set(milestones)]);
    detail.hide();
    await run(0.5);
  }
  expect(told).toEqual(real);
});
