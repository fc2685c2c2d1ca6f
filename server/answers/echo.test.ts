/*
 * Sends one text that isn't ASCII through the echo, so a broken encoding would show.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { TestPlayer } from "../TestPlayer";

test("a text comes back as it was sent", () => {
  const player = new TestPlayer();
  player.send(Ptl.Echo, { text: "你好" });
  expect(player.received(Ptl.Echo).text).toBe("你好");
});
