/*
 * Opens the season gift page with three stages side by side: gift 1 is bought and fully taken,
 * gift 2 is bought with its paid part waiting, and gift 3 has its free part taken but isn't
 * bought.
 */
import type { Samples } from "@/dev/samples";
import { openActivity } from "@/Logic/Activity/window/activities.sample";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { ReceivedFree, ReceivedAll } = proto.SeasonGiftCellAwardState;

export default {
  "gifts of a season": () =>
    openActivity(tab.LimitActivityID.LimitActivityID_SeasonGift, {
      SeasonGift: new proto.SeasonGiftData({
        datas: [
          new proto.SeasonGiftCell({ ID: 1, GetAwardType: ReceivedAll, isyPaid: true }),
          new proto.SeasonGiftCell({ ID: 2, GetAwardType: ReceivedFree, isyPaid: true }),
          new proto.SeasonGiftCell({ ID: 3, GetAwardType: ReceivedFree }),
        ],
      }),
    }),
} satisfies Samples;
