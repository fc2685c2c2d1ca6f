import type { Screens } from "@/generated/screens";
import type { proto } from "@/Protocol/client_protocol";
import type { PopLayer } from "./PopLayer";

/** A screen that whoever opens it fills then. */
type Filled<With extends unknown[] = []> = PopLayer & { initData(...data: With): void };

/** Screens that others open already, but that have no layout yet. Whoever builds one strikes it off. */
export interface ScreensToCome {
  "prefab/FarmViewNode": PopLayer;
  "prefab/QuestionnaireSurveyLayer": Filled;
  "prefab/RainbowTaskLayer": Filled<[tasks: proto.RainbowInfoData[]]>;
  "prefab/TaskDetailLayer": PopLayer;
}

/** Doesn't compile while one of them is built. */
export const built: Extract<keyof Screens, keyof ScreensToCome>[] & [] = [];
