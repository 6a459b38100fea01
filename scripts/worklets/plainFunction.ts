import type { NodePath, types } from '@babel/core';
import { compileImport, type Module } from './compiledModule.ts';

/** Hooks whose result is a function of the JS thread. */
const PLAIN_RESULTS = /^use(StableCallback|EffectEvent|T|Localized)$/;
const WORKLET_PACKAGES = /^react-native-(reanimated|worklets)/;
/** Worklets of the other packages. */
const WORKLET_EXPORTS = /^GestureStateManager$/;

/** The worklets plugin turns each worklet into a factory that is called on the spot with what it captures. */
export function isWorkletFactory(node: NodePath): node is NodePath<types.FunctionExpression> {
  return (
    node.isFunctionExpression() &&
    node.key === 'callee' &&
    (node.node.id?.name.endsWith('Factory') ?? false)
  );
}

/**
 * Whether a value (or its `member`) is surely a function that is no worklet. What comes in as a parameter or
 * prop can't be followed, and passes. `called` says that the value is known to be a function.
 */
export function isPlainFunction(
  module: Module,
  value: NodePath,
  use: Use,
  seen = new Set<object>(),
): boolean {
  if (seen.has(value.node)) return false;
  seen.add(value.node);
  const follow = (next: NodePath, nextUse = use, home = module) =>
    Boolean(next.node) && isPlainFunction(home, next, nextUse, seen);

  if (value.isFunction()) return !use.member;
  if (value.isConditionalExpression())
    return follow(value.get('consequent')) || follow(value.get('alternate'));
  if (value.isAssignmentExpression()) return follow(value.get('right'));
  if (value.isObjectExpression()) {
    const property = value
      .get('properties')
      .find(({ node }) => 'key' in node && 'name' in node.key && node.key.name === use.member);
    if (!property) return false;
    return property.isObjectProperty()
      ? follow(property.get('value'), { called: use.called })
      : true;
  }
  if (value.isCallExpression()) {
    const name = calleeName(value);
    const [first] = value.get('arguments');
    return name === 'useCallback' && first
      ? follow(first)
      : PLAIN_RESULTS.test(name) && !use.member;
  }
  if (value.isVariableDeclarator()) {
    const init = value.get('init') as NodePath;
    if (value.get('id').isIdentifier()) return follow(init);
    // Of what `useState` returns, the one that gets called is the setter.
    return use.called && !use.member && init.isCallExpression() && calleeName(init) === 'useState';
  }
  if (value.isImportSpecifier() && value.parent.type === 'ImportDeclaration') {
    const source = value.parent.source.value;
    if (WORKLET_EXPORTS.test(value.node.local.name)) return false;
    const home = compileImport(module, source);
    if (!home) return use.called && !WORKLET_PACKAGES.test(source);
    const { imported } = value.node;
    const binding = 'name' in imported && home.program.scope.getBinding(imported.name);
    return binding ? follow(binding.path, use, home) : false;
  }
  if (value.isIdentifier()) {
    // React Compiler assigns a memoised value in one branch and reads it from its cache in the other.
    const binding = value.scope.getBinding(value.node.name);
    return binding
      ? [binding.path, ...binding.constantViolations].some((one) => follow(one))
      : false;
  }
  return false;
}

export type Use = { called: boolean; member?: string };

export function calleeName({ node: { callee } }: NodePath<types.CallExpression>): string {
  return callee.type === 'Identifier' ? callee.name : '';
}
