import { random } from "@/engine";

/** A whole number from `min` up to, not including, `max`. */
export function getRandomInt(min: number, max: number): number {
  const [low, high] = [Math.ceil(min), Math.floor(max)];
  return Math.floor(random() * (high - low)) + low;
}

type PlainRecord = Record<string, unknown>;

const isPlainRecord = (value: unknown): value is PlainRecord =>
  typeof value === "object" && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Copies a record and the records in it. All else stays shared, lists too. */
export function copy<T>(source: T, target: PlainRecord = {}): T | Error {
  if (!isPlainRecord(source)) return new Error("传入参数***_object***类型错误");
  for (const [field, value] of Object.entries(source))
    target[field] = isPlainRecord(value) ? copy(value) : value;
  return target as T;
}
