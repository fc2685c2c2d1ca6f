import { Ptl } from "@/Protocol/client_protocol";
import { answer } from "../answer";

answer(Ptl.Echo, (message, client) => client.send(Ptl.Echo, message));
