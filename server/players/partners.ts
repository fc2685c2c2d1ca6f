/*
 * Decides who may call others to a cooperative fight or raid, and who may answer such a call.
 * Other kinds of fight pass both checks at once. `mayCall` gives a plain yes or no and asks
 * whether the caller can pay or has attempts left; `mayJoin` gives an error code and asks helpers
 * for no payment. Nothing is spent or counted here.
 */
import { isCooperative, isRaid } from "@/Logic/BattleLive/fightKinds.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Terms } from "../matches/Agreement";
import { fighterOf } from "../matches/fighters";
import { attemptsLeft } from "./cooperation";
import { isOpen } from "./gates";
import type { Player } from "./Player";
import { canPayRaid, helpToday, MOST_HELP } from "./raids";
import { isKeptOut } from "./reports";

const { OpenFunctionName_CooperationModel, OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;
const { Succeed, Failed, BannedCard, RaidEnergyNotEnough, RoleLevelNotEnough } =
  proto.Msg_AllianceFightAcceptRsp.ErrorCode;

/** Some cards only ever harm an opponent. */
function hasBannedCard(player: Player): boolean {
  const { deckData, lordData } = fighterOf(player);
  // The lord is checked along with the deck, and a single banned card is enough.
  return [...deckData, lordData].some(({ staticId }) =>
    tab.Data.PveBannedCardTableByCardID.containsKey(staticId),
  );
}

/** Whether the player may call others to such a fight. */
export function mayCall(player: Player, { type, raidID }: Terms): boolean {
  if (!isRaid(type) && !isCooperative(type)) return true;
  if (isKeptOut(player) || hasBannedCard(player)) return false;
  return isRaid(type)
    ? isOpen(player, OpenFunctionName_RaidPveBoss) && canPayRaid(player, raidID)
    : isOpen(player, OpenFunctionName_CooperationModel) && attemptsLeft(player) > 0;
}

/** Whoever has no attempt left can still help others, and with any deck. */
export function mayJoin(
  player: Player,
  { type, raidID }: Terms,
): proto.Msg_AllianceFightAcceptRsp.ErrorCode {
  if (!isRaid(type) && !isCooperative(type)) return Succeed;
  if (isKeptOut(player)) return Failed;
  if (!isRaid(type)) return Succeed;
  // From here on only raids are left. The order decides which reason a player hears when several
  // apply.
  if (hasBannedCard(player)) return BannedCard;
  const raid = tab.Data.RaidPveTableByID.getValue(raidID);
  if (player.role.level < (raid?.RoleLevel ?? 0)) return RoleLevelNotEnough;
  // With 2 raids helped today a third is allowed; at 3 the answer is the error.
  return helpToday(player).raidsHelped < MOST_HELP ? Succeed : RaidEnergyNotEnough;
}
