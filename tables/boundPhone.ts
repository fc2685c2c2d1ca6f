/*
 * Gives the page for binding a phone number and the reward for doing so.
 */
import { proto } from "@/Protocol/client_protocol";
import { LimitActivityID, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";

const { CTI_Diamond, CTI_Gold } = proto.ConstItemID;
const { RewardType_ItemType } = RewardType;

/**
 * The three reward arrays run in parallel: 100 of `CTI_Diamond`, then 2000 of `CTI_Gold`.
 */
export default {
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_PhoneNumber, "BindPhoneActivity", "phone"),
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
