/*
 * Takes in the server's answers about season gifts. A claim or purchase that succeeded is written
 * into the stored activity data through change, which then announces the refresh with the gift's
 * ID. A failure shows a tip and leaves the data alone.
 */
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { LimitActivityID_SeasonGift } = tab.LimitActivityID;
const { Succeed } = proto.CommonErrorCode;

export default function listen(): void {
  Net.listen(Ptl.GetSeasonGiftRsp, ({ result, ID, GetAwardType, CardId, Awards }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("领取失败");
      return;
    }
    popRewardLayer_Ex(Awards);
    change(ID, ({ datas }) => {
      const cell = datas.find((cell) => cell.ID === ID);
      // Just these two fields are copied, so isyPaid survives a claim. A gift claimed for the
      // first time may have no cell yet and gets a new one.
      if (cell) Object.assign(cell, { GetAwardType, CardId });
      else datas.push(new proto.SeasonGiftCell({ ID, GetAwardType, CardId }));
    });
  });

  Net.listen(Ptl.NoticeSeasonGiftBuy, ({ result, ID }) => {
    if (result !== Succeed) {
      ShowTipsOfCustomString("购买失败");
      return;
    }
    change(ID, ({ datas }) => {
      const cell = datas.find((cell) => cell.ID === ID);
      if (cell) cell.isyPaid = true;
    });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
  });
}

function change(row: number, apply: (gift: proto.SeasonGiftData) => void): void {
  const activities = ActivityController.getInstance();
  // The refresh is announced after the data has changed, and not at all if change reports that
  // nothing was applied.
  if (activities.change(LimitActivityID_SeasonGift, "SeasonGift", apply))
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Activity_RefreshSeasonGift, row);
}
