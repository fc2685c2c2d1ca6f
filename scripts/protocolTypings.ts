/*
 * Turns a resolved schema into the text of a TypeScript declaration file, which it returns instead
 * of writing it. A fixed frame is filled with the enums, the classes and a table from ids to
 * messages; each field's type is worked out from what the schema resolved it to. For this,
 * references between types have to be resolved before the call.
 */
import protobuf from "protobufjs";
import { enumsIn, idsOf, isRequired, typesIn } from "./protoSchema";

const { MapField, Type } = protobuf;

/** What TypeScript knows of the generated module. */
export function protocolTypings(proto: protobuf.NamespaceBase): string {
  // The same ids serve twice: they mark which classes are messages, and they make the entries of
  // `MessageById`.
  const ids = idsOf(proto);
  return `import type { Reader, Writer } from "protobufjs/minimal.js";

export abstract class Message {
  static encode<T extends Message>(this: new () => T, message: T, writer?: Writer): Writer;
  static decode<T extends Message>(
    this: new () => T,
    body: Uint8Array | Reader,
    length?: number,
  ): T;
}

export interface MessageClass<T extends Message = Message> {
  new (values?: Partial<T>): T;
  encode(message: T, writer?: Writer): Writer;
  decode(body: Uint8Array | Reader, length?: number): T;
}

/** The body under which a message travels. */
export function encode(message: Message): Uint8Array;

export namespace proto {
${enumsIn(proto).map(enumTyping).join("\n")}
${typesIn(proto)
  .map((type) => classTyping(type, ids.has(type.name)))
  .join("\n")}
}

export import Ptl = proto.Ptl;
export import FightPtl = proto.FightPtl;

/** By id: the message that travels under it. */
export interface MessageById {
${[...ids].map(([message, id]) => `  [proto.${id.name}]: proto.${message};`).join("\n")}
}

export type MessageId = keyof MessageById;
export type MessageOf<Id extends MessageId> = MessageById[Id];

/** The class of the messages that travel under an id. */
export function classOf<Id extends MessageId>(id: Id): MessageClass<MessageOf<Id>>;
export function classOf(id: number): MessageClass | undefined;
`;
}

/** The comments of the sources show up in the editor. */
const comment = (text: string | null | undefined) => (text ? `/** ${text} */ ` : "");

function enumTyping({ name, values, comments, comment: about }: protobuf.Enum): string {
  const members = Object.entries(values).map(
    ([member, value]) => `  ${comment(comments[member])}${member} = ${value},\n`,
  );
  return `${comment(about)}enum ${name} {\n${members.join("")}}`;
}

/** A private member keeps one message from passing for another that has the same fields. */
function classTyping(type: protobuf.Type, isMessage: boolean): string {
  const { name } = type;
  const fields = type.fieldsArray.map(
    (field) => `  ${comment(field.comment)}${field.name}: ${fieldTyping(field)};\n`,
  );
  const enums = enumsIn(type).map(enumTyping);
  // The namespace after the class merges with it, so that an enum nested in a type is reached as
  // `Outer.Inner`, just as `valueTyping` spells it.
  return `${comment(type.comment)}class ${name} extends Message {
  constructor(values?: Partial<${name}>);
${isMessage ? "  private _message;\n" : ""}${fields.join("")}}
${enums.length > 0 ? `namespace ${name} {\n${enums.join("\n")}\n}` : ""}`;
}

/**
 * A map or a list is there even when empty, so only a single message can be null, and a required
 * one can't. A repeated `Foo` gives `Foo[]`, an optional one `Foo | null`.
 */
function fieldTyping(field: protobuf.Field): string {
  const type = valueTyping(field.type, field.resolvedType);
  if (field instanceof MapField) return `Map<${valueTyping(field.keyType)}, ${type}>`;
  if (field.repeated) return `${type}[]`;
  return field.resolvedType instanceof Type && !isRequired(field) ? `${type} | null` : type;
}

function valueTyping(type: string, resolved?: protobuf.Type | protobuf.Enum | null): string {
  // Full names begin with a dot: `.proto.Foo.Kind` becomes `Foo.Kind`, which resolves because the
  // declarations stand inside `namespace proto`.
  if (resolved) return resolved.fullName.slice(".proto.".length);
  // All other scalars count as numbers, 64-bit ones too.
  return { bool: "boolean", string: "string", bytes: "Uint8Array" }[type] ?? "number";
}
