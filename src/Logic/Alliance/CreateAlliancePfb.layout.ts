/*
 * Builds the founding popup from the shared alliance form and a create button that carries the
 * price.
 */
import { button, label, picture, popup, row, strong } from "@/kit";
import { tab } from "@/Table/table_gen";
import { allianceForm } from "./allianceForm.part";
import { CreateAlliancePfb } from "./CreateAlliancePfb";

export default popup(CreateAlliancePfb, { title: "创建公会", size: [584, 720] }, (it, body) => {
  // Has no text of its own: the row added to its node below holds the word, the diamond and the
  // price.
  const btn_create = button(body, "", {
    name: "btn_create",
    y: -286,
    width: 320,
    height: 96,
    click: () => it.onClickCreate(),
  });
  const words = row(btn_create.node, { y: 6, spacing: 10 });
  label(words, { ...strong, text: "创建" });
  picture(words, "ItemIcon/diamond", { width: 48, height: 48 });
  label(words, { ...strong, text: tab.Data.GetKeyValue_ConfigTable().CreateAllianceCostGold });
  return { ...allianceForm(body, it, 282), btn_create };
});
