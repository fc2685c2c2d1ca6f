import protobuf from "protobufjs/minimal.js";
import { proto } from "./generated/proto";

/** Everything that client and server can tell each other; the sources lie in `proto/`. */
export {
  classOf,
  encode,
  FightPtl,
  Message,
  type MessageClass,
  type MessageId,
  type MessageOf,
  Ptl,
  proto,
} from "./generated/proto";

/** The namespace also stands on the protobuf runtime's shared root, for whoever looks there. */
const roots: Record<string, object> = protobuf.roots;
const root = Object.assign(roots.default ?? {}, { proto });
roots.default = root;
export default root;
