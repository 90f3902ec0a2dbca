import { inFrame, report, undisturbed } from './measure';
import { openPage, runSteps } from './openPage';
import type { NoticeBench } from './pages/notices';

async function measure() {
  const { page, close } = await openPage('notices');
  await page.getByTestId('notice-row').first().waitFor();
  const [drawn = [], all = [], bare = []] = await runSteps<NoticeBench>(page, [['drawn'], ['all'], ['bare']]);
  const [reload = []] = await runSteps<NoticeBench>(page, [['reload']], 14);
  const [rows = []] = await runSteps<NoticeBench>(page, [['rowsOfReload']], 11);
  await close();
  report('Notification centre, processor slowed four times', [
    {
      title: 'three lists of 300 notices are made ready as far as they are drawn, against each content parsed once',
      app: undisturbed(drawn),
      bare: undisturbed(bare),
      goal: 2,
    },
    {
      title: 'the same, down to the end of each list',
      app: undisturbed(all),
      bare: undisturbed(bare),
      goal: 2,
      because: 'Sentences and moments of 900 notices. The app makes 20 ready at a time, as somebody comes to them.',
    },
  ]);
  inFrame(
    'one notice is read, and the lists come again',
    reload,
    'The list lays all its rows out again; a busy machine takes longer than a frame for them.',
  );
  console.log(`  Notices drawn anew by that: ${rows.at(-1)}`);
}

void measure();
