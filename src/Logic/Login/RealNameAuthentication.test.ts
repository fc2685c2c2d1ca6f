/*
 * Works the real-name pop-up through its own widgets, with a fake Android app as the host, and
 * checks what that app is told. Each test starts with a freshly opened pop-up.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer, openPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/testing/client";
import { fakeApp, runInside } from "@/testing/hosts";
import { emptyScene, run, tap, textOf, typeText } from "@/testing/stage";

beforeAll(prepareClient);
beforeEach(async () => {
  emptyScene();
  await openPopup("prefab/RealNameAuthentication");
  await run(0.3);
});

test("the app gets name and number as they were typed, and nothing before both are there", async () => {
  const app = fakeApp("android");
  runInside({ nativeBridge: app });
  // Nothing is typed yet, so this tap brings only the tip about the name; the later one, with a
  // name there, adds the tip about the number.
  tap("btn_confirm");
  typeText("edit_name", "小明");
  tap("btn_confirm");
  await run(0.1);
  expect(textOf("BlackTips")).toBe("请输入姓名\n请输入身份证号码");
  expect(app.calls).toEqual([]);
  // A blank isn't an empty string: it passes the check and arrives untrimmed.
  typeText("edit_id", " ");
  tap("btn_confirm");
  const [[, method, , ...values] = []] = app.calls;
  expect([method, ...values]).toEqual(["JudgeUserIdentification", "小明", " "]);
  await run(0.3);
  expect(GetPopLayer("prefab/RealNameAuthentication")).toBeNull();
});
