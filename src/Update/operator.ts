/**
 * What belongs to whoever runs the game: addresses, numbers and names that the client only shows
 * or passes on. Environment variables set them when the client is built; the defaults say plainly
 * that nobody has.
 */
const env: Readonly<Record<string, string | undefined>> = import.meta.env;

export const operator = {
  gameName: "叮咚叠塔",
  /** VITE_SITE_NUMBER, VITE_SITE_AUTHORITY: the web site's registration, and where to look it up. */
  siteNumber: env.VITE_SITE_NUMBER || "本地测试，无备案",
  siteAuthority: env.VITE_SITE_AUTHORITY || "",
  /** VITE_PUBLICATION: who published the game under which numbers. */
  publication: env.VITE_PUBLICATION || "本地测试版本，未公开发行",
  /** VITE_SUPPORT_GROUP, VITE_SUPPORT_MAIL: where players find help. */
  supportGroup: env.VITE_SUPPORT_GROUP || "（未设置）",
  supportMail: env.VITE_SUPPORT_MAIL || "（未设置）",
  /** VITE_ERROR_REPORTS: where errors go, if a client for them is there. */
  errorReports: env.VITE_ERROR_REPORTS || "",
  /** VITE_ANALYTICS, VITE_ANALYTICS_ENGINE: the game's number and its engine's name there. */
  analytics: env.VITE_ANALYTICS || "",
  analyticsEngine: env.VITE_ANALYTICS_ENGINE || "custom",
  /** VITE_WECHAT_ADVERT, VITE_WECHAT_OFFER: what the WeChat host knows adverts and goods by. */
  wechatAdvert: env.VITE_WECHAT_ADVERT || "",
  wechatOffer: env.VITE_WECHAT_OFFER || "",
  /** VITE_PAYMENT_PICTURE, VITE_SHARE_PICTURE: addresses of pictures on the hosts' cards. */
  paymentPicture: env.VITE_PAYMENT_PICTURE || "",
  sharePicture: env.VITE_SHARE_PICTURE || "",
  /** VITE_DEVELOPER_PASSWORD: stands for an empty password in the developers' account form. */
  developerPassword: env.VITE_DEVELOPER_PASSWORD || "123456",
};
