import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';

/** Shown instead of an empty list. */
export const NothingYet = () => <EmptyWidget text="暂无内容～" />;
