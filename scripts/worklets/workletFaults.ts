import type { NodePath, types } from '@babel/core';
import { compile, type Module } from './compiledModule.ts';
import { calleeName, isPlainFunction, isWorkletFactory, type Use } from './plainFunction.ts';

/** These are how a worklet may use a plain function. */
const TO_JS_THREAD = /^(scheduleOnRN|runOnJS)$/;
const TAKES_WORKLETS =
  /^(useAnimated(Style|Props|Reaction)|useDerivedValue|useFrameCallback|scheduleOnUI|runOnUI)$/;

/** What would throw on Android's UI thread. A browser and Jest have one thread, and never notice. */
export function workletFaults(file: string): string[] {
  const module = compile(file);
  const faults: string[] = [];
  module.program.traverse({
    CallExpression(call) {
      const callee = call.get('callee');
      const [first] = call.get('arguments');
      if (!first) return;
      if (isWorkletFactory(callee) && first.isArrayExpression()) {
        if (staysOnJsThread(call)) return;
        for (const captured of first.get('elements')) {
          if (captured.isIdentifier()) faults.push(...captureFaults(module, callee, captured));
        }
      } else if (
        TAKES_WORKLETS.test(calleeName(call)) &&
        isPlainFunction(module, first, { called: true })
      ) {
        faults.push(`${calleeName(call)} gets \`${first}\`, which is no worklet`);
      }
    },
  });
  return [...new Set(faults)];
}

function captureFaults(
  module: Module,
  factory: NodePath,
  captured: NodePath<types.Identifier>,
): string[] {
  const { name } = captured.node;
  if (isDeclaredLater(captured)) {
    return [`a worklet captures \`${name}\` before it is defined: move the definition up`];
  }
  const references = factory.scope.getOwnBinding(name)?.referencePaths ?? [];
  return references.flatMap((reference) => {
    const use = useOf(reference);
    if (!use || !isPlainFunction(module, captured, use)) return [];
    const call = reference.findParent((parent) => parent.isCallExpression());
    const advice = name.startsWith('_temp')
      ? "React Compiler lifted this callback out: use a loop, or a function marked 'worklet'"
      : "mark it 'worklet', or call it through scheduleOnRN";
    return [`a worklet runs the plain function \`${name}\` in \`${call}\` (${advice})`];
  });
}

/** Null when the reference is neither called nor handed to a call as a possible callback. */
function useOf(reference: NodePath): Use | null {
  const { parentPath: parent, key, listKey } = reference;
  if (key === 'callee') return { called: true };
  if (listKey === 'arguments' && parent?.isCallExpression()) {
    return TO_JS_THREAD.test(calleeName(parent)) ? null : { called: false };
  }
  if (key === 'object' && parent?.isMemberExpression() && parent.key === 'callee') {
    const { property } = parent.node;
    return property.type === 'Identifier' ? { called: true, member: property.name } : null;
  }
  return null;
}

/** A worklet copies what it captures when it is created, and a function marked 'worklet' is not hoisted. */
function isDeclaredLater(captured: NodePath<types.Identifier>): boolean {
  const declaration = captured.scope.getBinding(captured.node.name)?.path;
  return (
    declaration?.isVariableDeclarator() === true &&
    declaration.getFunctionParent() === captured.getFunctionParent() &&
    (declaration.node.start ?? 0) > (captured.node.start ?? 0)
  );
}

/** The callbacks of a gesture with `runOnJS: true` are compiled as worklets too, but never leave the JS thread. */
function staysOnJsThread({ parentPath: holder, key }: NodePath): boolean {
  if (holder?.isObjectProperty() && holder.parentPath.isObjectExpression()) {
    return holder.parentPath.get('properties').some((option) => `${option}` === 'runOnJS: true');
  }
  // React Compiler may keep the callback in a variable first.
  if (key !== 'right' && key !== 'init') return false;
  const [name = ''] = Object.keys(holder?.getBindingIdentifiers() ?? {});
  const uses = holder?.scope.getBinding(name)?.referencePaths ?? [];
  return uses.some((use) => use.key === 'value' && staysOnJsThread(use));
}
