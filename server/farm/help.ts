import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Alliance } from "../alliances/Alliance";
import type { Alliances } from "../alliances/Alliances";
import { draw } from "../draw";
import type { Player } from "../players/Player";
import { isRobot } from "../robots";
import { now } from "../time";
import { sendHelpers } from "./callers";
import { isHatching } from "./eggs";
import { farmerOf } from "./farmer";
import { robotFarm } from "./robotFarms";

const { AllianceFarmSeekHelpReq } = proto.GlobalMessageType;

/** Seconds in which at most one robot of an alliance asks. */
const ROBOTS_PAUSE = 4 * 3600;

/** Members flip eggs; robots are on their way at once. */
export function askForHelp(player: Player, alliances: Alliances): boolean {
  const farmer = farmerOf(player);
  const alliance = alliances.of(player.role.id);
  if (!alliance || farmer.nextHelp > now()) return false;
  farmer.nextHelp = now() + tab.Data.GetKeyValue_ConfigTable().FarmHelpCDTime;
  alliances.lines.say(alliance, player, { msgType: AllianceFarmSeekHelpReq, content: "" });
  sendHelpers(player, Object.keys(alliance.members));
  return true;
}

/** While a player looks after a farm, a robot of the alliance may do so, too. */
export function letRobotAsk(player: Player, alliances: Alliances): void {
  const alliance = alliances.of(player.role.id);
  if (!alliance || (alliance.nextFarmHelp ?? 0) > now()) return;
  const [robot] = draw(robotsWithEggs(player, alliance), 1);
  if (!robot) return;
  alliance.nextFarmHelp = now() + ROBOTS_PAUSE;
  alliances.lines.report(alliance, robot, AllianceFarmSeekHelpReq);
}

const robotsWithEggs = (player: Player, { members }: Alliance): string[] =>
  Object.keys(members).filter(
    (id) => isRobot(id) && robotFarm(player, id).nests.some((egg) => egg && isHatching(egg)),
  );
