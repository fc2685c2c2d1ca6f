/*
 * Puts the name form into a window of the size it is drawn for, run by changeName.
 */
import { popup } from "@/kit";
import { changeName } from "./changeName";
import { nameForm } from "./nameForm.part";

export default popup(changeName, { title: "取个名字", size: [560, 380] }, nameForm);
