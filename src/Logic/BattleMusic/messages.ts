/*
 * Turns the server's answers about battle music into client state and tips. The lists go to
 * musicMessage, the music for fights goes to Role. A purchase can pass through two handlers: the
 * reward popup gets a callback that asks to change to the new music, and ChangeMusicRsp then
 * records the change.
 */
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { musicMessage } from "./MusicMessage";

const Purchase = proto.Msg_PushShopMusicBuyNotify.ErrorCode;
const Change = proto.Msg_ChangeMusicRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.ShopMusicListRsp, ({ GoodsIDList }) => {
    musicMessage.GoodsIDList = GoodsIDList;
  });

  Net.listen(Ptl.OwnMusicListRsp, ({ MusicIDList }) => {
    // The list is stored before setView, so whatever is redrawn finds the new one.
    musicMessage.setOwnMusicList(MusicIDList);
    musicMessage.setView();
  });

  Net.listen(Ptl.PushShopMusicBuyNotify, ({ result, MusicID, awards }) => {
    if (result !== Purchase.Succeed) {
      ShowTips("Msg_PushShopMusicBuyNotify_Failed");
      return;
    }
    musicMessage.addNewMusic(MusicID);
    popRewardLayer_Ex(awards, () => musicMessage.req_Msg_ChangeMusicReq(MusicID));
    musicMessage.setView();
  });

  Net.listen(Ptl.ChangeMusicRsp, ({ result, MusicID }) => {
    if (result === Change.Unown) ShowTips("Msg_ChangeMusicRsp_Unown");
    else if (result === Change.Failed) ShowTips("Msg_ChangeMusicRsp_Failed");
    else if (result === Change.Succeed) {
      ShowTips("Msg_ChangeMusicRsp_Succeed");
      // Role is updated before the local message goes out, so its listeners already read the new
      // music.
      Role.Instance.setPvpBGM(MusicID);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OwnMusicList_Change_Success);
    }
  });
}
