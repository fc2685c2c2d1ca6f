/*
 * Draws the list of watchable fights from made-up rooms, one for each fight type passed in. The
 * shared room data is filled before the popup opens, then the popup is told to reload from it.
 */
import type { Samples } from "@/dev/samples";
import { BattleLayer } from "@/Logic/Main/BattleLayer";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { fighter, opponent } from "@/testing/fight";
import { logIn } from "@/testing/player";

const { PvP, PvE, RaidPveBoss } = proto.FightType;

async function list(...kinds: proto.FightType[]): Promise<void> {
  logIn();
  BattleLayer.battleLiveTotalData = kinds.map((fightType, i) => {
    // The index picks both a card of the sample deck, used as portrait, and a frame: the second
    // room gets frame 302. More kinds than the deck has cards would fail here.
    const [head, frame] = [fighter().deckData[i]!.staticId, 301 + i];
    const left = fighter({ headId: head, avatarFrame: frame, name: "陪练海棠1234" });
    const right = Object.assign(opponent(), { headId: head, avatarFrame: 302, rankScore: 2400 });
    return new proto.LiveRoomInfo({
      roomId: i + 1,
      fightType,
      players: [left, right],
      numberOfWatch: 12 * i,
      rolesPri: [0, i === 0 ? 1 : 0],
    });
  });
  const popup = await openPopup("prefab/BattleLiveLayer", { showAction: false });
  popup?.reloadDataByFightType(0);
}

export default {
  "three kinds": () => list(PvP, PvE, RaidPveBoss),
  "no fight": () => list(),
} satisfies Samples;
