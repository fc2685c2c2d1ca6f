import { openedPopup, popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  // The pop-up shows it and goes on, unless a call to a fight has closed it.
  Net.listen(Ptl.LuckySupplyGetAwardRsp, ({ Awards }) => {
    if (Awards.length > 0 && !openedPopup("prefab/LuckySupply")) popRewardLayer_Ex(Awards);
  });
}
