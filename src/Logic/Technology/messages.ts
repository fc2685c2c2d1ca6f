/*
 * Turns server answers and local changes into tips, marks and red dots. A summon that brings
 * something new pushes LocalMsg_UpdateBiochemDatas, which the last loop hears; it sets the shared
 * dot and then tells the tiles to redraw.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { markNew, updateBiochemTechRed } from "./technologyDots";

const { NotEnough } = proto.Msg_BiochemicalLevelUpRsp.ErrorCode;

export default function listen(): void {
  for (const growth of [Ptl.BiochemicalLevelUpRsp, Ptl.BiochemicalStarUpRsp] as const)
    Net.listen(growth, ({ result }) => {
      // Other results bring no tip from here.
      if (result === NotEnough) ShowTipsOfCustomString("材料不足");
    });

  Net.listen(Ptl.BiochemicalSummonRsp, ({ rewards }) => {
    const { RewardType_Biochemical } = tab.RewardType;
    // The filter also does the marking: markNew stores the mark and is false for an ID that has
    // one, so a repeated technology isn't counted.
    const added = rewards.filter(
      ({ rewardType, rewardId }) => rewardType === RewardType_Biochemical && markNew(rewardId),
    );
    if (added.length > 0) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemDatas);
  });

  // What a technology is, and what it can do next, changes with the player's goods.
  const { LocalMsg_UpdateBiochemDatas, LocalMsg_UpdateGold } = LOCAL_MESSAGE;
  for (const event of [LocalMsg_UpdateBiochemDatas, LocalMsg_UpdateGold] as const)
    Net.listenLoaclMessage(event, () => {
      // Until the function is open, neither the shared dot nor the tiles are refreshed from here.
      if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_Biochemical)) return;
      updateBiochemTechRed();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemItemRed);
    });
}
