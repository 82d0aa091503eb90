import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';

/** Stands in place of a list without rows. */
export const NothingYet = () => <EmptyWidget text="暂无内容～" />;
