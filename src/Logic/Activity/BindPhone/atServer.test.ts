/*
 * Plays the whole life of a bound number against a server inside the test: sending a code, a wrong
 * and a right code, the claim, unbinding and binding again. The host's functions are replaced by
 * ones that note what was asked and hold back their answers, so the test can press a button while
 * an answer is still due. The steps build on each other and on run, which lets time pass.
 */
import { expect, onTestFinished, test } from "vitest";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { showActivity } from "@/testing/activityWindow";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { runInside } from "@/testing/hosts";
import { closePopups } from "@/testing/lobby";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, typeText } from "@/testing/stage";
import { textOf as savedText } from "../../../../server/players/savedPlayer";
import { BindPhoneActivity } from "./BindPhoneActivity";

const { LimitActivityID_PhoneNumber: PHONE } = tab.LimitActivityID;

/** A host that checks phone numbers; the test says when it answers. */
function hostWithPhones() {
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  globalThis.zuZavezavovid = {
    getPhoneSms({ phone }, success) {
      asked.push(phone);
      answers.push(() => success(null));
    },
    bindUserPhone({ phone, sms_code }, success, fail) {
      asked.push(`${phone} ${sms_code}`);
      answers.push(() => (sms_code === "1234" ? success : fail)(null));
    },
    unbindUserPhone: (_, success) => success(null),
  };
  onTestFinished(() => {
    globalThis.zuZavezavovid = undefined;
  });
  // splice(0) empties the queue before the calls, so no answer is given twice.
  const answer = () => answers.splice(0).forEach((tell) => void tell());
  return { asked, answer };
}

test("a number that the host has checked brings its reward once, also after it was given up", async () => {
  await prepareClient();
  runInside({ wx: {} }, tab.ChannelType.ChannelType_WechatGame);
  const { asked, answer } = hostWithPhones();
  const player = await enterLobby(new ServerInside(), "phone", 150);
  await showActivity(PHONE);
  const page = () => openedPopup("prefab/ActivityLayer")!.node.getBelow(BindPhoneActivity)!;
  const press = async (button: "btnSend" | "btnBind") => {
    tap(page()[button].node);
    await run(0.2);
  };

  // Ten digits: the page turns them down before it asks the host.
  typeText(page().phoneBox.node, "1380000123");
  await press("btnSend");
  expect(asked).toEqual([]);
  typeText(page().phoneBox.node, "13800001234");
  await press("btnSend");
  // The second press falls into the hold and the third, after the answer, into the countdown; one
  // message is asked for in all.
  await press("btnSend");
  answer();
  await press("btnSend");
  expect([asked, page().lbSend.text]).toEqual([["13800001234"], "59秒"]);
  await run(60);
  expect(page().lbSend.text).toBe("发送验证码");

  // Without the tick nothing reaches the host, so asked still holds just the one message.
  typeText(page().codeBox.node, "9999");
  await press("btnBind");
  expect(asked).toHaveLength(1);
  tap(page().agreement.node);
  await press("btnBind");
  answer();
  await run(0.2);
  expect(page().lbBind.text).toBe("绑定手机号");
  typeText(page().codeBox.node, "1234");
  await press("btnBind");
  await press("btnBind");
  answer();
  await run(0.2);
  expect(asked.slice(1)).toEqual(["13800001234 9999", "13800001234 1234"]);
  expect(page().lbBind.text).toBe("领取奖励");
  const hasDot = () => ActivityController.getInstance().getActivityRedTipCount(PHONE) > 0;
  expect(hasDot()).toBe(true);

  const { diamond } = player.role;
  // Bound by now, so the same button claims: 100 diamonds, and the red dot goes.
  await press("btnBind");
  await run(1);
  expect([player.role.diamond - diamond, page().lbBind.text, hasDot()]).toEqual([
    ...[100, "已领取", false],
  ]);
  expect(savedText(player)).not.toContain("13800001234");

  closePopups();
  await run(1);
  (await openPopup("prefab/SettingNode"))!.onClickUnbindPhone();
  await run(0.5);
  tap("btnOk");
  await run(0.5);
  closePopups();
  await run(1);
  await showActivity(PHONE);
  // The page was opened anew, so number, code and tick are given again.
  typeText(page().phoneBox.node, "13800001234");
  typeText(page().codeBox.node, "1234");
  tap(page().agreement.node);
  await press("btnBind");
  expect(page().lbBind.text).toBe("绑定手机号");
  answer();
  await run(0.2);
  // The reward stays taken through unbinding: the label goes straight to done and the gain is
  // still 100.
  expect([page().lbBind.text, player.role.diamond - diamond]).toEqual(["已领取", 100]);
});
