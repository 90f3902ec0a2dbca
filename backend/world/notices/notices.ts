import type { World } from '..';

/** One entry of the notification centre of a person. */
export interface Notice {
  id: number;
  companyId: number;
  personId: number;
  type: string;
  /** What it is about; its fields depend on the type. */
  content: object;
  /** An instant. */
  sentAt: number;
  isSeen: boolean;
  isRead: boolean;
}

export type NewNotice = Pick<Notice, 'companyId' | 'personId' | 'type' | 'content'>;

export function addNotice(world: World, notice: NewNotice, sentAt = world.clock.now()): Notice {
  const added = { ...notice, id: world.nextId(), sentAt, isSeen: false, isRead: false };
  world.notices.push(added);
  return added;
}
