import { createRef } from 'react';
import type { ActionSheetHandle } from '@/ui';
import type { ListHandle } from '@/ui/form';
import type { TextSheetHandle } from '@/trip/writing/TextSheet';

/** What presses anywhere in the one workspace open. */
export const actionSheet = createRef<ActionSheetHandle>();
export const choiceSheet = createRef<ListHandle>();
export const noteSheet = createRef<TextSheetHandle>();
