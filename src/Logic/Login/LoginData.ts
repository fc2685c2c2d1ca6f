import { ofDevice } from "@/Logic/Common/account/account";
/** A game server that the player may enter, as the account gateway names it. */
export interface Gateway {
  /** The `ChannelType` that it is for; 0 for every channel. */
  Channel: number;
  url: string;
  name: string;
  SvcGroup: string | number;
  /** A `ServerFlag`. */
  tag: number;
  /** The level of the player's role there; 0 for none. */
  lv: number;
  role_name: string;
  /** When the player was last there, in seconds since the epoch; 0 for never. */
  time: number;
}

/** What the way in brings along, for the whole process. */
export class LoginData {
  private static readonly current = ofDevice(() => new LoginData());

  static get Instance(): LoginData {
    return LoginData.current();
  }

  static Purge(): void {
    Object.assign(LoginData.Instance, new LoginData());
  }

  uid = "";
  token = "";
  /** The account at the publisher, for builds that log in there. */
  comtionaccount = "";
  gatewayAddrs: Gateway[] = [];

  /** The gateway that the player chose. */
  gatewayUrl = "";
  getwayName = "";
  curSelectGroup = "";
  loginGroup = "";

  /** The row of the server list that the player logged in to. */
  loginServerListID = 0;
  loginAddress = "";
  loginName = "";

  nickName = "";
  /** Who shared the link that brought the player here. */
  recommendRoleID = "";
  wechatNickname = "";
  wechatAvatarUrl = "";
  clue_token = "";
  pkgValue = "";
  isCreatRole = false;
  tarn_step = 1;
}
