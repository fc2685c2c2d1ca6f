/*
 * Builds the small toast about double energy as a prefab, which a click hides before its timer
 * does.
 */
import { Button, prefab } from "@/engine";
import { picture, richText } from "@/kit";
import { DoubleEnergyTipsPop } from "./DoubleEnergyTipsPop";

export default prefab(DoubleEnergyTipsPop, { width: 340, height: 96 }, (it, root) => {
  root.add(Button).onClick = () => it.hide();
  picture(root, "UI/toast", { width: 340, height: 96, fit: "sliced" });
  const text = "活动期间参与对战或合作 模式所获得的<color=#00ff00>能量数量x2</c>";
  richText(root, { text, width: 290 });
  return {};
});
