/*
 * Sends each echo message back unchanged to the client it came from.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { answerAnyone } from "../answer";

answerAnyone(Ptl.Echo, (message, client) => client.send(Ptl.Echo, message));
