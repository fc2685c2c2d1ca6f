/*
 * Opens dialogs and small widgets with made-up data, so that they can be looked at without playing
 * up to them. The key of an entry is its title. Some entries open a popup by its prefab name and
 * then fill it, others build their parts in the scene that they are given. Where a widget needs a
 * player, `logIn` comes first.
 */
import type { Samples } from "@/dev/samples";
import type { Node } from "@/engine";
import { button, shareButton, simpleItem } from "@/kit";
import { valueTip } from "@/Logic/Common/items/valueTip.part";
import { CopyTeamSelect } from "@/Logic/Common/portraits/CopyTeamSelect";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { fightInvitation } from "@/Logic/Main/fightInvitation.part";
import { openPopup, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { logIn } from "@/testing/player";
import { HelpTrigger } from "./HelpTrigger";

const middle = (scene: Node) => ({ x: scene.width / 2, y: scene.height / 2 });

export default {
  async "a chosen card"() {
    const question = await openPopup("prefab/ConfirmPassBossBoxTips");
    // In this state the button to receive gives its answer; in others it only shows a tip.
    question?.setViewData(13040, ItemState.CAN_RECEIVE);
  },
  "too few diamonds": () => openPopup("prefab/gotoshoplayer"),
  "paying with vouchers"() {
    // The player gets the 500 before the payment starts, since what is offered may depend on what
    // they have.
    logIn({ items: [{ staticId: 7, count: 500 }] });
    SdkManager.Instance.sendPayStartMsg(1001, true, 2);
  },
  "a gift code": () => openPopup("prefab/ExchangeCode"),
  "who the player is": () => openPopup("prefab/RealNameAuthentication"),
  async "the game among the phone's apps"() {
    const gift = await openPopup("prefab/AddAppToDesktop");
    const awards = [151, 152].map(
      (rewardId) => new proto.RewardSimpleInfo({ rewardId, rewardCount: 1 }),
    );
    gift?.setView(new proto.Msg_GetDoQQSaveAppRsp({ awards }));
  },
  "fewer adverts": () => openPopup("prefab/AdCouponInfoNode"),
  async "a battle map"() {
    (await openPopup("prefab/BattleMapSimpleShowLayer"))?.setMap(1);
  },
  async "what a card has learnt"() {
    const tips = await openPopup("prefab/CardLevelUpPreviewTips");
    // Any row will do, so the first is taken; with an empty table the popup stays unfilled.
    const [preview] = tab.Data.CardLevelUpPreviewTable;
    if (preview) tips?.setView(preview, 0);
  },

  /** Tap the buttons. */
  "help hints"(scene) {
    for (const [i, anchorY] of [0, 0.5, 1].entries()) {
      // The three buttons stand at heights 860, 600 and 340.
      const { node } = button(scene, "?", { x: 320, y: 860 - i * 260, width: 90, color: "blue" });
      // An anchor of 0 puts the point 50 above the button, 0.5 on its middle and 1 puts it 50
      // below, so the bubbles lie over, on and under their buttons.
      const trigger = { ID: 1, y: 50 * (1 - 2 * anchorY), anchorY };
      Object.assign(node.add(HelpTrigger), trigger).onClick();
    }
  },
  "copying a deck"(scene) {
    logIn();
    // Decks are counted from 0, but shown from 1.
    const show = (deck: number) => ShowTipsOfCustomString(`卡组${deck + 1}`);
    const open = (anchor: Node) => CopyTeamSelect.show(anchor, show);
    // Near the left edge, in the middle and near the lower right corner, to see how the selection
    // keeps to the screen.
    for (const [x, y] of [
      [70, 1000],
      [320, 600],
      [570, 60],
    ] as const) {
      const copy = button(scene, "复制", { x, y, width: 120 });
      copy.onClick = () => open(copy.node);
      // Only the middle one opens by itself; the others wait for a tap.
      if (x === 320) open(copy.node);
    }
  },
  sharing(scene) {
    logIn();
    shareButton(scene, middle(scene)).initData(tab.SharedType.SharedType_PVP);
  },
  "stars and a value"(scene) {
    const tip = valueTip(scene, middle(scene));
    // Kept as a function, as it runs once at the start and again with each press of the button.
    const again = () => tip.playWaveLabelTip(150, 21001);
    button(scene, "再来一次", { x: 320, y: 200, click: again });
    again();
  },
  "a friend's invitation"(scene) {
    const banner = fightInvitation(scene);
    const invite = (type: proto.FightType) => {
      const friend = { roleName: "火炮手小红", headID: 11020, avatarFrame: 301 };
      banner.setView(new proto.FriendFightInvitationData({ ...friend, type }));
    };
    // Answering the first invitation, to a fight against each other, brings up one to a fight side
    // by side, so both kinds can be seen in turn.
    banner.setCallback(() => invite(proto.FightType.FriendPve));
    invite(proto.FightType.FriendPvp);
  },
  /** Tap it. */
  "an emote"(scene) {
    // `isEmotionPop` is what this sample is about: it is set when the item is built, before the
    // reward is known.
    const item = simpleItem(scene, { ...middle(scene), isEmotionPop: true });
    const rewardType = tab.RewardType.RewardType_Emotion;
    item.setView(new proto.RewardSimpleInfo({ rewardType, rewardId: 2, rewardCount: 1 }));
  },
} satisfies Samples;
