import { undisturbed } from './measure';
import { openPage } from './openPage';
import type { FormBench } from './pages/forms';

const ROUNDS = 40;

/** How long a form takes to open, and a letter to be typed into it: the app's way, and the bare minimum. */
export async function timesOfForm(program: string) {
  const { page, close } = await openPage(program);
  const times = await page.evaluate(async (rounds) => {
    const { bench } = window as unknown as { bench: FormBench };
    const rest = () => new Promise((resolve) => setTimeout(resolve, 20));
    const taken = {
      app: { show: [] as number[], type: [] as number[] },
      bare: { show: [] as number[], type: [] as number[] },
    };
    for (let round = 0; round < rounds; round += 1) {
      for (const shown of ['app', 'bare'] as const) {
        taken[shown].show.push(bench.show(shown));
        await rest();
        taken[shown].type.push(bench.type(shown));
        await rest();
      }
    }
    return taken;
  }, ROUNDS);
  await close();
  const pair = (what: 'show' | 'type') => ({
    app: undisturbed(times.app[what].slice(4)),
    bare: undisturbed(times.bare[what].slice(4)),
  });
  return { show: pair('show'), type: pair('type') };
}
