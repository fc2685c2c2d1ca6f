import type { proto } from "@/Protocol/client_protocol";
import type { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";

declare module "@/Protocol/LocalPayload" {
  interface LocalPayload {
    /** Whether there are rewards to take. */
    [LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot]: boolean;
    /** A task alone has no star level yet. */
    [LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress]: RainbowTask | proto.RainbowTaskData;
    [LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask]: RainbowTask;
    /** The star level that has just opened. */
    [LOCAL_MESSAGE.LocalMsg_NotifyPlayOpenTaskEffect]: number;
  }
}

interface RainbowTask {
  data: proto.RainbowTaskData;
  taskStarLv: number;
}
