import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ChallengeFight } from "./ChallengeFight";

export default function listen(): void {
  // Invitations to a raid cost energy, too, wherever they come from.
  Net.listen(Ptl.GetRaidPveBossInfoRsp, (info) => {
    Role.Instance.RaidPveBossInfo = info;
  });

  // The page shows it, unless the player has gone on to a fight.
  Net.listen(Ptl.ChallengeDoRewardRsp, ({ result, reward }) => {
    const isSeen = runningScene()?.getBelow(ChallengeFight);
    if (result === proto.CommonErrorCode.Succeed && !isSeen) popRewardLayer_Ex(reward);
  });
}
