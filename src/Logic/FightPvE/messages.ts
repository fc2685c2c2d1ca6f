/*
 * Shows the tip PartnerLeft whenever a message says that the partner left.
 */
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(FightPtl.FightPartnerLeft, () => ShowTips("PartnerLeft"));
}
