/*
 * Plays through friendships between two connected players, and between a player and robots, by
 * messages alone. The first test follows one friendship from the application to its end, looking
 * at both sides. The second covers agreeing by asking back, the largest number of friends and the
 * requests that name nobody suitable.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const Added = proto.Msg_AddFriendRsp.ErrorCode;

function ask(client: TestPlayer, fields: Partial<proto.Msg_AddFriendReq>) {
  client.send(Ptl.AddFriendReq, fields);
  return client.received(Ptl.AddFriendRsp).result;
}

const friendsOf = (client: TestPlayer) => {
  client.send(Ptl.GetFriendInfoListReq);
  return client
    .received(Ptl.GetFriendInfoListRsp)
    .friendList.map(({ baseInfo, bOnline }) => [baseInfo.roleName, bOnline]);
};

test("who is asked by name and agrees is a friend, for both, until one ends it", () => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  testWorld.players.save();
  const { name, id } = other.player.role;
  expect(ask(one, { roleName: name })).toBe(Added.Succeed);
  // Asking again while the first application waits is no error.
  expect(ask(one, { roleName: name })).toBe(Added.Succeed);
  expect(other.received(Ptl.PushNewFriendApplyInfo).bNewFriendApply).toBe(true);
  other.send(Ptl.GetFriendApplyListReq);
  const { friendApplyList } = other.received(Ptl.GetFriendApplyListRsp);
  const names = friendApplyList.map(({ baseInfo }) => baseInfo.roleName);
  // Not an exact list, because a robot may have applied at the login as well.
  expect(names).toContain(one.player.role.name);

  const agree = { bAgree: true, roleID: one.player.role.id };
  // Agreeing removes the application, so the second time there is nothing to agree to: first 0 for
  // success, then 1 for failure.
  const results = [1, 2].map(() => {
    other.send(Ptl.OperatorFriendApplyReq, agree);
    return other.received(Ptl.OperatorFriendApplyRsp).result;
  });
  expect(results).toEqual([0, 1]);
  // The one who asked is told without having sent anything.
  expect(one.received(Ptl.ChangeFriendInfo).friendInfo.baseInfo.roleID).toBe(id);
  expect([friendsOf(one), friendsOf(other)]).toEqual([
    [[name, true]],
    [[one.player.role.name, true]],
  ]);
  expect(ask(one, { roleID: id })).toBe(Added.AlreadyFriend);

  // r5 isn't a friend, so the answer leaves it out and still succeeds.
  one.send(Ptl.DeleteFriendReq, { roleID: [id, "r5"] });
  expect(one.received(Ptl.DeleteFriendRsp).roleID).toEqual([id]);
  expect(other.received(Ptl.ChangeFriendInfo).bDelete).toBe(true);
  expect(friendsOf(other)).toEqual([]);
});

test("whoever asks back agrees, and robots always do; nobody has too many", () => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  ask(one, { roleID: other.player.role.id });
  other.send(Ptl.GetFriendApplyListReq);
  // Answers everyone who applied, which may include a robot. Clearing the inbox each time leaves
  // only the messages of the last round, and the last of them has to say that no application waits
  // any more.
  for (const { baseInfo } of other.received(Ptl.GetFriendApplyListRsp).friendApplyList) {
    other.inbox.clear();
    ask(other, { roleID: baseInfo.roleID });
  }
  expect(other.received(Ptl.PushNewFriendApplyInfo).bNewFriendApply).toBe(false);
  expect(friendsOf(one)).toHaveLength(1);
  const { MaxFriendCount } = tab.Data.GetKeyValue_ConfigTable();
  // One place is already taken by the friend made above. With a maximum of 50, say, 49 robots
  // still fit and the 50th is one too many.
  const results = Array.from({ length: MaxFriendCount }, (_, i) =>
    ask(one, { roleID: `r${i + 1}` }),
  );
  expect(results.at(-2)).toBe(Added.Succeed);
  expect(results.at(-1)).toBe(Added.ReachUpperLimit);
  // A full list also stops others from applying to this player.
  expect(ask(new TestPlayer(), { roleID: one.player.role.id })).toBe(Added.ReachUpperLimit);
  // These get RoleInexistence although the list is full, since the search for the other one comes
  // before the check for room.
  for (const fields of [
    { roleID: "u0" },
    { roleName: "没有这人" },
    {},
    { roleID: one.player.role.id },
  ])
    expect(ask(one, fields)).toBe(Added.RoleInexistence);
});
