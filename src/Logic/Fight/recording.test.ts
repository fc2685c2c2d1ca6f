import { beforeAll, expect, test } from "vitest";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { FightPtl } from "@/Protocol/client_protocol";
import { ChannelType } from "@/Table/enums";
import { connect, prepareClient, receive, sent } from "@/testing/client";
import { fightEnd, openFight } from "@/testing/fight";
import { runInside } from "@/testing/hosts";
import { run, tap, textOf } from "@/testing/stage";
import { FightMsgManager } from "./FightMsgManager";

beforeAll(prepareClient);

async function begin() {
  connect();
  const scene = await openFight();
  // The scene counts as begun only after the client has asked and the server has answered, so both
  // halves of the exchange are played here.
  FightMsgManager.Instance.readyFight(1);
  sent(FightPtl.FightReadyReq);
  receive(FightPtl.FightReadyRsp);
  await run();
  return scene;
}

test("on Douyin a fight is recorded, and its result offers the video", async () => {
  const done: string[] = [];
  // Does nothing until onStop puts the game's listener in its place; stop then hands that listener
  // the path of the video.
  let finish = (_video: { videoPath: string }) => {};
  const idle = () => {};
  const recorder = {
    start: () => done.push("start"),
    stop: () => {
      done.push("stop");
      finish({ videoPath: "video" });
    },
    pause: idle,
    resume: idle,
    onStop: (listener: typeof finish) => {
      finish = listener;
    },
    onError: idle,
    onInterruptionBegin: idle,
    onInterruptionEnd: idle,
  };
  const tt = { getGameRecorderManager: () => recorder };
  runInside({ tt }, ChannelType.ChannelType_TikTok, true);
  SdkManager.Instance.initShare();
  const scene = await begin();
  tap(scene.beginRecoredVideo);
  // A video has a few seconds.
  tap(scene.endRecoredVideo);
  // The second tap came at once, so the recording still runs and no stop has reached the recorder.
  expect(done).toEqual(["start"]);
  await run(16);
  tap(scene.endRecoredVideo);
  // The recording has ended by now, and the end of the fight must not stop it a second time.
  scene.fightEnd(fightEnd({ isSurrender: true }));
  await run(5);
  expect(done).toEqual(["start", "stop"]);
  tap(openedPopup("prefab/NewFightEndAfterGuide")!.btn_ensure_btn.node);
  await run(3);
  expect(textOf("prefab_NewFightEndAfterGuide")).toContain("分享录像");
});

test("elsewhere nothing records", async () => {
  const { beginRecoredVideo, endRecoredVideo } = await begin();
  expect([beginRecoredVideo.active, endRecoredVideo.active]).toEqual([false, false]);
});
