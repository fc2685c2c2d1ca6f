import { isChEngNumber, LONGEST_NAME } from "@/Logic/PlayerInfo/name.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { isClean } from "../isClean";
import { keep } from "../players/PlayerData";
import { ROBOT_PREFIX } from "../robots";

const { CTI_Diamond } = proto.ConstItemID;
const { Succeed, Failed, LengthInvalid, NameRepeat, SensitiveWordError } =
  proto.Msg_ChangeNameRsp.ErrorCode;

/** How often the name was changed. */
const renamesOf = keep<{ renames: number }>({ renames: 0 });

answer(Ptl.HowManyTimesChangeNameReq, (_message, player) => {
  const { ChangeNameDiamondCost: costDiamond } = tab.Data.GetKeyValue_ConfigTable();
  player.send(Ptl.HowManyTimesChangeNameRsp, { count: renamesOf(player).renames, costDiamond });
});

answer(Ptl.ChangeNameReq, ({ name }, player, { people }) => {
  const { role } = player;
  const kept = renamesOf(player);
  const { FreeChangeNameTimes, ChangeNameDiamondCost } = tab.Data.GetKeyValue_ConfigTable();
  const price = kept.renames < FreeChangeNameTimes ? 0 : ChangeNameDiamondCost;
  let result = Succeed;
  if (!isChEngNumber(name)) result = Failed;
  else if (name.length > LONGEST_NAME) result = LengthInvalid;
  else if (name.startsWith(ROBOT_PREFIX) || !isClean(name)) result = SensitiveWordError;
  // The first answer may have been lost: the name is paid for.
  else if (name === role.name) result = Succeed;
  else if (people.idOf(name)) result = NameRepeat;
  else if (!player.pay({ [CTI_Diamond]: price })) result = Failed;
  else {
    role.name = name;
    kept.renames++;
  }
  player.send(Ptl.ChangeNameRsp, { result, name: role.name });
});
