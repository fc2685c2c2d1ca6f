/* What features are written with. Everything else in this folder is the layer's own business. */

export type { Action } from "./action/Action";
export { call, delay, tween, tweenNumber, until } from "./action/basics";
export { easeIn, easeInOut, easeInOutCircular, easeOut } from "./action/easing";
export { parallel, repeat, repeatForever, sequence } from "./action/groups";
export {
  bezierPoint,
  bezierTo,
  fadeTo,
  moveBy,
  moveTo,
  rotateBy,
  rotateTo,
  scaleBy,
  scaleTo,
} from "./action/moves";
export { findAction, type RunningAction, runAction, stopActions } from "./action/running";
export { addGradually } from "./addGradually";
export { Clip } from "./animation/Clip";
export { addClips, ClipPlayer } from "./animation/ClipPlayer";
export { Skeleton } from "./animation/Skeleton";
export {
  type BoneFrame,
  type Movement,
  type Piece,
  SkeletonData,
  type SkeletonParts,
} from "./animation/SkeletonData";
export { SoundClip, type Tone } from "./audio/SoundClip";
export { SoundPlayer } from "./audio/SoundPlayer";
export {
  playEffect,
  playMusic,
  stopAllSounds,
  stopEffects,
  stopMusic,
  stopSound,
} from "./audio/sounds";
export { Component } from "./Component";
export { after, every, now, random, wallClock } from "./clock";
export { events, isValid, Mortal } from "./Dispatcher";
export { isEntering } from "./entering";
export { onError, reportError } from "./errors";
export { FRAME_RATE, whenDrawn } from "./frame";
export {
  angleTo,
  distance,
  type Rect,
  rectContains,
  rectsOverlap,
  type Size,
  type Vec2,
} from "./geometry";
export { APP_HIDDEN, APP_SHOWN } from "./host/appState";
export {
  type AnalyticsClient,
  analytics,
  askHost,
  douyin,
  errorReporter,
  type HotUpdater,
  hostSystem,
  miniGame,
  mobileQQ,
  type NativeApp,
  nativeApp,
  phoneBinder,
  type UpdateEvent,
  wechat,
} from "./host/apps";
export { type HttpExchange, httpGet, httpPost } from "./host/http";
export type {
  HostButton,
  HostError,
  HostPayment,
  MiniGame,
  RewardedVideo,
} from "./host/MiniGame";
export { storage } from "./host/storage";
export { openWebsite } from "./host/website";
export {
  addLargePart,
  addNode,
  addPart,
  type Layout,
  type NodeOptions,
  type Parts,
  Prefab,
  prefab,
} from "./layout";
export { MAX_Z_ORDER, Node } from "./Node";
export { NodePool } from "./NodePool";
export type { Color, Gradient, Ink, Pen } from "./Pen";
export { Asset } from "./resource/Asset";
export { Json, ScriptBundle, Text } from "./resource/files";
export { type HostCanvas, Picture, type PictureData } from "./resource/Picture";
export { preload, preloadLimits } from "./resource/preload";
export {
  getLoaded,
  load,
  loadAny,
  loadedAssets,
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
  type SceneChange,
} from "./scenes";
export { DESIGN_SIZE, screen } from "./screen";
export { spread } from "./spread";
export { atOnce, overFrames, type Steps } from "./steps";
export { changedByTap, DOUBLE_TAP } from "./touch/doubleTap";
export { nodesAt } from "./touch/hitTest";
export type { Touch } from "./touch/Touch";
export { Align, type Edges } from "./widget/Align";
export { Button, onButtonReleased } from "./widget/Button";
export { Drawing } from "./widget/Drawing";
export { EditBox } from "./widget/EditBox";
export { InputBlocker } from "./widget/InputBlocker";
export { KeepsHeight } from "./widget/KeepsHeight";
export { Label } from "./widget/Label";
export { LayoutBox, type LayoutStyle } from "./widget/LayoutBox";
export { escapeMarkup, parseMarkup } from "./widget/markup";
export { PageView } from "./widget/PageView";
export { ProgressBar } from "./widget/ProgressBar";
export { RichText } from "./widget/RichText";
export { ScrollView } from "./widget/ScrollView";
export { Slider } from "./widget/Slider";
export { Sprite } from "./widget/Sprite";
export type { TextStyle } from "./widget/TextWidget";
export { Toggle, ToggleGroup } from "./widget/Toggle";
