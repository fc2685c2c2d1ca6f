import { button, editBox, iconButton, inset, popup, row } from "@/kit";
import { ConfirmShareCards } from "./ConfirmShareCards";
import { deckRow } from "./cells/speech.part";

export default popup(ConfirmShareCards, { title: "分享卡组", size: [600, 440] }, (it, body) => {
  const deck = inset(body, { y: 90, width: 540, height: 116 });
  const { cards, lord } = deckRow(deck, 78);
  const box = { x: -28, y: -12, width: 484, height: 68 };
  const clean = { x: 244, y: -12, width: 52, height: 56 };
  iconButton(body, "UI/close", { ...clean, name: "btn_clean", click: () => it.onClickClean() });
  const channels = row(body, { y: -120, spacing: 28 });
  const size = { width: 230, height: 84 };
  button(channels, "发到世界", {
    ...size,
    name: "btn_world",
    click: () => it.onClickShareWorldChannel(),
  });
  button(channels, "发到公会", {
    ...size,
    name: "btn_alliance",
    color: "blue",
    click: () => it.onClickShareAllianceChannel(),
  });
  return {
    edit_title: editBox(body, { ...box, placeholder: "给卡组起个标题吧" }),
    node_cards: [...cards, lord],
  };
});
