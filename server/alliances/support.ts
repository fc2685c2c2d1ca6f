import { Ptl, proto } from "@/Protocol/client_protocol";
import type { Player } from "../players/Player";
import { now } from "../time";
import type { Alliance } from "./Alliance";
import type { Alliances } from "./Alliances";

/** A member asks the others for copies of a card. */
interface CardRequest {
  readonly asker: string;
  readonly card: number;
  readonly wanted: number;
  readonly time: number;
  /** How many copies came from whom. */
  readonly gifts: Record<string, number>;
}

export interface CardSupport {
  /** One of each member at most, and none that is full. */
  requests: CardRequest[];
  /** All copies that members have ever given. */
  given: number;
}

const supportIn = (alliance: Alliance): CardSupport => {
  alliance.cardSupport ??= { requests: [], given: 0 };
  return alliance.cardSupport;
};

const received = ({ gifts }: CardRequest): number =>
  Object.values(gifts).reduce((sum, count) => sum + count, 0);

const infoOf = (request: CardRequest): proto.AllianceCardRequestInfo =>
  new proto.AllianceCardRequestInfo({
    roleID: request.asker,
    cardID: request.card,
    requestTime: request.time,
    curNumber: received(request),
    maxNumber: request.wanted,
    donateInfo: Object.entries(request.gifts).map(
      ([donateRoleID, count]) => new proto.AllianceCardDonateInfo({ donateRoleID, count }),
    ),
  });

export const requestOf = (alliance: Alliance, asker: string): CardRequest | undefined =>
  alliance.cardSupport?.requests.find((request) => request.asker === asker);

/** It takes the place of the member's last one. */
export function request(
  alliances: Alliances,
  alliance: Alliance,
  { asker, card, wanted }: Pick<CardRequest, "asker" | "card" | "wanted">,
): void {
  const support = supportIn(alliance);
  const added: CardRequest = { asker, card, wanted, time: now(), gifts: {} };
  support.requests = [...support.requests.filter((other) => other.asker !== asker), added];
  alliances.touch(alliance);
  alliances.tell(alliance, Ptl.PushRequestSupportInfo, { cardRequestInfo: infoOf(added) });
}

/** Adds a copy, which the caller has taken from the donor. */
export function support(
  alliances: Alliances,
  alliance: Alliance,
  request: CardRequest,
  { id, name }: proto.RoleData,
): void {
  const { asker, card, wanted, gifts } = request;
  const all = supportIn(alliance);
  gifts[id] = (gifts[id] ?? 0) + 1;
  all.given++;
  const count = received(request);
  if (count >= wanted) all.requests = all.requests.filter((other) => other !== request);
  alliances.touch(alliance);
  alliances.world.players.find(asker)?.add({ [card]: 1 });
  alliances.tell(alliance, Ptl.PushSupportInfo, {
    applicantID: asker,
    cardID: card,
    curGainSupportCnt: count,
    donateID: id,
    donorName: name,
  });
}

/** Clients don't keep requests. */
export function tellRequests(alliance: Alliance, player: Player): void {
  for (const request of alliance.cardSupport?.requests ?? [])
    player.send(Ptl.PushRequestSupportInfo, { cardRequestInfo: infoOf(request) });
}

/** The member leaves. */
export function withdraw(alliances: Alliances, alliance: Alliance, asker: string): void {
  const request = requestOf(alliance, asker);
  if (!request) return;
  const all = supportIn(alliance);
  all.requests = all.requests.filter((other) => other !== request);
  const cardRequestInfo = infoOf(request);
  // Clients drop those that are full.
  cardRequestInfo.curNumber = cardRequestInfo.maxNumber;
  alliances.tell(alliance, Ptl.PushRequestSupportInfo, { cardRequestInfo });
}
