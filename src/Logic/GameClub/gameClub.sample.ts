import type { Samples } from "@/dev/samples";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { receive } from "@/testing/client";
import { logIn } from "@/testing/player";

const days = { dayCount: 3, receivedTotalReward: [1] };
const noAction = { showAction: false } as const;

export default {
  async "visits to the club"() {
    logIn();
    await openPopup("prefab/GameClubViewNode", noAction);
    receive(Ptl.GetGameClubHomeRsp, { ...days, isDailyVisit: true });
  },
  async "shared on QQ"() {
    logIn();
    await openPopup("prefab/QQGameClubViewNode", noAction);
    receive(Ptl.GetDoQQDailyShareRsp, { ...days });
  },
} satisfies Samples;
