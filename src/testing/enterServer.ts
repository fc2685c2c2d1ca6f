/*
 * Takes a sample through the whole login without its screens: it asks the account gateway for a
 * token, stores the answer in LoginData, prepares reconnecting and opens the connection. The
 * server's replies then drive the rest, up to the creation of a role.
 */
import { random } from "@/engine";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { askAccountGateway } from "@/Logic/Login/accountGateway";
import { LoginData } from "@/Logic/Login/LoginData";
import { openConnection } from "@/Logic/Login/loginRequest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { operator } from "@/Update/operator";

/**
 * For samples: logs in to the server of `npm run dev`, as a new player whose name begins so. False
 * without a server.
 */
export async function enterServer(name: string): Promise<boolean> {
  // A random number below a billion makes it unlikely that two runs share an account.
  const account = `${name}${Math.floor(1e9 * random())}`;
  const { Address } = tab.Data.ServerlistTable[0]!;
  const reply = await askAccountGateway(Address, account, operator.developerPassword, 0);
  // A reply that is a plain string, or one that lists no gateway, counts as no server.
  if (typeof reply === "string" || !reply.data?.gateway_addr?.[0]) return false;
  const { uid, token, gateway_addr } = reply.data;
  const gatewayUrl = gateway_addr[0]!.url;
  Object.assign(LoginData.Instance, { uid, token, gatewayAddrs: gateway_addr, gatewayUrl });
  await Reconnect.create();
  const { NoRole } = proto.Msg_LoginRsp.ErrorCode;
  return new Promise((resolve) => {
    // Both listeners are registered before the connection opens, so no reply can come too early
    // for them.
    Net.listen(Ptl.LoginRsp, ({ result }) => {
      if (result === NoRole) Net.request(Ptl.CreatRoleReq, { name: uid });
    });
    Net.listen(Ptl.CreatRoleRsp, () => resolve(true));
    openConnection();
  });
}
