import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Explains the season road; the text is in the layout. */
export class SeasonPageDetailLayer extends PopLayer {}
