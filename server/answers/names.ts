import { isChEngNumber, LONGEST_NAME } from "@/Logic/PlayerInfo/nameRules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";

const { CTI_Diamond } = proto.ConstItemID;
const { Succeed, Failed, LengthInvalid } = proto.Msg_ChangeNameRsp.ErrorCode;

answer(Ptl.HowManyTimesChangeNameReq, (_message, player) => {
  const { ChangeNameDiamondCost: costDiamond } = tab.Data.GetKeyValue_ConfigTable();
  player.send(Ptl.HowManyTimesChangeNameRsp, { count: player.data.renames, costDiamond });
});

answer(Ptl.ChangeNameReq, ({ name }, player) => {
  const { role, data } = player;
  const { FreeChangeNameTimes, ChangeNameDiamondCost } = tab.Data.GetKeyValue_ConfigTable();
  const price = data.renames < FreeChangeNameTimes ? 0 : ChangeNameDiamondCost;
  let result = Succeed;
  if (!isChEngNumber(name)) result = Failed;
  else if (name.length > LONGEST_NAME) result = LengthInvalid;
  // The first answer may have been lost: the name is paid for.
  else if (name === role.name) result = Succeed;
  else if (!player.pay({ [CTI_Diamond]: price })) result = Failed;
  else {
    role.name = name;
    data.renames++;
  }
  player.send(Ptl.ChangeNameRsp, { result, name: role.name });
});
