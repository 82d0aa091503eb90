import { EmptyWidget } from './empty_widget';
import { FailedWidget } from './failed_widget';
import type { Answer } from './use_reply';

type Props = { reply: Answer<unknown> | undefined; top?: number };

/** Stands where an answer of `useReply` has nothing to show: it is on its way, it failed, or it holds nothing. */
export function NoAnswer({ reply, top }: Props) {
  if (reply && !reply.ok) return <FailedWidget top={top} onRetry={reply.again} />;
  return <EmptyWidget top={top} isLoading={!reply} />;
}
