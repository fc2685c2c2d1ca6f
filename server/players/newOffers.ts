import { login, newDay } from "../occasions";
import type { Player } from "./Player";
import { keep, keepToday } from "./PlayerData";

interface Waiting {
  /** Names them for their feature. */
  readonly kind: string;
  readonly id: number;
}

const waitingOf = keep<{ waitingOffers: Waiting[] }>({ waitingOffers: [] });
const today = keepToday<{ offerBegan: boolean }>({ offerBegan: false });

type Begin = (player: Player, id: number) => void;

const kinds = new Map<string, Begin>();

/** What begins an offer that the player has earned, when its day has come. */
export function onOffer(kind: string, begin: Begin): void {
  kinds.set(kind, begin);
}

/** Players get one new offer a day at most; others wait. */
export function offer(player: Player, kind: string, id: number): void {
  waitingOf(player).waitingOffers.push({ kind, id });
  beginNext(player);
}

/** Only for those who are there: an offer's time runs. */
function beginNext(player: Player): void {
  const { waitingOffers } = waitingOf(player);
  const [next] = waitingOffers;
  if (!next || !player.client || today(player).offerBegan) return;
  waitingOffers.shift();
  today(player).offerBegan = true;
  kinds.get(next.kind)?.(player, next.id);
}
login.on(beginNext);
newDay.on(beginNext);
