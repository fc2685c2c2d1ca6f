import {
  type Button,
  call,
  delay,
  easeInOutCircular,
  type Label,
  type Node,
  rotateBy,
  runAction,
  type Sprite,
  sequence,
} from "@/engine";
import { popRewardLayer_Ex, ShowTips, setGray } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { WorldBossCompassItem } from "./WorldBossCompassItem";
import { worldBossDataManager } from "./WorldBossDataManger";

const PLACES = 8;
/** Degrees between two of them. */
const STEP = 360 / PLACES;

/** A wheel that each ticket turns once. The server has drawn before it moves. */
export class WorldBossCompassViewNode extends PopLayer {
  /** It has the places, in the order in which they pass the needle. */
  itemNode!: Node;
  places!: readonly WorldBossCompassItem[];
  btn_ten!: Button;
  face_ten!: Sprite;
  lbAmount!: Label;

  /** The place at the needle; -1 while the wheel turns. */
  private starIdx = -1;
  /** Tickets shown: one less while the wheel turns, whatever it will bring. */
  private qv_amount = 0;
  /** What was won, until it is shown. */
  private won: readonly proto.RewardSimpleInfo[] | null = null;

  override onLoad(): void {
    const { LocalMsg_WorldBossCompass_SelectItem, LocalMsg_WorldBossCompass_Lottery_Success } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(
      LocalMsg_WorldBossCompass_SelectItem,
      (id) => {
        this.starIdx = id;
      },
      this,
    );
    Net.listenLoaclMessage(LocalMsg_WorldBossCompass_Lottery_Success, this.spin, this);
  }

  override start(): void {
    this.setBtnStatus(this.tickets);
    for (const [i, place] of this.places.entries()) {
      const row = tab.Data.WorldBossCompassTable[i];
      if (!row) continue;
      const { ID, RewardId: rewardId, RewardType: rewardType, RewardCount: rewardCount } = row;
      place.setIdx(ID);
      place.setInfo(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount }));
    }
    this.select(1);
  }

  private get tickets(): number {
    return worldBossDataManager.getTicketCount(proto.ConstItemID.CTI_WorldBossCompassTicket);
  }

  private setBtnStatus(tickets: number): void {
    this.qv_amount = tickets;
    this.lbAmount.text = tickets;
    setGray(this.face_ten, tickets < 1);
  }

  private select(id: number): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_WorldBossCompass_SelectItem, id);
  }

  onBtnReward(): void {
    if (this.won || Net.isAwaited(Ptl.WorldBossCompassLotteryRsp))
      ShowTips("WorldBossCompassLottery_Wait");
    else if (this.tickets < 1) ShowTips("Msg_WorldBossCompassLotteryRsp_NotEnough");
    else worldBossDataManager.req_Msg_WorldBossCompassLotteryReq();
  }

  /** Until the place that has won stands at the needle. */
  private spin({ ID, rewards }: proto.Msg_WorldBossCompassLotteryRsp): void {
    this.won = rewards;
    const steps = (this.starIdx - ID + PLACES) % PLACES;
    // The shorter the way, the more often it goes round.
    const rounds = steps > PLACES / 2 ? 1 : 2;
    this.select(-1);
    this.setBtnStatus(Math.max(0, this.qv_amount - 1));
    runAction(
      this.itemNode,
      sequence(
        easeInOutCircular(rotateBy(2 * rounds, STEP * steps + 360 * rounds)),
        delay(0.1),
        call(() => {
          this.select(ID);
          this.setBtnStatus(this.tickets);
        }),
        delay(0.5),
        call(() => this.showWon()),
      ),
    );
  }

  private showWon(): void {
    const { won } = this;
    this.won = null;
    if (won) popRewardLayer_Ex(won);
  }

  /** Nobody has to wait for the wheel. */
  override hideNotifyLocalMsg(): void {
    this.showWon();
  }
}
