import { createRef } from 'react';
import type { ActionSheetHandle } from '@/ui';
import type { AssignHandle } from './AssignSheet';
import type { NoteHandle } from './NoteSheet';

/** What presses anywhere in the one workspace open. */
export const actionSheet = createRef<ActionSheetHandle>();
export const assignSheet = createRef<AssignHandle>();
export const noteSheet = createRef<NoteHandle>();
