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

export const en = {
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
