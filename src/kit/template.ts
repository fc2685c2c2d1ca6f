import { type Component, Node, Prefab } from "@/engine";

/** A part of the kit for screens that need any number of it: `template((to) => commonItem(to))`. */
export function template<C extends Component>(make: (parent: Node) => C): Prefab<C> {
  return new Prefab(() => {
    const part = make(new Node());
    part.node.detach();
    return part;
  });
}
