import { askHost, douyin, type MiniGame, type RewardedVideo, wechat } from "@/engine";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { operator } from "@/Update/operator";
import { ShowTipsOfCustomString } from "../GameUtils/tips";
import { Sound } from "../Sound";
import { Waiting } from "../Waiting";
import { isTiKTok, isWechat } from "./channel";
import { reportTikTok } from "./hooks";
