import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { updateBiochemTechRed } from "./technologyDots";

const { Successed, NotEnough } = proto.Msg_BiochemicalLevelUpRsp.ErrorCode;

export default function listen(): void {
  // The page that asked may be closed; the list still shows the technology.
  for (const growth of [Ptl.BiochemicalLevelUpRsp, Ptl.BiochemicalStarUpRsp] as const)
    Net.listen(growth, ({ result, techUuid }) => {
      if (result === NotEnough) ShowTipsOfCustomString("材料不足");
      else if (result === Successed)
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemItem, techUuid);
    });

  // What it can do next changes with the player's goods.
  const { LocalMsg_UpdateBiochemDatas, LocalMsg_UpdateGold } = LOCAL_MESSAGE;
  for (const event of [LocalMsg_UpdateBiochemDatas, LocalMsg_UpdateGold] as const)
    Net.listenLoaclMessage(event, () => {
      if (!checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_Biochemical)) return;
      updateBiochemTechRed();
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateBiochemItemRed);
    });
}
