/* The shared parts of all screens, in one style. */

export { align } from "./align";
export { article } from "./article";
export { bubble } from "./bubble";
export { button, iconButton } from "./button";
export { checkBox } from "./checkBox";
export { corePanel } from "./corePanel";
export { editBox } from "./editBox";
export { label, richText } from "./label";
export { list } from "./list";
export { inset, panel } from "./panel";
export { picture } from "./picture";
export { popup } from "./popup";
export { progressBar } from "./progressBar";
export { redDot } from "./redDot";
export { scrollArea } from "./scrollArea";
export { settingRow } from "./settingRow";
export { simpleItem, simpleItemPrefab } from "./simpleItem";
export { slideSwitch } from "./slideSwitch";
export { tab, tabBar } from "./tabBar";
export { window } from "./window";
