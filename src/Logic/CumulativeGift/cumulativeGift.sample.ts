/*
 * Shows the cumulative recharge popup in two states, from made-up data that goes into the manager
 * before the popup opens.
 */
import type { Samples } from "@/dev/samples";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { logIn } from "@/testing/player";
import { cumulativegiftMrg } from "./CumulativeGiftManager";

const open = (rewardId: number, payNum: number) => () => {
  logIn();
  // In seconds, about 4.6 days ahead.
  const endTimeStamp = getServerUtcTime() + 400_000;
  cumulativegiftMrg.setData(new proto.PayRebateInfo({ rewardId, payNum, endTimeStamp }));
  return openPopup("prefab/CumulativeGiftNode");
};

export default {
  "on the way to a step": open(2, 12),
  "a step to claim": open(6, 340),
} satisfies Samples;
