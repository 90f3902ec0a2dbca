import { createRef } from 'react';
import type { CallingStatusHandle } from '@/trip/calls';
import type { ImagePopupHandle, PopupHandle } from '@/ui/popups';
import type { SessionPickerHandle } from './header/types';

/** What the one seat map draws beside its seats, and what presses anywhere on it open. */
export const sessionBar = createRef<SessionPickerHandle>();
export const callingSheet = createRef<CallingStatusHandle>();
export const updatePopup = createRef<PopupHandle>();
export const notificationPopup = createRef<PopupHandle>();
export const imagePopup = createRef<ImagePopupHandle>();
