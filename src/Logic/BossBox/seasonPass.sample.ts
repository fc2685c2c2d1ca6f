/*
 * Sets up the season pass in typical states, for looking at without a server. Most entries first
 * call reach, which logs a player in and stores a made-up pass record, and then open a popup or
 * place the widget on the scene. The order matters, because the views read that state as they are
 * built.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { bossboxmanager } from "./BossBoxManager";
import evilBuyConfirmPop from "./EvilBuyConfirmPop.layout";
import { mainsceneBossBox } from "./MainsceneBossBox.part";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { PASS } from "./passGoods.rules";
import { shopEvilPassNode } from "./ShopEvilPassNode.part";
import { storePass } from "./seasonPass";

/**
 * Popups opened with this skip their opening action and stand there at once.
 */
const noAction = { showAction: false } as const;

/**
 * Levels 0 to the given one: 2 gives 0, 1 and 2, while -1 gives an empty list, which is how reach
 * says that nothing is claimed.
 */
const upTo = (level: number) => Array.from({ length: level + 1 }, (_, i) => i);

/** `lock`: the first level that another day opens. */
function reach(lv: number, exp: number, { lock = -1, claimed = -1, hasPass = false } = {}): void {
  logIn({ diamond: 1200, isDemonPass: hasPass, rankData: { score: 300, historyMaxScore: 300 } });
  storePass(
    new proto.Msg_BossBoxInfoRsp({
      lv,
      exp,
      nextDayUnLockLv: lock,
      getNormalRewardLv: upTo(claimed),
      getPassCheckRewardLv: hasPass ? upTo(claimed) : [],
    }),
  );
}

/**
 * initTopInfo and initView are called by hand to fill the page. The `?.` covers a popup that
 * didn't open.
 */
async function openPass(): Promise<void> {
  bossboxmanager.setCache();
  const pass = await openPopup("prefab/BossBoxLayer", noAction);
  pass?.initTopInfo();
  pass?.initView();
}

/** During double energy, and back from a fight. */
function showOnPage(scene: Node): void {
  // A start of 0 is long past, so the time is already running, with 5000 seconds to go. That is
  // less than a day and gets the short format.
  ManagerDoubleEnergy.getInstance().setData(0, getServerUtcTime() + 5000);
  const widget = mainsceneBossBox(scene, { x: 320, y: 700 });
  widget.playFlash();
  // Waits 0.8 seconds, so that the widget swells after the flash has begun.
  widget.scheduleOnce(() => widget.playScaleAct(), 0.8);
}

export default {
  "rewards to claim": () => {
    // Levels 3 and 4 wait; the lock at 6 lies beyond them and holds nothing back yet.
    reach(4, 3, { lock: 6, claimed: 2 });
    return openPass();
  },
  "level locked until tomorrow": () => {
    // The lock is at the level reached, so the energy of that level counts as waiting: 3 + 10 × (5
    // - 5 + 1) = 13.
    reach(5, 3, { lock: 5, claimed: 4 });
    return openPass();
  },
  "pass owned": () => {
    // Levels 10 to 12 wait on both sides, free and with the pass.
    reach(12, 6, { claimed: 9, hasPass: true });
    return openPass();
  },
  "top level": () => {
    // 45 energy beyond the top is 4 full rounds of 10, so 1000 gold at 250 a round, and 5 towards
    // the next.
    reach(30, 45, { claimed: 30, hasPass: true });
    return openPass();
  },
  "top level without the pass": () => {
    reach(30, 5, { claimed: 30 });
    return openPass();
  },
  "levels for diamonds": () => {
    reach(4, 3, { claimed: 4, hasPass: true });
    return openPopup("prefab/BossboxOpenNow", noAction);
  },
  "level unlocked": async () => {
    reach(4, 3);
    (await openPopup("prefab/BossboxUnlockSuccess", noAction))?.setView(17);
  },
  "pass for sale": () => {
    reach(4, 3);
    return openPopup("prefab/BossBox_EvilPassBuyPop", noAction);
  },
  "pass for sale at the season's end": async () => {
    reach(4, 3);
    const offer = await openPopup("prefab/BossBox_EvilPassBuyPop", noAction);
    // Replaces the countdown's callback, so that the offer is told of one hour left each second,
    // whatever the real season says.
    if (offer) offer.seasontimeleft.tick = () => offer.isShowRightBtn(3600);
  },
  "pass from elsewhere": () => {
    reach(4, 3);
    return openPopup("prefab/EvilPass", noAction);
  },
  "what the pass brings": () => {
    reach(4, 3);
    return openPopup("prefab/EvilPassHelp", noAction);
  },
  "question before the purchase": (scene: Node) => {
    // No pass record is needed here, only a player and the id of what is for sale.
    logIn();
    const question = evilBuyConfirmPop.instantiate();
    scene.addChild(question.node);
    question.initData(PASS);
  },
  "entry in the shop": (scene: Node) => {
    logIn();
    shopEvilPassNode(scene, { x: 320, y: 700 });
  },
  "home page with a reward": (scene: Node) => {
    reach(4, 3);
    showOnPage(scene);
  },
  "home page with the next level": (scene: Node) => {
    // Level 14 is claimed, so nothing waits and the page shows level 15 with 3 of 10.
    reach(14, 3, { claimed: 14 });
    showOnPage(scene);
  },
  "home page with gold": (scene: Node) => {
    // At the top with the pass the gold icon replaces the level, and 24 energy shows as 4 of 10.
    reach(30, 24, { claimed: 30, hasPass: true });
    showOnPage(scene);
  },
} satisfies Samples;
