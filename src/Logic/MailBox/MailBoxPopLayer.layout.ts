/*
 * Builds the mailbox: a count at the top, the list of mails, a hint for an empty box, and two
 * buttons below that claim or delete. `MailBoxPopLayer` gets the widgets together with two kinds
 * of row, one for system mails and one for alliance mails.
 */
import { fontSizes } from "@/art/style";
import { amount, button, label, list, popup, remark } from "@/kit";
import { MailBoxPopLayer } from "./MailBoxPopLayer";
import { allianceMail, systemMail, WIDTH } from "./mailRow.part";

export default popup(MailBoxPopLayer, { title: "邮件", size: [600, 960] }, (it, body) => {
  const buttons = { y: -412, width: 240, height: 84 } as const;
  // At 128 and -128, two buttons 240 wide leave a gap of 16 between them.
  const claimAll = button(body, "一键领取", {
    ...buttons,
    name: "receivedAll",
    x: 128,
    click: () => it.onBtnReceivedAll(),
  });
  return {
    lbl_mail_count: label(body, { ...amount, y: 408, fontSize: fontSizes.heading }),
    lbl_none_mail_tip: label(body, { ...remark, fontSize: fontSizes.text, text: "暂无邮件" }),
    list_view: list(body, { y: 14, width: WIDTH, height: 740, spacing: 8 }),
    btn_clean: button(body, "删除已读", {
      ...buttons,
      name: "btn_clean",
      x: -128,
      color: "red",
      click: () => it.onClickClean(),
    }),
    receivedAll: claimAll.node,
    pfb_gm_info_bar: systemMail,
    pfb_alliance_info_bar: allianceMail,
  };
});
