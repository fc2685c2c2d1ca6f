import { classOf, type MessageClass } from "@/Protocol/client_protocol";
import { frameOf, nameOf } from "./frame";

/** What comes over the wire may be no message's id. */
const classIfAny: (id: number) => MessageClass | undefined = classOf;

/** Where a response tells how it went, 0 is success and 1 a failure. */
const RESULT_FIELDS = ["result", "errCode", "ret"];
const FAILED = 1;

/** The response to a request that can't be fulfilled, or null when its kind has none. */
export function failureOf(request: number): Uint8Array | null {
  const id = request + 1;
  const type = classIfAny(id);
  if (!type || nameOf(id) !== nameOf(request).replace(/Req$/, "Rsp")) return null;
  const response = new type();
  const field = RESULT_FIELDS.find((name) => name in response);
  return frameOf(id, field ? Object.assign(response, { [field]: FAILED }) : response);
}
