import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Notes the names of local events as they come; only of these. */
export function noteEvents(...ids: LOCAL_MESSAGE[]): string[] {
  const names: string[] = [];
  for (const id of ids) Net.listenLoaclMessage(id, () => names.push(LOCAL_MESSAGE[id]));
  return names;
}
