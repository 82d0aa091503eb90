import { View } from 'react-native';
import type { Operation } from '~/core/src/models/content/my_operation_log_model';
import type { Id } from '~/core/src/models/model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { UserAvatarWidget } from '~/core/src/ui/pictures/avatars';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';

type Props = { id: Id | null; repositoryId: Id | null; isFolder?: boolean };

/** The log of an item: who has changed it, and when. */
export function ContentDetailOperation({ id, repositoryId, isFolder = false }: Props) {
  const list = usePagedList({
    load: MyContentService.operationLogList,
    query: { repository_id: repositoryId, mid: id, ...(isFolder && { resource_type: 'directory' }) },
    next: atOnce,
    rows: (operations) => operations.map((operation, at) => ({ operation, at })),
    keyOf: ({ at }) => `${at}`,
  });
  return (
    <PagedList list={list} endText="" empty={<EmptyWidget text={S.noRecord} />}>
      {({ operation }) => <OperationRow operation={operation} />}
    </PagedList>
  );
}

function OperationRow({ operation: { alias, avatar, time, data } }: { operation: Operation }) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <UserAvatarWidget url={avatar} size={36} />
      <View style={s.lines}>
        <View style={s.first}>
          <Text numberOfLines={1} style={s.who}>
            {S.because} <Text style={s.name}>{alias}</Text> {S.edit}
          </Text>
          <Text style={s.time}>{KelvoDateUtil.getFormatTimeOperation(time)}</Text>
        </View>
        <Text numberOfLines={3} style={s.what}>
          {data}
        </Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: {
    flexDirection: 'row',
    gap: px(12),
    marginHorizontal: px(18),
    paddingVertical: px(12),
    borderBottomWidth: 0.5,
    borderColor: colors.divider,
  },
  lines: { flex: 1, gap: px(4) },
  first: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: px(8) },
  who: { ...text.bodyText2, flexShrink: 1, color: colors.itemTitleColor },
  name: { fontWeight: '700' },
  time: { ...text.caption5, color: colors.itemSubTitleColor },
  what: { ...text.caption4, color: colors.itemSubTitleColor },
}));
