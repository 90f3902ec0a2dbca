import { timesOfForm } from './forms';
import { report } from './measure';

async function measure() {
  const { show, type } = await timesOfForm('contract');
  report('Passengers of a chartered bus with 45 seats, processor slowed four times', [
    {
      title: 'a letter typed into a name, against inputs that hold their own text',
      goal: 1.3,
      because: 'What is over the goal takes the letter through the form, which tells what the save has to send.',
      ...type,
    },
    { title: 'the list opens, against the same fields with fixed values', goal: 1.5, ...show },
  ]);
}

void measure();
