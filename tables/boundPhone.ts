import { proto } from "@/Protocol/client_protocol";
import { LimitActivityID, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { CTI_Diamond, CTI_Gold } = proto.ConstItemID;
const { RewardType_ItemType } = RewardType;

export default {
  LimitActivityTable: [
    {
      ID: LimitActivityID.LimitActivityID_PhoneNumber,
      ActPrefab: "prefab/BindPhoneActivity",
      Icon: "Activity/tab/phone",
      SelectIcon: "Activity/tab/phone",
    },
  ],
  /** Once, for a number that was checked. */
  BoundPhone: [
    {
      RewardTypebound: [RewardType_ItemType, RewardType_ItemType],
      RewardIDArrbound: [CTI_Diamond, CTI_Gold],
      RewardCountArrbound: [100, 2000],
    },
  ],
} satisfies Rows;
