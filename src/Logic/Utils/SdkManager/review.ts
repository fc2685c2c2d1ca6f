import { askHost, douyin, wechat } from "@/engine";
import { processValues } from "@/Update/processValues";

/** Whether this version is in review, or a developer's. */
export function IsReview(): boolean {
  if (douyin()) return processValues.tiktokDebugVersion;
  return isTrialInWechat() ?? processValues.nativeDebugVersion;
}

/** Whether things may be sold for money: stores look at that in reviews. */
export function IsShowPay(): boolean {
  const values = processValues;
  switch (askHost(() => douyin()?.getEnvInfoSync?.().microapp.envType)) {
    case "development":
    case "preview":
      return values.tiktokDebugShowRecharge;
    case "production":
      return values.tiktokReleseShowRecharge;
  }
  const isTrial = isTrialInWechat();
  if (isTrial === undefined) return true;
  return isTrial ? values.wechatDebugShowRecharge : values.wechatReleseShowRecharge;
}

/** Undefined where WeChat doesn't say. */
function isTrialInWechat(): boolean | undefined {
  switch (askHost(() => wechat()?.getAccountInfoSync?.().miniProgram.envVersion)) {
    case "develop":
    case "trial":
      return true;
    case "release":
      return false;
  }
}
