/*
 * Stores what the server offers in the lobby: the sign-in calendar, the free card choices and the
 * bag gifts. Only the gifts are checked against the client's tables and announced by a local
 * message.
 */
import { ManagerSevenSignInData } from "@/Logic/Activity/SevenSignIn/ManagerSevenSignInData";
import { MainMessage } from "@/Logic/Common/MainMessage";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { on } from "./handler";

/** What the lobby has for the player, free or not. */
export const offerHandlers = [
  on(Ptl.PushSevenDaySignInData, ({ actDataList, startTime, overTimes, curLoginDay }) => {
    const calendar = ManagerSevenSignInData.getInstance();
    calendar.saveSevenSignInInfo(actDataList, startTime, overTimes, curLoginDay);
  }),

  on(Ptl.PushSelectCardBySelfRsp, ({ leftTimes }) => {
    MainMessage.Instance.PushSelectCardBySelfTimeLeft = leftTimes;
  }),

  on(Ptl.PushOverBagGift, ({ bagGifts }) => {
    // A gift needs both its own row and that of its condition. If none passes, an earlier offer
    // stays in place and nothing is announced.
    const known = bagGifts.filter(isKnown);
    if (known.length === 0) return;
    // Rebuilt as a message of the same type with the known gifts only, and stored before the
    // announcement so that listeners find it.
    lobbyNews.pushOverBagGift = new proto.Msg_PushOverBagGift({ bagGifts: known });
    Net.pushLoaclMessage(LOCAL_MESSAGE.PushOverBagGift);
  }),
];

/** The server may have offers that this client is too old for. */
const isKnown = ({ overBagGiftId, conditionId }: proto.OverBagGift): boolean =>
  tab.Data.OverBagGiftTableByID.containsKey(overBagGiftId) &&
  tab.Data.OverBagGiftConditionTableByID.containsKey(conditionId);
