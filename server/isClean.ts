import { wordFilter } from "@/Logic/Utils/wordFilter.rules";
import { sensitiveWords } from "../tables/sensitiveWords";

const filter = wordFilter(sensitiveWords);

/** Whether others may read it. The client masks the same words. */
export const isClean = (text: string): boolean => filter.everySync(text);
