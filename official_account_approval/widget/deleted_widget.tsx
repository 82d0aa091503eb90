import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { Page } from '~/core/src/ui/pages/page';
import { Text } from '~/core/src/ui/text';

/** The page of an item that was deleted. */
export function DeletedWidget() {
  const s = useStyles();
  return (
    <Page>
      <EmptyWidget
        image="official_account_approval/official/deleted_empty.png"
        text={
          <>
            <Text style={s.title}>{S.noContent}</Text>
            <Text style={s.text}>{'当前内容不存在，\n请查看其他待审内容'}</Text>
          </>
        }
      />
    </Page>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  title: { fontSize: px(20) },
  text: { ...text.bodyText2, textAlign: 'center', color: colors.itemSubTitleColor },
}));
