import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { forEachAccount } from "./account";
import { Role } from "./Role";

/** The decks that the server hasn't agreed to yet. Its answers come in this order, and name none. */
let asked: number[];
forEachAccount(() => (asked = []));

/** The deck that shows as the player's: it runs ahead of the current one until the server agrees. */
export const chosenDeck = (): number => asked.at(-1) ?? Role.Instance.DeckIndex;

export function chooseDeck(deckIndex: number): void {
  asked.push(deckIndex);
  Net.request(Ptl.ChangeTeamIndexReq, { deckIndex });
}

export function settleChoice(isAgreed: boolean): void {
  const deckIndex = asked.shift();
  if (isAgreed && deckIndex !== undefined) Role.Instance.DeckIndex = deckIndex;
}

/** What was asked on the line before this one gets no answer. */
export function forgetChoices(): void {
  asked = [];
}
