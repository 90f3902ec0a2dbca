type Value = string | number | boolean | readonly Value[];

const tokens = /\s*(?:(-?\d+(?:\.\d+)?|"[^"]*"|'[^']*'|[A-Za-z_]\w*)|([=!]==?|[<>]=?|&&|\|\||\.|[!()[\],]))/y;

const names: ReadonlyMap<string, string> = new Map([
  ['and', '&&'],
  ['or', '||'],
  ['not', '!'],
]);

function tokensOf(text: string): string[] {
  const found: string[] = [];
  tokens.lastIndex = 0;
  while (tokens.lastIndex < text.trimEnd().length) {
    const [, word, sign] = tokens.exec(text) ?? [];
    const token = word ?? sign;
    if (!token) throw new SyntaxError();
    found.push(names.get(token) ?? token);
  }
  return found;
}

/** Ids arrive as numbers and as texts. */
const same = (a: Value, b: Value) => String(a) === String(b);
const has = (list: Value, value: Value) => positionIn(list, value) >= 0;

function positionIn(list: Value, value: Value): number {
  if (typeof list !== 'object') throw new SyntaxError();
  return list.findIndex((entry) => same(entry, value));
}

const comparisons: ReadonlyMap<string, (a: Value, b: Value) => boolean> = new Map([
  ['==', same],
  ['===', same],
  ['!=', (a, b) => !same(a, b)],
  ['!==', (a, b) => !same(a, b)],
  ['<', (a, b) => Number(a) < Number(b)],
  ['<=', (a, b) => Number(a) <= Number(b)],
  ['>', (a, b) => Number(a) > Number(b)],
  ['>=', (a, b) => Number(a) >= Number(b)],
  ['in', (a, b) => has(b, a)],
]);

const methods = new Map<string, (list: Value, value: Value) => Value>([
  ['includes', has],
  ['indexOf', positionIn],
]);

/** From the loosest sign to the tightest: or, and, not, comparison, value. */
function evaluate(tokens: readonly string[], known: ReadonlyMap<string, Value>): Value {
  let place = 0;
  const accept = (token: string) => {
    if (tokens[place] !== token) return false;
    place += 1;
    return true;
  };
  const expect = (token: string) => {
    if (!accept(token)) throw new SyntaxError();
  };

  function either(): Value {
    let value = both();
    while (accept('||')) value = [both(), value].some(Boolean);
    return value;
  }

  function both(): Value {
    let value = not();
    while (accept('&&')) value = [not(), value].every(Boolean);
    return value;
  }

  const not = (): Value => (accept('!') ? !not() : comparison());

  function comparison(): Value {
    const left = member();
    const compare = comparisons.get(tokens[place] ?? '');
    if (!compare) return left;
    place += 1;
    return compare(left, member());
  }

  function member(): Value {
    const value = literal();
    if (!accept('.')) return value;
    const method = methods.get(tokens[place] ?? '');
    place += 1;
    expect('(');
    const argument = either();
    expect(')');
    if (!method) throw new SyntaxError();
    return method(value, argument);
  }

  function list(): Value[] {
    const values: Value[] = [];
    while (!accept(']')) {
      if (values.length > 0) expect(',');
      values.push(either());
    }
    return values;
  }

  function literal(): Value {
    const token = tokens[place] ?? '';
    place += 1;
    if (token === '[') return list();
    if (token === '(') {
      const value = either();
      expect(')');
      return value;
    }
    if (/^-?\d/.test(token)) return Number(token);
    const isQuoted = /^["']/.test(token);
    const text = isQuoted ? token.slice(1, -1) : token;
    const value = known.get(text) ?? (isQuoted ? text : undefined);
    if (value === undefined) throw new SyntaxError();
    return value;
  }

  const result = either();
  if (place < tokens.length) throw new SyntaxError();
  return result;
}

/**
 * Whether a condition that came with remote data holds, such as "[5, 7].includes(companyId)". It is read, never run
 * as script, and does not hold when it cannot be read.
 */
export function holds(condition: string, values: Readonly<Record<string, string | number>>): boolean {
  const known = new Map<string, Value>([['true', true], ['false', false], ...Object.entries(values)]);
  try {
    return Boolean(evaluate(tokensOf(condition), known));
  } catch {
    return false;
  }
}
