/*
 * Shows the short notices, questions, waiting screen, running banner and bans one at a time,
 * mostly by calling the same helpers as the game. Samples that depend on the player log in first
 * and then set what the helper looks at.
 */
import type { Samples } from "@/dev/samples";
import { after } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";
import {
  checkPveBeReported,
  getServerUtcTime,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
  showForbidAlert,
} from "@/Logic/Utils/GameUtils";
import { Waiting } from "@/Logic/Utils/Waiting";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import scrollNotice from "./ScrollNotice.layout";

export default {
  "one toast": () => ShowTips("LoginConnErr"),
  "several toasts": () => {
    for (const [i, text] of [
      "金币不足",
      "卡牌已升级",
      "这是一条比较长的提示，看看它怎样排下",
    ].entries()) {
      // The toasts start at 0, 0.4 and 0.8 seconds. Each lives for 2, so all three stand in the
      // column together and push each other up.
      after(i * 0.4, () => ShowTipsOfCustomString(text));
    }
  },
  waiting: () => Waiting.Show("sample", 0),
  "waiting, then answered": () => {
    Waiting.Show("sample", 0);
    // Hides under the same key with which it was shown.
    after(3, () => Waiting.Hide("sample"));
  },
  "a question": () => ConfirmTips.show("确认要切换账号吗？", undefined, undefined, true),
  "a long question": () => {
    const text =
      "1. 确认后将会删除已创建的游戏账号信息，并会清除游戏内所有的角色数据和道具数据。\n" +
      "2. 点击确认后，账号立即删除，再也无法找回。";
    ConfirmTips.show(text, undefined, undefined, true);
  },
  "a question with one answer": () =>
    ConfirmTips.show("兑换码已使用", undefined, undefined, true, false, false),
  "running past"(scene) {
    logIn();
    const banner = scrollNotice.instantiate();
    scene.addChild(banner.node);
    const contentTXT = "恭喜<color=yellow>小明</color>抽到传说英雄<color=orange>黑桃</color>！";
    // Without a begin time or an interval the notice starts at once and runs past a single time.
    // The end lies far ahead because `take` drops notices that are over.
    banner.take([new proto.ScrollNoticeInfo({ ID: 1, endTimeUTC: 2 ** 40, contentTXT })]);
  },
  async instructions() {
    const instructions = await openPopup("prefab/noticesnode");
    after(0.3, () => instructions?.showpage(2));
  },
  "banned for a while": () => showForbidAlert(1_900_000_000),
  "banned for good": () => showForbidAlert(0),
  "kept out of fights at others' side"() {
    logIn();
    // Must be set before the check below, three hours ahead so that the ban still holds.
    Role.Instance.beReportedEndUTC = getServerUtcTime() + 3 * 3600;
    checkPveBeReported();
  },
} satisfies Samples;
