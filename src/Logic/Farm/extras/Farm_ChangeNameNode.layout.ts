/*
 * Puts the shared form for names into a popup that renames the farm.
 */
import { popup } from "@/kit";
import { nameForm } from "@/Logic/PlayerInfo/nameForm.part";
import { Farm_ChangeNameNode } from "./Farm_ChangeNameNode";

export default popup(Farm_ChangeNameNode, { title: "基地改名", size: [560, 380] }, nameForm);
