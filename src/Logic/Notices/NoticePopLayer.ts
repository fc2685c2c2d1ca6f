import { PopLayer } from "@/Logic/Utils/PopLayer";

/** The notice board. */
export class NoticePopLayer extends PopLayer {}
