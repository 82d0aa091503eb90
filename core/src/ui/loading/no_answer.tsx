import { EmptyWidget } from './empty_widget';
import { FailedWidget } from './failed_widget';
import type { Answer } from './use_reply';

/** Shown while a reply of `useReply` is loading, after it has failed, or if it has no content. */
export function NoAnswer({ reply }: { reply: Answer<unknown> | undefined }) {
  if (reply && !reply.ok) return <FailedWidget onRetry={reply.again} />;
  return <EmptyWidget isLoading={!reply} />;
}
