/*
 * Changes the notice in the shared settings, lets a player come back, and checks that a text comes
 * with an end above 0 and an empty one with the end 0.
 */
import { afterAll, expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { settings } from "../settings";
import { TestPlayer } from "../TestPlayer";

const { notice } = settings;
// The settings object outlives the test, so its first notice is put back.
afterAll(() => Object.assign(settings, { notice }));

test("whoever comes back hears the notice of today, and the end of one that is over", () => {
  const client = new TestPlayer();
  const heard = ["今晚维护", ""].map((text) => {
    Object.assign(settings, { notice: text });
    client.comeBack(false);
    const [told] = client.received(Ptl.ScrollNoticeRsp).notices;
    return [told!.contentTXT, told!.endTimeUTC > 0];
  });
  expect(heard).toEqual([
    ["今晚维护", true],
    ["", false],
  ]);
});
