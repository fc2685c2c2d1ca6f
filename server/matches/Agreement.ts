import type { proto } from "@/Protocol/client_protocol";
import type { Robot } from "../robots";

/** What fight it is: for a raid, also at which difficulty. */
export interface Terms extends Pick<proto.Msg_CreatePveRoomReq, "type" | "bSenior" | "raidID"> {
  /** Only for whose cards are as strong as those of who calls. */
  readonly bCardLvLimit?: boolean;
}

/** On what those who called each other to a fight begin it. */
export interface Agreement extends Terms {
  /** In the place of a second player; null: any that is about as strong. */
  readonly robot: Robot | null;
  /** The robot has called the player. */
  readonly isRobots: boolean;
}
