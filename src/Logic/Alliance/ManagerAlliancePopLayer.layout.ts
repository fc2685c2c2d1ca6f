/*
 * Builds the settings popup from the shared alliance form, with a save button below it.
 */
import { fontSizes } from "@/art/style";
import { button, popup } from "@/kit";
import { allianceForm } from "./allianceForm.part";
import { ManagerAlliancePopLayer } from "./ManagerAlliancePopLayer";

const options = { title: "公会管理", size: [584, 720] } as const;

export default popup(ManagerAlliancePopLayer, options, (it, body) => {
  // Stands beside the name because the name field itself takes no touches here; renaming has its
  // own popup.
  button(body, "改名", {
    name: "btn_name",
    x: 190,
    y: 174,
    width: 140,
    height: 66,
    fontSize: fontSizes.text,
    color: "blue",
    click: () => it.onBtnChangeName(),
  });
  button(body, "保存", {
    name: "btn_confirm",
    y: -286,
    width: 280,
    height: 96,
    click: () => it.onClickConfirm(),
  });
  return allianceForm(body, it, 282);
});
