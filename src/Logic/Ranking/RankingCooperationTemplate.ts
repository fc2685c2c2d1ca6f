/*
 * Shows the board of pairs with the player's own result below it. `start` sets up the request and
 * `show` takes each answer: it sorts the pairs, works out the player's own place and reloads the
 * list. Where the answer holds no result of the player's own, one is put together from their
 * current deck.
 */
import { Component, type Label, type Prefab } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { sortCooperationRankingListData } from "@/Logic/Common/CommonInterface";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ownSummary } from "./ownSummary";
import type { RankingOfCooperation } from "./RankingOfCooperation";
import type { RankingOfCooperationSelf } from "./RankingOfCooperationSelf";

type Pair = proto.CooperationBothRankingData;

/** Those who defend together, by the rounds they held out. */
export class RankingCooperationTemplate extends Component {
  list!: InfiniteList;
  cell!: Prefab<RankingOfCooperation>;
  own!: RankingOfCooperationSelf;
  lbl_empty!: Label;

  private pairs: readonly Pair[] = [];

  override onLoad(): void {
    // Hidden until the first answer, since there is neither a pair nor a place to show before it.
    this.own.node.active = false;
    this.lbl_empty.node.active = false;
    this.list.InitRows(() => this.pairs, this.cell);
    Net.listen(Ptl.GetCooperationRankingListRsp, this.show, this);
  }

  override start(): void {
    Net.keepUpToDate(() => Net.request(Ptl.GetCooperationRankingListReq), this);
  }

  show(answer: proto.Msg_GetCooperationRankingListRsp): void {
    const { rankingList, selfData, selfRankLv } = answer;
    sortCooperationRankingListData(rankingList);
    this.pairs = rankingList;
    this.own.node.active = true;
    // `placeIn` counts by index, so the list must be sorted by now.
    this.own.initData(selfData ?? ownPair(), placeIn(rankingList, selfRankLv));
    this.lbl_empty.node.active = rankingList.length === 0;
    this.list.Reload(true);
  }
}

/** The better one, for who stands there with several partners. 0: not yet among them. */
function placeIn(pairs: readonly Pair[], told: number): number {
  const { id } = Role.Instance.RoleData;
  // `findIndex` gives -1 for a player who isn't there, so adding 1 makes that 0 and turns the
  // other indexes into places from 1 on.
  const placeAs = (side: "leftPlayerData" | "rightPlayerData") =>
    1 + pairs.findIndex((pair) => pair[side]?.roleData.roleUUID === id);
  // The told place stands in where the player isn't found on the left, yet a place found on the
  // right can still beat it: told 12 and found at 4 on the right gives 4.
  const places = [placeAs("leftPlayerData") || told, placeAs("rightPlayerData")];
  const known = places.filter((place) => place > 0);
  if (known.length > 0) return Math.min(...known);
  // Neither found nor told: a full board puts the player just behind its end, so a limit of 100
  // with 100 pairs gives 101.
  const { RankListPVEMaxCount } = tab.Data.GetKeyValue_ConfigTable();
  return pairs.length >= RankListPVEMaxCount ? RankListPVEMaxCount + 1 : 0;
}

/** Until the player has held out with somebody: the deck that they would bring, and no honors yet. */
function ownPair(): Pair {
  // The lord is kept apart from the deck and is added last, if the player has that item. Just the
  // left side is filled, which is the one that `RankingOfCooperationSelf` reads.
  const role = Role.Instance;
  const lord = role.RoleItemAtrr.getItemByStaticID(role.getCurrentLord());
  const deck = [...role.getCurrentDeck(), ...(lord ? [lord] : [])];
  return new proto.CooperationBothRankingData({
    leftPlayerData: new proto.CooperationRankingBaseData({
      roleData: Object.assign(ownSummary(), { titleID: 0, avatarFrame: 0 }),
      cardLists: deck.map(
        ({ staticId, level, skinId }) => new proto.FightCardData({ staticId, level, skinId }),
      ),
    }),
  });
}
