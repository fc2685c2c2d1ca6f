/*
 * Answers a login with an account id, a token and the one server to play on, whose address is the
 * page's own with a socket scheme. In the answer ret is 0 on success, 1 for a refused login and 3
 * during maintenance.
 */
import { tab } from "@/Table/table_gen";
import type { Page } from "./pages";
import { settings } from "./settings";

const { ServerFlag_New, ServerFlag_Last } = tab.ServerFlag;

const VERSION = "1";
const LONGEST_NAME = 100;

/** Tells who may play under which name, and where. */
export const logIn: Page = async (query, { url, world }, isAwaited) => {
  if (settings.maintenance) return { ret: 3, msg: "Under maintenance", version: VERSION };
  const name = query.get("uid") ?? "";
  const isName = name !== "" && name.length <= LONGEST_NAME;
  const password = query.get("token") ?? "";
  // An empty or overlong name fails before the accounts are asked.
  const uid = isName && (await world.accounts.logIn(name, password, isAwaited));
  if (!uid) return { ret: 1, msg: "Wrong account or password", version: VERSION };
  const player = world.players.find(uid);
  // Replacing "http" also turns https into wss. An account without a player yet gets level 0 and
  // an empty name.
  const server = {
    Channel: 0,
    url: `${url.replace("http", "ws")}/ws`,
    name: "1服",
    SvcGroup: "1",
    tag: player ? ServerFlag_Last : ServerFlag_New,
    lv: player?.role.level ?? 0,
    role_name: player?.role.name ?? "",
    time: player?.data.lastLogin ?? 0,
  };
  const data = { uid, token: world.accounts.tokenOf(uid), gateway_addr: [server] };
  return { ret: 0, msg: "", version: VERSION, data };
};
