/*
 * Builds the templates for the chat's messages. Most are made by a function that takes isOwn and
 * returns a prefab, so one layout serves both sides and is mirrored for the player's own. Such a
 * prefab lays a speech line, puts a bubble or a picture on it and returns the nodes under the
 * field names of its cell class. Fights and alliance news look the same for everybody and have one
 * template each. messageCells gathers them all under the names by which they are picked.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, addPart, Button, type Node, prefab } from "@/engine";
import { button, column, label, picture, remark, row } from "@/kit";
import { itemFace } from "@/kit/itemFace";
import { FightEmoji } from "@/Logic/Fight/FightEmoji";
import { getCountText } from "@/Logic/Utils/GameUtils";
import { AlliancePersonelChangeMsgBarPfb } from "./AlliancePersonelChangeMsgBarPfb";
import { ChatEmotion } from "./ChatEmotion";
import { ChatNormalText } from "./ChatNormalText";
import { ChatShareCardsDetail } from "./ChatShareCardsDetail";
import { ChatShareCardsInfoPfb } from "./ChatShareCardsInfoPfb";
import { ChatShareMaterialDetail } from "./ChatShareMaterialDetail";
import { fightInvitation, fightRecord } from "./fightCells.part";
import { bubble, deckRow, speaker, speechLine, WIDTH } from "./speech.part";

const top = { anchor: [0.5, 1] } as const;
/**
 * Anchored at the top, so a row that gets higher grows downwards and its head and name stay in
 * place.
 */
const sheet = (height: number) => ({ ...top, width: WIDTH, height });

const LINE_HEIGHT = 30;
const time = { ...remark, opacity: 200 };

/** The text itself; what the cell measures begins with a single line of it. */
function words(cell: ChatNormalText, said: Node, height: number) {
  // Has to match the height of the sheet, because longer texts are counted up from it: two lines
  // in a row of 66 make 66 + 30 = 96.
  cell.initNodeHeight = height;
  cell.initLblNodeHeight = LINE_HEIGHT;
  return label(said, { color: palette.ink, align: "left", maxWidth: 340, lineHeight: LINE_HEIGHT });
}

const text = (isOwn: boolean) =>
  prefab(ChatNormalText, sheet(100), (cell, root) => {
    const line = speechLine(root, isOwn);
    // The bubble's z keeps it nearest to the head on either side. The time, added later, thus
    // stands to the right of another's bubble and to the left of one's own.
    const node_chat_bubble = bubble(line, isOwn);
    return {
      ...speaker(root, isOwn),
      node_chat_bubble,
      lbl_content: words(cell, node_chat_bubble, 100),
      lbl_time: label(line, time),
    };
  });

/** Goes on from a line of the same speaker. */
const moreText = (isOwn: boolean) =>
  prefab(ChatNormalText, sheet(66), (cell, root) => {
    // Starts at the very top instead of 32 below it, since no name stands above.
    const line = speechLine(root, isOwn, 0);
    // The last argument picks the bubble without a tip. There are no fields for a head or a name
    // in this template, so whoever fills the cell must expect them to be undefined.
    const node_chat_bubble = bubble(line, isOwn, true);
    return {
      node_chat_bubble,
      lbl_content: words(cell, node_chat_bubble, 66),
      lbl_time: label(line, time),
    };
  });

const farmHelp = (isOwn: boolean) =>
  prefab(ChatNormalText, sheet(100), (cell, root) => {
    const line = speechLine(root, isOwn);
    const node_chat_bubble = bubble(line, isOwn);
    const visit = { width: 96, height: 60, fontSize: fontSizes.text };
    // Added to the line, not to the bubble, so it stands beside the text and doesn't widen the
    // bubble.
    button(line, "前往", { ...visit, click: () => cell.onClickGotoFarm() });
    return {
      ...speaker(root, isOwn),
      node_chat_bubble,
      lbl_content: words(cell, node_chat_bubble, 100),
      lbl_time: label(line, time),
    };
  });

const emotion = (isOwn: boolean) =>
  prefab(ChatEmotion, sheet(150), (_, root) => {
    const line = speechLine(root, isOwn);
    // The icon's node is left empty here. node_play is hung into the same part, so the moving
    // emote appears right where the still one is.
    const node_emotion = addPart(line, FightEmoji, { width: 125, height: 116 }, (_, emote) => ({
      nodeIcon: addNode(emote, { y: -6, scale: 0.9 }),
    }));
    return {
      ...speaker(root, isOwn),
      node_emotion,
      node_play: addNode(node_emotion.node, { y: -6, scale: 0.8 }),
      lbl_timestamp: label(line, time),
    };
  });

/**
 * The width is what the deck takes up: five cards of 56 with four gaps of 5 make 300, then a gap
 * of 14 and the lord's 56 make 370. A change of size or gaps must be carried over here.
 */
const DECK = { size: 56, width: 370 };

const sharedDeck = (isOwn: boolean) =>
  prefab(ChatShareCardsDetail, sheet(152), (_, root) => {
    const said = bubble(speechLine(root, isOwn), isOwn);
    const strip = { width: DECK.width, height: 86 };
    return {
      ...speaker(root, isOwn),
      node_cards_info: addPart(said, ChatShareCardsInfoPfb, strip, (_, info) => {
        // Half the width to the left of the middle, which is -185, lines the title up with the
        // first card.
        const title = { x: -DECK.width / 2, y: 30, align: "left", color: palette.ink } as const;
        const { cards, lord } = deckRow(info, DECK.size, { y: -14 });
        return {
          lbl_title: label(info, { ...title, bold: true, fontSize: fontSizes.small }),
          node_cards: [...cards, lord],
        };
      }),
    };
  });

const material = (isOwn: boolean) =>
  prefab(ChatShareMaterialDetail, sheet(180), (cell, root) => {
    const offer = row(bubble(speechLine(root, isOwn), isOwn), { spacing: 18 });
    // The whole row is the button, so a tap on either item or on the arrow counts.
    offer.add(Button).onClick = () => cell.onClickOffer();
    // Adds an item to the row as it is called, so the order of the calls is the order on screen:
    // offered, arrow, wanted. The count is fixed at one; icon and frame are handed back for the
    // cell to fill.
    const item = (text: string) => {
      const place = column(offer, { spacing: 4 });
      const face = itemFace(addNode(place, { width: 76, height: 76 }));
      face.count.text = getCountText(1);
      label(place, { text, color: palette.ink, fontSize: fontSizes.small });
      return face;
    };
    const offered = item("提供");
    picture(offer, "UI/arrow", { width: 40, height: 44 });
    const wanted = item("需要");
    return {
      ...speaker(root, isOwn),
      node_offer: offer,
      spr_offered_icon: offered.icon,
      spr_offered_frame: offered.frame,
      spr_wanted_icon: wanted.icon,
      spr_wanted_frame: wanted.frame,
    };
  });

const allianceNews = prefab(AlliancePersonelChangeMsgBarPfb, sheet(40), (_, root) => {
  const line = row(root, { y: -20, spacing: 10 });
  const style = { fontSize: fontSizes.small };
  // Nodes that are never drawn as built: each holds a colour under a field name, from which the
  // cell can take it.
  const color = (color: string) => addNode(root, { color, active: false });
  return {
    lbl_left: label(line, { ...style, text: "◆" }),
    lbl_message: label(line, style),
    lbl_right: label(line, { ...style, text: "◆" }),
    spr_green: color(palette.good),
    spr_red: color(palette.bad),
    spr_yellow: color(palette.highlight),
  };
});

/** A template for each kind of message, by the names of the chat page. */
export const messageCells = {
  pfb_self_txt_msg: text(true),
  pfb_other_txt_msg: text(false),
  pfb_self_txt_no_head_msg: moreText(true),
  pfb_other_txt_no_head_msg: moreText(false),
  pfb_self_emotion_msg: emotion(true),
  pfb_other_emotion_msg: emotion(false),
  pfb_self_fight_record_msg: fightRecord,
  pfb_other_fight_record_msg: fightRecord,
  pfb_fight_invitation_msg: fightInvitation,
  pfb_self_share_cards_msg: sharedDeck(true),
  pfb_other_share_cards_msg: sharedDeck(false),
  pfb_self_share_material_msg: material(true),
  pfb_other_share_material_msg: material(false),
  pfb_alliance_inner_msg: allianceNews,
  pfb_self_fixpeggegg_obj: farmHelp(true),
  pfb_other_fixpeggegg_obj: farmHelp(false),
};
