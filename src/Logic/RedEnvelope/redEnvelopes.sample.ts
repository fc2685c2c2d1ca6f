/*
 * Puts the envelope window and its pop-up into states worth looking at, with made-up server
 * answers. Each sample logs in first, then opens what it shows.
 */
import type { Samples } from "@/dev/samples";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";

const names = ["小明", "积木大师", "塔尖上的猫", "阿强"];

async function open(wins: number): Promise<void> {
  logIn();
  // Set before the window opens, so that it finds its data. Names repeat after four: the fifth win
  // has the first name again, with 180 + 36 * 4 = 324.
  FunctionDataManager.Instance.redEnvelopeData = new proto.Msg_GetRedEnvelopeDataRsp({
    giftData: new Map([
      [2, 1],
      [3, 2],
    ]),
    logList: Array.from(
      { length: wins },
      (_, i) => new proto.RedEnvelopeLog({ name: names[i % names.length], bonus: 180 + 36 * i }),
    ),
  });
  await openPopup("prefab/RedEnvelope");
}

/**
 * Hands back the pop-up still closed; a sample that calls onOpen then sees row 8, the first of the
 * ten.
 */
async function unwrap() {
  logIn();
  const popup = await openPopup("prefab/RedEnvelopeOpen");
  popup?.setView(
    new proto.Msg_RedEnvelopeOpenRsp({ redId: 3, bonusId: [8, 1, 5, 2, 9, 3, 1, 7, 2, 4] }),
  );
  return popup;
}

export default {
  "one to open, one opened": () => open(3),
  "many have won": () => open(12),
  "a closed envelope": async () => void (await unwrap()),
  "six times as much": async () => (await unwrap())?.onOpen(),
} satisfies Samples;
