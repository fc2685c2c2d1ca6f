import { expect, test, vi } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;

test("a deck with a hero that the tables don't know is refused, and others fight", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const [broken, other] = [new TestPlayer(), new TestPlayer()];
  broken.player.itemById(broken.player.role.decks[0]!.deckItems[0])!.staticId = 999_999;
  for (const player of [broken, other]) player.send(Ptl.StartMatchFightReq);
  for (let tick = 0; tick < 31; tick++) testWorld.matches.tick();
  expect(broken.received(Ptl.StartMatchFightRsp).result).toBe(Failed);
  expect(error.mock.calls.join()).toContain(broken.player.role.id);
  expect(other.received(Ptl.StartMatchFightRsp).result).toBe(Succeed);
  error.mockRestore();
});
