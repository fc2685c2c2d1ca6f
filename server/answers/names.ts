/*
 * Answers how often a player has changed their name and at what cost, and carries out the change.
 * Both answers read one kept counter, which a successful change raises, so the price depends on
 * how many changes came before.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { checkName } from "../players/names";
import { keep } from "../players/PlayerData";

const { CTI_Diamond } = proto.ConstItemID;
const { Succeed, Failed } = proto.Msg_ChangeNameRsp.ErrorCode;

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
  // With FreeChangeNameTimes at 1, a count of 0 gives the price 0 and a count of 1 the full cost.
  const price = kept.renames < FreeChangeNameTimes ? 0 : ChangeNameDiamondCost;
  // The first answer may have been lost: then the name is paid for.
  const isNew = name !== role.name;
  let result = isNew ? checkName(name, people) : Succeed;
  if (isNew && result === Succeed) {
    // Payment is the last check, so a name that checkName turns down costs nothing.
    if (player.pay({ [CTI_Diamond]: price })) {
      role.name = name;
      kept.renames++;
    } else result = Failed;
  }
  // After a failure this is still the old name.
  player.send(Ptl.ChangeNameRsp, { result, name: role.name });
});
