import ts from 'typescript';

/** Of the app server, whole: what ends in a slash is the beginning of several. */
const ADDRESS = /^\/velk-[\w-]+(\/[\w-]+)+$/;

type Declaration = ts.VariableDeclaration | ts.ParameterDeclaration;

/**
 * The addresses of the app server that a module names, each whole: also where one is put together from
 * constants, from what the module passes to a function of its own, or from a choice. A text by which
 * others begin counts only as a part of these.
 */
export function readAddresses(source: string): string[] {
  const file = ts.createSourceFile('module.tsx', source, ts.ScriptTarget.Latest, true);
  const nodes = withDescendants(file);
  const declarations = nodes.filter(
    (node): node is Declaration => ts.isVariableDeclaration(node) || ts.isParameter(node),
  );
  const calls = nodes.filter(ts.isCallExpression);
  const beginnings = new Set<ts.Node>();

  /** Every text that an expression may be; none where the module doesn't tell. */
  function textsOf(node: ts.Node): string[] {
    if (ts.isStringLiteralLike(node)) return [node.text];
    if (ts.isConditionalExpression(node)) {
      return [...textsOf(node.whenTrue), ...textsOf(node.whenFalse)];
    }
    if (ts.isIdentifier(node)) {
      return valuesOf(node).flatMap((value) => {
        beginnings.add(value);
        return textsOf(value);
      });
    }
    if (!ts.isTemplateExpression(node)) return [];
    return node.templateSpans.reduce(
      (begun, { expression, literal }) =>
        begun.flatMap((text) =>
          isComplete(text)
            ? text
            : textsOf(expression).map((part) => `${text}${part}${literal.text}`),
        ),
      [node.head.text],
    );
  }

  /** What a constant is given, or a parameter by the calls of its function. */
  function valuesOf(name: ts.Identifier): ts.Node[] {
    const declaration = declarationOf(name);
    if (!declaration) return [];
    if (ts.isVariableDeclaration(declaration)) return written([declaration.initializer]);
    const { name: owner, parameters } = declaration.parent;
    const place = parameters.indexOf(declaration);
    return written(
      calls
        .filter(({ expression }) => owner && expression.getText() === owner.getText())
        .map((call) => call.arguments[place]),
    );
  }

  /** The nearest of that name. */
  function declarationOf(name: ts.Identifier): Declaration | undefined {
    const named = declarations.filter((one) => one.name.getText() === name.text);
    for (let scope = name.parent; scope; scope = scope.parent) {
      const found = named.find((one) => scopeOf(one) === scope);
      if (found) return found;
    }
    return undefined;
  }

  const found = nodes.flatMap((node) =>
    ts.isStringLiteralLike(node) || ts.isTemplateExpression(node) || isPassed(node)
      ? textsOf(node).map((text) => ({ node, address: text.split('?', 1)[0] ?? '' }))
      : [],
  );
  const addresses = found
    .filter(({ node, address }) => ADDRESS.test(address) && !beginnings.has(node))
    .map(({ address }) => address);
  return [...new Set(addresses)];
}

/** A text by which others begin may be an address of its own. */
const isPassed = (node: ts.Node) =>
  ts.isIdentifier(node) && ts.isCallExpression(node.parent) && node.parent.expression !== node;

/** Only the query follows. */
const isComplete = (text: string) => text.includes('?');

/** Names that are only passed on would lead in circles. */
const written = (values: (ts.Node | undefined)[]): ts.Node[] =>
  values.flatMap((value) => (value && !ts.isIdentifier(value) ? value : []));

const scopeOf = (declaration: Declaration): ts.Node | undefined =>
  ts.isParameter(declaration)
    ? declaration.parent
    : ts.findAncestor(declaration, (node) => ts.isBlock(node) || ts.isSourceFile(node));

function withDescendants(node: ts.Node): ts.Node[] {
  const nodes = [node];
  ts.forEachChild(node, (child) => void nodes.push(...withDescendants(child)));
  return nodes;
}
