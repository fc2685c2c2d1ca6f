import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { cardlvManager } from "./CardLvGiftManager";

export default function listen(): void {
  Net.listen(Ptl.CardLvGiftInfoRsp, (info) => {
    cardlvManager.msg = info;
  });
}
