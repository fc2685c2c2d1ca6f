/*
 * Sends a fight frame through a fake socket and `Net` to a listener that decodes it, and compares
 * this with decoding the same body directly. What the ratio shows above 1 is the cost of the way
 * there.
 */
import { useSockets } from "@/engine/host/socket";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { FakeSocket } from "@/testing/FakeSocket";
import { buildFrame } from "../server/frame";
import { fightFrame } from "./decode";
import { compare, print } from "./measure";

const ROUNDS = 200;

/** The way of a fight message from the socket to its listener, beside decoding alone. */
export default function benchReceive(): void {
  const frame = buildFrame(FightPtl.FightEvent, proto.Msg_FightEvent.decode(fightFrame()));
  // Leaves out the two bytes in front of the body, so that both sides decode the same message.
  const body = frame.subarray(2);
  const socket = new FakeSocket("", () => {});
  // Has to come before `Net.Connect`, which is to get the fake socket.
  useSockets(() => socket);
  Net.Connect("ws://bench");

  let heard = 0;
  Net.listenProtocol(FightPtl.FightEvent, (body) => {
    heard += proto.Msg_FightEvent.decode(body).data.length;
  });
  const [whole, decoding] = compare(
    100,
    () => {
      for (let i = 0; i < ROUNDS; i++) socket.receive(frame);
    },
    () => {
      for (let i = 0; i < ROUNDS; i++) proto.Msg_FightEvent.decode(body);
    },
  );
  // Had the listener never run, the first figure would be the time of doing nothing.
  if (heard === 0) throw new Error("The message never arrived");
  const micros = (time: number) => `${((time / ROUNDS) * 1000).toFixed(1)} µs`;
  print("a fight message from the socket to its listener", micros(whole));
  print("decoding it alone", micros(decoding));
  print("ratio", `${(whole / decoding).toFixed(2)} (aim: 1.1 or less)`);
}
