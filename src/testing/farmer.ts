import { Ptl } from "@/Protocol/client_protocol";
import { connect, disconnect, isConnected, receive } from "./client";
import { type Farmland, farmOf } from "./farm";
import { logIn } from "./player";
import { emptyScene, run } from "./stage";

let accounts = 0;

/** Logs a new player in, for whom nothing is under way any more. Answers their id. */
export async function newFarmer(cups = 1000): Promise<string> {
  // Tips of the last test are still on their way.
  await run();
  if (isConnected()) disconnect();
  const { id } = logIn({ id: `farmer${++accounts}`, rankData: { historyMaxScore: cups } });
  emptyScene();
  connect();
  return id;
}

/** The server tells of a whole farm. */
export const receiveFarm = (roleID: string, farm?: Farmland): void =>
  receive(Ptl.GetFarmInfoRsp, { roleID, guideTrunk: 1, farmInfo: farmOf(farm) });
