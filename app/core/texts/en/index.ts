import { actions } from './actions';
import { buttons } from './buttons';
import { dialogs } from './dialogs';
import { errors } from './errors';
import { inputs } from './inputs';
import { labels } from './labels';
import { placeholders } from './placeholders';
import { screens } from './screens';
import { toasts } from './toasts';

export const en = { ...actions, ...buttons, ...toasts, ...labels, ...inputs, ...placeholders, ...errors, ...screens, ...dialogs };
