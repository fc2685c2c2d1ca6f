/*
 * Passes the requests on to the publisher's binder and shows the player a tip before the caller's
 * callback runs. Without a binder neither callback is called, so callers can't count on an answer.
 */
import { askHost, phoneBinder } from "@/engine";
import { LoginData } from "@/Logic/Login/LoginData";
import { ShowTipsOfCustomString } from "../GameUtils/tips";

/* Ties the player's account to a phone number, where the publisher offers that. */

type Answer = (answer: unknown) => void;

/**
 * Wraps a callback so that the tip comes first and the answer passes through unchanged.
 */
const withTip =
  (tip: string, next: Answer): Answer =>
  (answer) => {
    ShowTipsOfCustomString(tip);
    next(answer);
  };

export function sendPhoneSMS(phone: string, sent: Answer, failed: Answer): void {
  askHost(() =>
    phoneBinder()?.getPhoneSms({ phone }, withTip("发送成功", sent), withTip("发送失败", failed)),
  );
}

/** `code` came by the short message. */
export function bindPhone(phone: string, code: string, bound: Answer, failed: Answer): void {
  const data = { phone, sms_code: code, user_account: LoginData.Instance.comtionaccount };
  askHost(() =>
    phoneBinder()?.bindUserPhone(data, withTip("绑定成功", bound), withTip("绑定失败", failed)),
  );
}

export function unbindPhone(unbound: Answer, failed: Answer): void {
  const data = { user_account: LoginData.Instance.comtionaccount };
  // Failure shows no tip here, unlike in the other two; only `failed` hears of it.
  askHost(() => phoneBinder()?.unbindUserPhone(data, withTip("解除成功", unbound), failed));
}
