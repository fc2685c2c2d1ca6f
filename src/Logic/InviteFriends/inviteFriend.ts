/*
 * Hands shareGame a callback that reports the share point event, so the two invitations differ
 * only in the shared type and event name they report.
 */
import { SharePointEventReported } from "@/Logic/Common/CommonInterface";
import { shareGame } from "@/Logic/Common/sharing/shareGame";
import { SharedType } from "@/Table/enums";

export const inviteForStage = (): void =>
  shareGame(() =>
    SharePointEventReported(SharedType.SharedType_FriendInvite, "friend_invitation_share"),
  );

export const inviteForToday = (): void =>
  shareGame(() =>
    SharePointEventReported(
      SharedType.SharedType_EveryDayInviteFriend,
      "friend_invite_every_day_share",
    ),
  );
