/*
 * Keeps results in a WeakMap keyed by the node object, each boxed so that a stored false still
 * counts.
 */
import type { MarkdownNode } from './nodes';

/** Memoises a function per node. */
export function oncePerNode<Value>(
  rule: (node: MarkdownNode) => Value,
): (node: MarkdownNode) => Value {
  const known = new WeakMap<MarkdownNode, { value: Value }>();
  return (node) => {
    const entry = known.get(node) ?? { value: rule(node) };
    known.set(node, entry);
    return entry.value;
  };
}
