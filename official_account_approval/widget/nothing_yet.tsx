import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Text } from '~/core/src/ui/text';

/** Stands in place of a list without rows. */
export const NothingYet = () => <EmptyWidget top={100} text={<Text style={useStyles().text}>暂无内容～</Text>} />;

const useStyles = makeStyles(({ colors }) => ({ text: { color: colors.quiet } }));
