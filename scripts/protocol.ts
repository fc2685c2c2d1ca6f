import { protocolTypings } from "./protocolTypings";
import { compactSchema, readProto } from "./protoSchema";
import { writeWhenChanged } from "./writeWhenChanged";

/** Makes the classes of all messages, and their typings, from the files in `proto/`. */
export function generateProtocol(): void {
  const proto = readProto();
  const script = `import { buildMessages } from "../messageSchema";
export { encode, Message } from "../messageClasses";
export const { proto, classOf } = buildMessages(\`${compactSchema(proto)}\`);
export const { Ptl, FightPtl } = proto;
`;
  writeWhenChanged("src/Protocol/generated/proto.js", script);
  writeWhenChanged("src/Protocol/generated/proto.d.ts", protocolTypings(proto));
}
