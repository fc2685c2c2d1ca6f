/*
 * Lets alliance members swap single materials through offers that are written as text into the
 * alliance's channel lines. Publishing adds such a line. Taking reads it back by its id, checks
 * both sides, moves one item each way, rewrites the line as taken and then tells the publisher.
 * The line itself holds the state of an offer, while trades the publisher hasn't heard of wait in
 * that player's own data. The tick sends robots along the same path, for a player with no other
 * member present.
 */
import { randomUUID } from "node:crypto";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { draw } from "../../draw";
import type { Player } from "../../players/Player";
import { keep } from "../../players/PlayerData";
import { itemReward } from "../../players/rewards";
import { isRobot } from "../../robots";
import { now } from "../../time";
import type { Alliance } from "../Alliance";
import type { Alliances } from "../Alliances";
import { bossOf, MOST_POINTS, studyDayOf } from "./day";

const { AllianceChannel } = proto.ChatChannelType;
const { AllianceStudyExchange, AllianceStudyExchangeComplete } = proto.GlobalMessageType;
const Traded = proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode;

/** Seconds that robots leave an offer to players. */
const PATIENCE = 10;
/** Between two offers of robots. */
const PAUSE = 600;

/** What somebody offers, as the channel has it. */
interface Offer {
  readonly id: string;
  readonly offered: number;
  readonly wanted: number;
  readonly isTaken: boolean;
}

/**
 * The order of the fields has to match offerIn. Offering 5 for 7 under the id "a" gives "a|5|7|0",
 * and "a|5|7|1" once it is taken.
 */
const written = ({ id, offered, wanted, isTaken }: Offer): string =>
  [id, offered, wanted, Number(isTaken)].join("|");

/**
 * Null for a line of another type, so it can be run over the whole channel.
 */
function offerIn({ msgType, content = "" }: Partial<proto.ChatMsgData>): Offer | null {
  if (msgType !== AllianceStudyExchange) return null;
  const [id = "", offered, wanted, isTaken] = content.split("|");
  return { id, offered: Number(offered), wanted: Number(wanted), isTaken: isTaken === "1" };
}

const newOffer = (offered: number, wanted: number): string =>
  written({ id: randomUUID(), offered, wanted, isTaken: false });

/** What others have given for the player's offers, and the player hasn't seen yet. */
const kept = keep<{ studyTrades: number[] }>({ studyTrades: [] });

/**
 * Taking the entries out while reading them means each trade is told once. An empty list is sent
 * as well.
 */
export function tellOfTrades(player: Player): void {
  const infoList = kept(player)
    .studyTrades.splice(0)
    .map((id) => new proto.AllianceStudyExchangeData({ itemInfo: itemReward(id, 1) }));
  player.send(Ptl.AllianceStudySelectExchangeResultRsp, { infoList });
}

const materials = (): number[] => tab.Data.AllianceStudyBossTable.map(({ NeedItem }) => NeedItem);

export const isMaterial = (id: number): boolean => materials().includes(id);

/** Members give each other materials, one for one, by offers in their channel. */
export class StudyExchange {
  /** When a robot has last offered something. */
  private readonly offeredAt = new WeakMap<Alliance, number>();

  constructor(private readonly alliances: Alliances) {}

  /**
   * Nothing is set aside here: the publisher keeps the item until somebody takes the offer, which
   * is why take checks again that it is still there.
   */
  publish(alliance: Alliance, player: Player, offered: number, wanted: number): void {
    const content = newOffer(offered, wanted);
    this.alliances.lines.say(alliance, player, { msgType: AllianceStudyExchange, content });
  }

  /** Both get theirs at once. Robots have whatever they are asked for. */
  take(alliance: Alliance, id: string, taker: string): proto.Msg_AllianceStudyExchangeItemRsp {
    const line = alliance.lines.find((other) => offerIn(other)?.id === id);
    const offer = line && offerIn(line);
    const { senderUUID: publisher = "" } = line ?? {};
    const refusal = (result: number) => new proto.Msg_AllianceStudyExchangeItemRsp({ result });
    // An offer from somebody who has left the alliance counts as gone. Without a line the
    // publisher is "", but the missing offer already refuses.
    if (!offer || offer.isTaken || !alliance.members[publisher]) return refusal(Traded.MsgNotFound);
    if (publisher === taker) return refusal(Traded.Failed);
    // Players must be here, as swap can only change the items of somebody who is. Robots are
    // exempt.
    if (!isRobot(publisher) && !this.here(publisher)) return refusal(Traded.OffLine);
    if (!this.has(publisher, offer.offered)) return refusal(Traded.MsgNotFound);
    if (!this.has(taker, offer.wanted)) return refusal(Traded.Failed);
    // All refusals lie above this line, so a trade is never half done. With 5 offered for 7, the
    // publisher pays 5 and gets 7, and the taker pays 7 and gets 5.
    this.swap(publisher, offer.offered, offer.wanted);
    this.swap(taker, offer.wanted, offer.offered);
    this.complete(alliance, line, { ...offer, isTaken: true });
    this.tellPublisher(publisher, offer.wanted);
    return new proto.Msg_AllianceStudyExchangeItemRsp({ itemInfo: itemReward(offer.offered, 1) });
  }

  private here(id: string): Player | null {
    const player = this.alliances.world.players.ifHere(id);
    return player?.client ? player : null;
  }

  private has(id: string, item: number): boolean {
    return isRobot(id) || (this.here(id)?.canPay({ [item]: 1 }) ?? false);
  }

  private swap(id: string, given: number, got: number): void {
    const player = this.here(id);
    player?.pay({ [given]: 1 });
    player?.add({ [got]: 1 });
  }

  /** Who logs in later finds one line, who is there hears of the change. */
  private complete(alliance: Alliance, line: Partial<proto.ChatMsgData>, offer: Offer): void {
    // This changes the line in the channel itself, so the next take finds it taken. The news is a
    // separate message with another type, and the stored line keeps the type that offerIn looks
    // for.
    line.content = written(offer);
    this.alliances.touch(alliance);
    const news = new proto.ChatMsgData({ ...line, msgType: AllianceStudyExchangeComplete });
    this.alliances.tell(alliance, Ptl.ChatMsgPush, { channel: AllianceChannel, msg: [news] });
  }

  /** What would cover a fight's board waits until the client asks. */
  private tellPublisher(id: string, got: number): void {
    const player = this.here(id);
    if (!player) return;
    // Stored before anything is sent: during a fight it simply stays there, otherwise tellOfTrades
    // takes it out again at once.
    kept(player).studyTrades.push(got);
    if (!this.alliances.world.matches.isFighting(player)) tellOfTrades(player);
  }

  // --- Robots trade with whoever is alone ---

  /** Runs every second. */
  tick(): void {
    for (const { player } of this.alliances.world.online.values()) {
      const alliance = player && this.alliances.of(player.role.id);
      if (!alliance || this.alliances.present(alliance).length > 1) continue;
      const [robot] = draw(Object.keys(alliance.members).filter(isRobot), 1);
      if (!robot) continue;
      this.takeForRobot(alliance, player, robot);
      this.offerForRobot(alliance, player, robot);
    }
  }

  private takeForRobot(alliance: Alliance, { role }: Player, robot: string): void {
    for (const line of alliance.lines) {
      const offer = offerIn(line);
      // An offer written at second 100 is due from second 110.
      const isDue = now() - (line.utcTime ?? 0) >= PATIENCE;
      // Robots answer the lone player's offers and leave those of other robots alone.
      if (offer && !offer.isTaken && isDue && line.senderUUID === role.id)
        this.take(alliance, offer.id, robot);
    }
  }

  /** What the player needs today, for something else that the player has. */
  private offerForRobot(alliance: Alliance, player: Player, robot: string): void {
    // The first call for an alliance just starts the clock. First seen at second 1000, it gets an
    // offer at 1600 at the earliest. The time is set before the checks below, so a turn without an
    // offer costs the whole pause too.
    const last = this.offeredAt.get(alliance);
    if (last !== undefined && now() - last < PAUSE) return;
    this.offeredAt.set(alliance, now());
    const day = studyDayOf(player, this.alliances.studies.of(alliance));
    const needed = bossOf(day)?.NeedItem;
    if (last === undefined || !needed || day.points >= MOST_POINTS) return;
    const others = materials().filter((id) => id !== needed);
    const owned = others.filter((id) => player.canPay({ [id]: 1 }));
    // Something the player owns comes first, so that the offer can be taken right away. Owning
    // none of the others, the player is asked for any of them.
    const [wanted] = draw(owned.length > 0 ? owned : others, 1);
    if (!wanted) return;
    const content = newOffer(needed, wanted);
    this.alliances.lines.report(alliance, robot, AllianceStudyExchange, content);
  }
}
