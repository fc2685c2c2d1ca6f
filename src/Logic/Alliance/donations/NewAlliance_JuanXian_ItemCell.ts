/*
 * Presents one donation offer and carries it out. setInfo stores the entry and draws it from the
 * table row of its type; a click checks the count, then the advert or the diamonds, and ends in
 * donate. The answer is handled in donations/messages.ts, whose new request leads to another
 * setInfo.
 */
import { type Button, Component, type Label, type Node, type Sprite } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { earnByAdvert } from "@/Logic/Common/CommonInterface/adverts";
import { openPopup, ShowTips, setGray, setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AllianceDonateType_AdvDonate } = tab.AllianceDonateType;

/** A way to give something to the alliance. */
export class NewAlliance_JuanXian_ItemCell extends Component {
  itemIcon!: Sprite;
  lbExp!: Label;
  lbXunZhang!: Label;
  lbGongXian!: Label;
  btnJuanXian!: Button;
  spr_button!: Sprite;
  btnIcon_zs!: Node;
  btnIcon_ad!: Node;
  lbName!: Label;
  lbTimes!: Label;

  /**
   * Until setInfo is called, 0 of 0 counts as used up, so a click cannot donate.
   */
  private info = { type: 0, curTimes: 0, maxTimes: 0 };

  /**
   * Looked up from info.type at each use, so it follows the latest setInfo; undefined if the table
   * has no row for the type.
   */
  private get row(): tab.AllianceDonateContributeTable | undefined {
    return tab.Data.AllianceDonateContributeTableByDonateType.getValue(this.info.type);
  }

  private get isAdvert(): boolean {
    return this.info.type === AllianceDonateType_AdvDonate;
  }

  setInfo(info: proto.AllianceContributeCell): void {
    this.info = info;
    const { row, isAdvert } = this;
    // An unknown type leaves the labels as they were, and onBtnGongXian does nothing for it.
    if (!row) return;
    this.lbExp.text = `+${row.AllianceExp}`;
    this.lbXunZhang.text = `+${row.AllianceMedal}`;
    this.lbGongXian.text = `+${row.AllianceContribute}`;
    this.lbName.text = isAdvert ? "广告捐献" : `${row.Cost}钻石捐献`;
    setTexture(this.itemIcon, isAdvert ? "ItemIcon/advert_ticket" : "ItemIcon/diamond");
    this.btnIcon_zs.active = !isAdvert;
    this.btnIcon_ad.active = isAdvert;
    setTexture(this.spr_button, `UI/button_${isAdvert ? "green" : "yellow"}`);
    this.lbTimes.text = `(${info.curTimes}/${info.maxTimes})`;
    // Grey is for the eye: the button still takes clicks and onBtnGongXian answers them with a
    // tip. At 2/3 it keeps its colour, at 3/3 it is grey.
    setGray(this.spr_button, info.curTimes >= info.maxTimes);
  }

  onBtnGongXian(): void {
    const { row } = this;
    const { curTimes, maxTimes } = this.info;
    if (!row) return;
    // The count comes first, so nobody is sent to an advert or asked for diamonds when no donation
    // is left. The diamond check is skipped for adverts.
    if (curTimes >= maxTimes) ShowTips("juanxian_cishubuzu");
    else if (this.isAdvert)
      earnByAdvert(tab.AdvertPosType.AdvertPosType_Alliance_Support, () => this.donate());
    else if (Role.Instance.Diamond < row.Cost) this.offerDiamonds();
    else this.donate();
  }

  private donate(): void {
    Net.requestOnce(Ptl.AllianceDonateContributeReq, { type: this.info.type });
  }

  private async offerDiamonds(): Promise<void> {
    const question = await openPopup("prefab/SummonDiamondConfirmTip");
    // The pop-up may not have opened, hence the optional call. The callback closes the donation
    // pop-up through a local message, so the cell needs no reference to its owner.
    question?.setCallBack(() => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Close_JuanXian));
  }
}
