import { nativeApp } from "@/engine";
import { ANDROID_PACKAGE_NAME } from "@/Logic/Common/CommonInterface/constants.rules";

/** What methods of the app take, in Java's own notation. */
const javaTypes = { string: "Ljava/lang/String;", number: "I", boolean: "Z" };
export type Value = string | number | boolean;

const javaTypeOf = (value: Value): string => javaTypes[typeof value as keyof typeof javaTypes];

/** Calls a method of the installed app for Android. Elsewhere it does nothing. */
export function callAndroid(method: string, ...values: Value[]): void {
  const app = nativeApp();
  if (app?.system !== "android") return;
  const signature = `(${values.map(javaTypeOf).join("")})V`;
  app.call(ANDROID_PACKAGE_NAME, method, signature, ...values);
}
