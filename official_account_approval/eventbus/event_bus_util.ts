import { createEventBus, useBusEvent } from '~/core/src/util/event_bus';

/** What the pages of this module tell each other, and what each event carries. */
export type EventType = {
  baseWebViewLoadUrl: string | undefined;
  jsSdkSendMessage: string;
  officialApprovalNoticeRefresh: undefined;
  searchKeyword: string;
  changeGroup: undefined;
  approvalOperate: undefined;
  /** The workflow id of the item. */
  approval_operate_helper: string;
  /** The code of the refusal. */
  approvalOperationFailed: number;
};

export const EventBusUtil = createEventBus<EventType>();

/** Listens for as long as the component lives. */
export const useEvent = <Type extends keyof EventType>(type: Type, handler: (data: EventType[Type]) => void): void =>
  useBusEvent(EventBusUtil, type, handler);
