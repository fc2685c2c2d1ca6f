import { addNode, addPart, type Node, type NodeOptions, Sprite } from "@/engine";
import { headline, label, picture, popup } from "@/kit";
import { signInDay } from "@/Logic/Activity/signInDay/signInDay.part";
import { BANNER, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { SevenSignInMainPage } from "./SevenSignInMainPage";
import { SevenSignInRewardInfo } from "./SevenSignInRewardInfo";

const WIDTH = 542;
const DAY = { width: 174, height: 180 } as const;
const GAP = 10;

const day = (parent: Node, place: NodeOptions): SevenSignInRewardInfo =>
  addPart(parent, SevenSignInRewardInfo, { ...place, ...DAY }, (it, root) => ({
    ...signInDay(it, root, { size: 96, y: -6 }),
    title: addNode(root, { y: 67 }).add(Sprite),
  }));

/** The last one is worth the most. */
const lastDay = (parent: Node, place: NodeOptions): SevenSignInRewardInfo =>
  addPart(parent, SevenSignInRewardInfo, { ...place, width: WIDTH, height: 180 }, (it, root) => ({
    ...signInDay(it, root, { size: 120, y: 14 }),
    title: addNode(root, { x: -206, y: 67 }).add(Sprite),
  }));

export default popup(SevenSignInMainPage, { title: "七日签到", size: [586, 806] }, (_, body) => {
  const height = (WIDTH * BANNER.height) / BANNER.width;
  const top = picture(body, "Activity/signIn", { y: 280, width: WIDTH, height }).node;
  label(top, { ...headline, x: -90, y: 22, align: "left", text: "每天登录都有礼物" });
  const lbl_over_time = timeLeft(top, { x: 250, y: -44 });
  const days = Array.from({ length: 6 }, (_, i) =>
    day(body, {
      x: ((i % 3) - 1) * (DAY.width + GAP),
      y: 100 - Math.floor(i / 3) * (DAY.height + GAP),
    }),
  );
  return { lbl_over_time, days: [...days, lastDay(body, { y: -280 })] };
});
