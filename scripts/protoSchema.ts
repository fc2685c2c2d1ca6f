import { readdirSync, readFileSync } from "node:fs";
import protobuf from "protobufjs";

const { Enum, MapField, Type } = protobuf;

/** All files belong to one package and see each other without imports. */
export function readProto(): protobuf.Namespace {
  const root = new protobuf.Root();
  for (const file of readdirSync("proto").sort()) {
    try {
      const text = readFileSync(`proto/${file}`, "utf8");
      protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true });
    } catch (error) {
      throw new Error(`proto/${file}: ${error instanceof Error ? error.message : error}`);
    }
  }
  return root.resolveAll().lookup("proto") as protobuf.Namespace;
}

export const enumsIn = (parent: protobuf.NamespaceBase): protobuf.Enum[] =>
  parent.nestedArray.filter((member) => member instanceof Enum);

export const typesIn = (parent: protobuf.NamespaceBase): protobuf.Type[] =>
  parent.nestedArray.filter((member) => member instanceof Type);

/** By message: the id under which it travels. Id X belongs to Msg_X, unless it names its class. */
export function idsOf(proto: protobuf.NamespaceBase): Map<string, { name: string; value: number }> {
  const ids = new Map<string, { name: string; value: number }>();
  for (const { name, values, valuesOptions } of enumsIn(proto)) {
    if (!name.endsWith("Ptl")) continue;
    for (const [id, value] of Object.entries(values)) {
      const message = valuesOptions?.[id]?.["(class)"] ?? `Msg_${id}`;
      if (proto.get(message)) ids.set(message, { name: `${name}.${id}`, value });
      // `Net.requestOnce` knows an answer by that.
      const request = id.endsWith("Rsp") ? values[id.replace(/Rsp$/, "Req")] : undefined;
      if (request !== undefined && value !== request + 1)
        throw new Error(`proto/ids.proto: ${id} has to follow its request`);
    }
  }
  return ids;
}

/** A record field that is always there, so that nobody has to test for it. */
export const isRequired = (field: protobuf.Field) => field.getOption("(required)") === true;

/** The schema in the form that `buildMessages` reads. */
export function compactSchema(proto: protobuf.NamespaceBase): string {
  const ids = idsOf(proto);
  const types = typesIn(proto).map((type) => {
    if (typesIn(type).length > 0) throw new Error(`proto/: no messages inside of ${type.name}`);
    const id = ids.get(type.name);
    if (!id && type.name.startsWith("Msg_")) {
      throw new Error(`proto/ids.proto: ${type.name} has no id`);
    }
    const fields = type.fieldsArray.map((field): Member => [compactField(field), field.id]);
    const enums = enumsIn(type).map((values) => `|${compactEnum(values)}`);
    return (id ? `${type.name}#${id.value}` : type.name) + numbered(fields, 1) + enums.join("");
  });
  return [...enumsIn(proto).map((values) => `enum ${compactEnum(values)}`), ...types].join("\n");
}

const compactEnum = ({ name, values }: protobuf.Enum) => name + numbered(Object.entries(values), 0);

function compactField(field: protobuf.Field): string {
  const key = field instanceof MapField ? `${field.keyType}>` : "";
  const label = field.repeated ? "*" : isRequired(field) ? "!" : "";
  const { resolvedType } = field;
  const type = resolvedType instanceof Enum ? "int32" : (resolvedType?.name ?? field.type);
  return key || label || type !== "int32" ? `${field.name}:${key}${label}${type}` : field.name;
}

type Member = [text: string, number: number];

/** Only a member that doesn't follow the one before it carries its number. */
function numbered(members: Member[], first: number): string {
  let next = first;
  let line = "";
  for (const [text, number] of members) {
    line += number === next ? ` ${text}` : ` ${text}=${number}`;
    next = number + 1;
  }
  return line;
}
