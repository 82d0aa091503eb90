import { createEventBus, useBusEvent } from '~/core/src/util/event_bus';

/** What the pages of this module tell each other, and what each event carries. */
export type EventType = {
  /** A list has been pulled: what waits is counted anew. */
  officialApprovalNoticeRefresh: undefined;
  /** The word that the lists were searched for has been sent off once more. */
  searchKeyword: undefined;
  /** The workflow id of the item that has been decided. */
  approvalOperate: string | null;
  /** There are notices that have not been asked for. */
  noticesCame: undefined;
  /** The newest notice has been on the screen: all count as read. */
  noticesShown: undefined;
};

export const EventBusUtil = createEventBus<EventType>();

/** Listens for as long as the component lives. */
export const useMpEvent = <Type extends keyof EventType>(type: Type, handler: (data: EventType[Type]) => void): void =>
  useBusEvent(EventBusUtil, type, handler);
