import { ofAccount } from "@/Logic/Common/account/account";

/** The number of the room that the player shows to others; 0 without one. */
export const openRoom = ofAccount(() => ({ shareRoomId: 0 }));
