import type { LOCAL_MESSAGE } from "./LocalMessage";

/** What a listener of an event gets. An event that isn't named in `LocalPayload` carries nothing. */
export type PayloadOf<Id extends LOCAL_MESSAGE> = Id extends keyof LocalPayload
  ? LocalPayload[Id]
  : undefined;

/** By event: what it carries. Each feature adds its own in its `payloads.ts`. */
export interface LocalPayload {
  [LOCAL_MESSAGE.SceneLoaded]: string;
  /** The name of the pop-up's node: its prefab path with "_" for "/". */
  [LOCAL_MESSAGE.PopLayer]: string;
  [LOCAL_MESSAGE.DestroyPopLayer]: string;
  /** 0: shared. */
  [LOCAL_MESSAGE.LocalMsg_NotifyWxShareResult]: number;
}
