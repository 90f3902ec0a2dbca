import { AppSession } from '@/core/session';
import type { Right } from '@/core/rights';

type Grants = ReadonlyMap<string, boolean>;

const isOn = (flag: string | undefined) => Number(flag) > 0;

/**
 * The permission text holds entries `flag|code|flag`. The first entry that names a code between two bars decides,
 * a malformed one included, so every inner field counts as a name and only the second one can grant.
 */
function parseGrants(info: string): Grants {
  const grants = new Map<string, boolean>();
  for (const entry of info.split('~')) {
    const fields = entry.split('|');
    const granted = isOn(fields[0]) && isOn(fields[2]);
    for (let index = 1; index < fields.length - 1; index += 1) {
      const code = fields[index] ?? '';
      if (!grants.has(code)) grants.set(code, index === 1 && granted);
    }
  }
  return grants;
}

let parsedText = '';
let parsed: Grants = new Map();

/** Asked for every seat and list row, so the text is read once for each profile. */
export function isGranted(code: Right): boolean {
  const info = AppSession.userInfo.info ?? '';
  if (info !== parsedText) {
    parsedText = info;
    parsed = parseGrants(info);
  }
  return parsed.get(code) === true;
}
