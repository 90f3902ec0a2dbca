import { ServiceCode } from '@/core/settings';
import { KWBControl } from '@/data/control';
import type { TripClassifier } from '@/domain/trips';
import { pickField, type PickedField } from '../fields';
import type { Board } from './model';
import { track } from './presses';

/** Opens the whole filter; `keep` takes over what was applied there. */
export async function chooseFilter({ classifier }: Board, keep: (classifier: TripClassifier) => void) {
  track('click_button_classifier');
  const chosen = await KWBControl.askWith<'OperatorClassifier'>(ServiceCode.APP_CONFIG_CLASSIFIER, { classifier });
  if (chosen) keep(chosen);
}

/** Lets the user choose for one field of the filter, until the board is closed or the whole filter applied. */
export async function chooseField(board: Board, field: PickedField) {
  track('click_button_filter', field);
  const chosen = await pickField(field, board.classifier);
  if (chosen) board.setClassifier({ ...board.classifier, ...chosen });
}
