/*
 * Checks how alliance members ask for cards and give them to each other, with the limits on both
 * sides. Each test starts with a new alliance of two: the asker, who founded it, and the giver.
 * Requests and gifts go through client messages, while joining is done directly in the test world.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";

const Requested = proto.Msg_AllianceCardRequestDonateRsp.ErrorCode;
const Given = proto.Msg_AllianceDonateCardRsp.ErrorCode;

const HOUR = 3600;
/** All of them are in new players' decks, with copies. */
const [WHITE, BLUE, VIOLET] = [11010, 12041, 13040];

/**
 * Goes on counting across the tests, so that each alliance gets a name of its own in the shared
 * world.
 */
let count = 0;
let asker: TestPlayer;
let giver: TestPlayer;

const idOf = ({ player }: TestPlayer) => player.role.id;
const copies = ({ player }: TestPlayer, card: number) => player.item(card)?.count ?? 0;

function ask(client: TestPlayer, cardID = WHITE) {
  client.send(Ptl.AllianceCardRequestDonateReq, { cardID });
  return client.received(Ptl.AllianceCardRequestDonateRsp);
}

/**
 * The defaults are evaluated at each call, so they mean the giver and asker of the running test.
 */
function give(cardID = WHITE, client = giver, roleID = idOf(asker)) {
  client.send(Ptl.AllianceDonateCardReq, { cardID, roleID });
  return client.received(Ptl.AllianceDonateCardRsp);
}

/** Of the lowest grade. */
function somebody(): TestPlayer {
  const client = new TestPlayer();
  client.player.role.rankData.score = 0;
  return client;
}

function member(): TestPlayer {
  const client = somebody();
  testWorld.alliances.takeIn(testWorld.alliances.of(idOf(asker))!, idOf(client));
  // Clears what joining sent, so that tests look only at later messages.
  client.inbox.clear();
  return client;
}

beforeEach(() => {
  asker = somebody();
  const given = { name: `互助${++count}`, icon: 1, instruction: "", joinType: 0, joinMinScore: 0 };
  testWorld.alliances.found(asker.player, given);
  // Has to come after the founding, because a new member joins the asker's alliance.
  giver = member();
});

test("members ask for a common card of theirs every eight hours, and all hear of it, also later", () => {
  const before = copies(asker, WHITE);
  // A player without an alliance can't ask.
  expect(ask(new TestPlayer()).result).toBe(Requested.Failed);
  expect([VIOLET, 1, 99].map((card) => ask(asker, card).result)).toEqual([
    Requested.CardNotExist,
    Requested.CardNotExist,
    Requested.CardNotExist,
  ]);
  expect(ask(asker)).toMatchObject({ result: Requested.Succeed, nextRequestUTC: now() + 8 * HOUR });
  expect(ask(asker).result).toBe(Requested.RequestCooldown);
  const asked = { roleID: idOf(asker), cardID: WHITE, curNumber: 0, maxNumber: 10 };
  expect(giver.received(Ptl.PushRequestSupportInfo).cardRequestInfo).toMatchObject(asked);

  give();
  // The giver goes away and returns, to see that the request is sent again with what has been
  // given so far.
  giver.leave();
  giver.comeBack(false);
  const donateInfo = [{ donateRoleID: idOf(giver), count: 1 }];
  const { cardRequestInfo } = giver.received(Ptl.PushRequestSupportInfo);
  expect(cardRequestInfo).toMatchObject({ ...asked, curNumber: 1, donateInfo });
  expect(copies(asker, WHITE)).toBe(before + 1);

  // After the wait the asker may ask for another card. The old request is then over, so a gift of
  // the former card is refused.
  pass(8 * HOUR);
  expect(ask(asker, BLUE).result).toBe(Requested.Succeed);
  expect(give(WHITE).result).toBe(Given.DonateTopLimit);
});

test("a gift moves a spare copy and brings a little gold, so many from each member", () => {
  ask(asker);
  const stand = () => [giver.player.role.gold, copies(giver, WHITE), copies(asker, WHITE)];
  const [gold = 0, own = 0, others = 0] = stand();
  expect(give()).toMatchObject({ result: Given.Succeed, goldCount: 20, expCount: 1 });
  expect(asker.received(Ptl.PushSupportInfo)).toMatchObject({
    applicantID: idOf(asker),
    donateID: idOf(giver),
    cardID: WHITE,
    curGainSupportCnt: 1,
  });
  // With the gift above these make four successes; the fifth attempt meets the limit for one
  // member.
  expect([1, 2, 3, 4].map(() => give().result)).toEqual([
    Given.Succeed,
    Given.Succeed,
    Given.Succeed,
    Given.DonateTopLimit,
  ]);
  // Four gifts at 20 gold each make 80, and four copies have changed hands.
  expect(stand()).toEqual([gold + 80, own - 4, others + 4]);
  // Neither the asker nor a player from outside can give to this request.
  expect([asker, new TestPlayer()].map((client) => give(WHITE, client).result)).toEqual([
    Given.Failed,
    Given.Failed,
  ]);
  // Three members fill it.
  const [second, third] = [member(), member()];
  // The second member gives four and the third two, which with the first four makes the ten asked
  // for.
  for (const client of [second, second, second, second, third, third]) give(WHITE, client);
  // The third has given only two, so it is the full request that refuses here, not the limit for
  // each member.
  expect([give(WHITE, third).result, copies(asker, WHITE)]).toEqual([
    Given.DonateTopLimit,
    others + 10,
  ]);
});

test("the last copy stays, and a day's gifts have an end", () => {
  ask(asker);
  const { role } = giver.player;
  // One point below the day's limit: a white card brings one point, so the first gift fits and the
  // second doesn't.
  role.donateData!.todayDonateScore = 14;
  expect([give().result, give().result]).toEqual([Given.Succeed, Given.DonateScoreTopLimit]);
  // Moves the clock to the start of the next day, so that the day's points can begin anew.
  pass(startOf(today() + 1) - now());
  testWorld.tick();
  // Leaves the giver two copies. One can go, and the last is kept back.
  giver.player.pay({ [WHITE]: copies(giver, WHITE) - 2 });
  expect([give().result, give().result]).toEqual([Given.Succeed, Given.CardNotEnough]);
  // Only the one gift of the new day counts; yesterday's points are gone.
  expect(role.donateData!.todayDonateScore).toBe(1);
});

test("who leaves takes the request along, and has to wait all the same", () => {
  ask(asker);
  // Empties the inbox, so that the push read below comes from the asker's leaving and not from the
  // request.
  giver.inbox.clear();
  asker.send(Ptl.QuitAllianceReq);
  const { cardRequestInfo } = giver.received(Ptl.PushRequestSupportInfo);
  // The others see a withdrawn request as a full one, and giving to it fails the same way.
  expect(cardRequestInfo?.curNumber).toBe(cardRequestInfo?.maxNumber);
  expect(give().result).toBe(Given.DonateTopLimit);
  // Joining again doesn't shorten the wait, which stays with the player and not with the
  // membership.
  testWorld.alliances.takeIn(testWorld.alliances.of(idOf(giver))!, idOf(asker));
  expect(ask(asker).result).toBe(Requested.RequestCooldown);
});
