/*
 * Checks which profiles can be seen and what players can put on their own. Profiles are asked for
 * by role id, which for a robot is an "r" with a number. The changes are sent as the client sends
 * them, then compared with what the role holds.
 */
import { expect, test } from "vitest";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

function profile(client: TestPlayer, roleId: string): proto.Msg_PlayerInfoRsp {
  client.send(Ptl.PlayerInfoReq, { roleId });
  return client.received(Ptl.PlayerInfoRsp);
}

test("players and robots have profiles, with whole decks; nobody else does", () => {
  const [client, other] = [new TestPlayer(), new TestPlayer()];
  for (const id of [other.player.role.id, "r17", "r123456"]) {
    const { playerBaseInfo, pvpCardInfo, playerDevilInfo } = profile(client, id);
    expect(playerBaseInfo?.roleId).toBe(id);
    expect(pvpCardInfo.cardLists).toHaveLength(5);
    expect(playerDevilInfo.devilCardData.staticId).toBeGreaterThan(0);
  }
  // An empty id, robot number 0, a fraction and something like a path name nobody, and the answer
  // then has no base info.
  for (const id of ["", "r0", "r1.5", "../u1"])
    expect(profile(client, id).playerBaseInfo).toBeNull();
});

test("robots wear the rarest of their titles", () => {
  const { playerBaseInfo } = profile(new TestPlayer(), "r200");
  const qualityOf = (id: number) => tab.Data.TitleTableByID.getValue(id)!.Quality;
  const rarest = Math.max(...playerBaseInfo!.titles.map(qualityOf));
  // Compares qualities and not ids, since several titles may share the highest.
  expect(qualityOf(playerBaseInfo!.title)).toBe(rarest);
});

test("only what is owned can be worn", () => {
  const client = new TestPlayer();
  const { role } = client.player;
  const [head] = tab.Data.GetKeyValue_ConfigTable().InitialCards;
  const missing = tab.Data.CardTable.find(({ ID }) => !client.player.item(ID))!.ID;
  // Only the first is a card the player owns. The last, 302, is owned too, but as a frame.
  const heads = [head!, missing, 1, 302].map((indexCardId) => {
    client.send(Ptl.ChangeIndexCardReq, { indexCardId });
    return client.received(Ptl.ChangeIndexCardRsp).result;
  });
  const frames = [302, 304, head!].map((avatarFrame) => {
    client.send(Ptl.ChangeAvatarFrameReq, { avatarFrame });
    return client.received(Ptl.ChangeAvatarFrameRsp).result;
  });
  client.send(Ptl.SetRoleTitleReq, { roleTitleID: 107 });
  // The title isn't owned, so the answer names none.
  expect(client.received(Ptl.SetRoleTitleRsp).roleTitleID).toBe(0);
  expect([heads, frames]).toEqual([
    [0, 1, 1, 1],
    [0, 1, 1],
  ]);
  // In both lists the valid choice came first, so this also shows that the refused ones after it
  // changed nothing.
  expect([role.indexCard, role.avatarFrame]).toEqual([head, 302]);
});
