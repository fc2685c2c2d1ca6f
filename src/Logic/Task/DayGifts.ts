/*
 * Shows the day's gifts and claims the next one after an advert. Both server answers lead to
 * setTaskGift, which reads the gifts from Role instead of the message, so Role must be up to date
 * before this listener runs. giftsLeft is the shared test for what can still be claimed.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { earnByAdvert } from "@/Logic/Common/CommonInterface";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { Taskitemshow } from "./Taskitemshow";

const { Open, Reward } = proto.TaskState;
const { AdvertPosType_TaskEveryDayGift } = tab.AdvertPosType;

/** What the player gets today for adverts, one after the other. */
export class DayGifts extends Component {
  daygiftnode!: readonly Taskitemshow[];
  /** How long the day still takes, once all are taken. */
  daygift_timenode!: Node;
  daygift_ADTimeleft!: Label;
  daygift_ADTimeleftReddot!: Node;
  GiftADBtn!: Button;

  override onLoad(): void {
    Net.listen(Ptl.TaskInfoRsp, this.setTaskGift, this);
    Net.listen(Ptl.TaskGetGiftRsp, this.setTaskGift, this);
  }

  private setTaskGift(): void {
    const left = giftsLeft().length;
    this.daygift_timenode.active = left === 0;
    this.GiftADBtn.interactable = left > 0;
    this.daygift_ADTimeleft.text = `${left}/3`;
    this.daygift_ADTimeleftReddot.active = left > 0;
    // Gifts already taken stay in this list and keep their cells, while the count above leaves
    // them out: one taken of three gives 2/3.
    const gifts = Role.Instance.taskData?.dailyGifts ?? [];
    for (const [i, cell] of this.daygiftnode.entries()) {
      const gift = gifts[i];
      if (gift) cell.setView(gift, true);
      else cell.setEmpty(true);
    }
  }

  everyDayTaskVideoClick(): void {
    if (giftsLeft().length === 0) return;
    earnByAdvert(AdvertPosType_TaskEveryDayGift, () => {
      // Asked again here, since the list may have changed while the advert ran; if nothing is
      // left, no request goes out.
      const [next] = giftsLeft();
      if (next) Net.requestOnce(Ptl.TaskGetGiftReq, { giftUUId: next.UUId });
    });
  }
}

const giftsLeft = (): proto.GiftInfo[] =>
  Role.Instance.taskData?.dailyGifts.filter(({ state }) => state === Open || state === Reward) ??
  [];
