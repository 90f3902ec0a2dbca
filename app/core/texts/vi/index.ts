import { actions } from './actions';
import { buttons } from './buttons';
import { choiceLabels } from './choiceLabels';
import { dialogs } from './dialogs';
import { errors } from './errors';
import { inputs } from './inputs';
import { officeLabels } from './officeLabels';
import { placeholders } from './placeholders';
import { screens } from './screens';
import { toasts } from './toasts';
import { tripLabels } from './tripLabels';

/** In the order of the families; the names of these texts are the keys of all languages. */
export const vi = {
  ...actions,
  ...buttons,
  ...toasts,
  ...choiceLabels,
  ...tripLabels,
  ...officeLabels,
  ...inputs,
  ...placeholders,
  ...errors,
  ...screens,
  ...dialogs,
};
