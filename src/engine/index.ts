/* What features are written with. Everything else in this folder is the layer's own business. */

export { Component } from "./Component";
export { after, every, now, random, wallClock } from "./clock";
export { Dispatcher, events, isValid } from "./Dispatcher";
export { onError, reportError } from "./errors";
export { type Rect, rectContains, rectsOverlap, type Size, type Vec2 } from "./geometry";
export { addNode, addPart, type NodeOptions, Prefab, prefab } from "./layout";
export { MAX_Z_ORDER, Node } from "./Node";
export { NodePool } from "./NodePool";
export type { Color } from "./Pen";
export { Asset } from "./resource/Asset";
export { Json, ScriptBundle, Text } from "./resource/files";
export { Picture } from "./resource/Picture";
export { preload, preloadLimits } from "./resource/preload";
export {
  getLoaded,
  load,
  loadAny,
  loadFolder,
  loadRemotePicture,
  type Progress,
} from "./resource/resources";
export {
  keepAcrossScenes,
  letGo,
  loadScene,
  preloadScene,
  runningScene,
  runScene,
} from "./scenes";
export { DESIGN_SIZE, SCREEN_RESIZED, screen } from "./screen";
export type { Touch } from "./touch/Touch";
export { ScrollView } from "./widget/ScrollView";
export { Sprite } from "./widget/Sprite";
