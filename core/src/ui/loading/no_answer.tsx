import { EmptyWidget } from './empty_widget';
import { FailedWidget } from './failed_widget';
import type { Answer } from './use_reply';

/** Stands where an answer of `useReply` has nothing to show: it is on its way, it failed, or it holds nothing. */
export function NoAnswer({ reply }: { reply: Answer<unknown> | undefined }) {
  if (reply && !reply.ok) return <FailedWidget onRetry={reply.again} />;
  return <EmptyWidget isLoading={!reply} />;
}
