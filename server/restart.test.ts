/*
 * Runs a server on a temporary folder, logs in over the account gateway, creates a player through
 * the game connection, then closes the server and starts another on the same folder. The listeners
 * registered before the first connection serve both, filling `results` and `role`, which are
 * emptied in between.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { askAccountGateway, type GatewayReply } from "@/Logic/Login/accountGateway";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { EXTRA_MSG, Net } from "@/Protocol/Net";
import { startServer, waitFor } from "@/testing/server";

const dataFolder = mkdtempSync(join(tmpdir(), "server-"));
afterAll(() => rmSync(dataFolder, { recursive: true }));

async function logIn(password: string): Promise<GatewayReply> {
  const reply = await askAccountGateway("/login", "小明&uid=1", password, 0);
  // Only a string counts as failure here; a refused password is a normal reply whose `ret` is 1.
  if (typeof reply === "string") throw new Error(reply);
  return reply;
}

test("after a restart an account still has its password, its token and its player", async () => {
  const first = await startServer({ dataFolder });
  const port = Number(new URL(first.url).port);
  const { uid, token, gateway_addr } = (await logIn("right")).data!;
  const gateway = gateway_addr![0]!;
  expect(gateway).toMatchObject({ Channel: 0, tag: 1, lv: 0, role_name: "", time: 0 });

  let results: proto.Msg_LoginRsp.ErrorCode[] = [];
  let role: proto.RoleData | null = null;
  // Stays registered, so the second connect logs in again with the token from before the restart.
  Net.listenExtraMsg(EXTRA_MSG.EXTRA_MSG_CONNCET, () => {
    Net.Send(Ptl.LoginReq, new proto.Msg_LoginReq({ uid, token }));
  });
  Net.listenProtocol(Ptl.LoginRsp, (body) => {
    results.push(proto.Msg_LoginRsp.decode(body).result);
  });
  Net.listenProtocol(Ptl.SyncRole, (body) => {
    role = proto.Msg_SyncRole.decode(body).data;
  });
  Net.Connect(gateway.url);
  await waitFor(() => results.length > 0);
  expect(results).toEqual([proto.Msg_LoginRsp.ErrorCode.NoRole]);
  Net.Send(Ptl.CreatRoleReq, new proto.Msg_CreatRoleReq({ name: "小明" }));
  await waitFor(() => role);
  const created = role;

  await first.close();
  // Without this the next wait would end at once on the old `NoRole`.
  results = [];
  role = null;
  // The same port, since `gateway.url` from the first login is dialled again.
  await startServer({ dataFolder, port });
  Net.Connect(gateway.url);
  await waitFor(() => results.length > 0);
  expect(results).toEqual([proto.Msg_LoginRsp.ErrorCode.Succeed]);
  // Not waited for separately: the role must have come by the time the result is seen.
  expect(role).toEqual(created);

  expect((await logIn("wrong")).ret).toBe(1);
  const again = (await logIn("right")).data?.gateway_addr?.[0];
  expect(again).toMatchObject({ tag: 2, lv: 1, role_name: "小明" });
  expect(again?.time).toBeGreaterThan(0);
});
