import { ComingPage, comingPage } from "@/kit/comingPage";

export default comingPage(ComingPage, "召唤");
