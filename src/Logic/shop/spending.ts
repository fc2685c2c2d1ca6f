import { ofAccount } from "@/Logic/Common/account/account";

/** What the player has paid so far, as the server tells it: `shenhaoMrg` keeps it up to date. */
export const spending = ofAccount(() => ({ yuan: 0 }));
