import { addField, type MessageClass, newClass, recordOf, scalars } from "./messageClasses";

const LINE = /^(enum )?(\w+)(?:#(\d+))?(.*)$/;
const MEMBER = /^(\w+)(?::(?:(\w+)>)?([*!]?)(\w+))?(?:=(\d+))?$/;

/**
 * Builds a namespace from a schema with a line for each enum and class. Members follow one another
 * in number, those of an enum from 0, fields from 1, unless they carry their own. A field is an
 * int32 unless it names its type: `*` marks a list, `!` a record that is always there, `>` a map.
 * Behind bars stand the enums that belong to the class.
 *
 *     enum Gender Male Female
 *     Msg_SyncRole#10005 level=3 role:!RoleData items:*ItemData skins:int32>int32|State New Old
 */
export function buildMessages(schema: string) {
  const proto: Record<string, unknown> = {};
  const members = new Map<string, string>();
  const classes = new Map<string, MessageClass>();
  const byId = new Map<number, string>();

  /** Made when first asked for: a session needs few of them. */
  function classNamed(name: string): MessageClass {
    let type = classes.get(name);
    if (!type) {
      type = newClass(name);
      classes.set(name, type);
      const [fields, ...enums] = members.get(name)!.split("|");
      addFields(type, fields!);
      for (const line of enums) {
        const [enumName, ...values] = line.split(" ");
        Object.assign(type, { [enumName!]: enumOf(values) });
      }
    }
    return type;
  }

  function addFields(type: MessageClass, fields: string): void {
    let number = 0;
    for (const field of words(fields)) {
      const [, name, key, label, valueType = "int32", given] = MEMBER.exec(field)!;
      number = given ? Number(given) : number + 1;
      const codec = scalars[valueType] ?? recordOf(classNamed(valueType));
      addField(type, name!, number, label!, codec, key ? scalars[key] : undefined);
    }
  }

  for (const line of schema.split("\n")) {
    const [, isEnum, name, id, rest] = LINE.exec(line)!;
    if (isEnum) {
      proto[name!] = enumOf(words(rest!));
      continue;
    }
    members.set(name!, rest!);
    if (id) byId.set(Number(id), name!);
    Object.defineProperty(proto, name!, { enumerable: true, get: () => classNamed(name!) });
  }
  const classOf = (id: number) => (byId.has(id) ? classNamed(byId.get(id)!) : undefined);
  return { proto, classOf };
}

const words = (line: string): string[] => line.split(" ").filter((word) => word !== "");

/** Maps names to values, and values back to names. */
function enumOf(members: string[]): Record<string, number | string> {
  const values: Record<string, number | string> = {};
  let value = -1;
  for (const member of members) {
    const [name, given] = member.split("=");
    value = given ? Number(given) : value + 1;
    values[name!] = value;
    values[value] = name!;
  }
  return values;
}
