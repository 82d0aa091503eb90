import { View } from 'react-native';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FailedLine } from '~/core/src/ui/loading/failed_widget';
import { useReply } from '~/core/src/ui/loading/use_reply';
import { Text } from '~/core/src/ui/text';
import { DetailStatusTag } from '../../components/status_tag';
import { MoreFacts } from './facts';

/** The places that a manuscript was submitted to, each with the result. */
export function PublishHistory({ manuscript: { id, repositoryId } }: { manuscript: Data }) {
  const s = useStyles();
  const reply = useReply(MyContentService.publishLogList, { repository_id: repositoryId, mid: id });
  if (reply && !reply.ok) return <FailedLine onRetry={reply.again} />;
  const places = reply?.data.flatMap(({ repositoryAlias, path, state }) =>
    (path ?? []).map(({ alias }) => ({ name: `${repositoryAlias ?? ''}/${alias ?? ''}`, state })),
  );
  if (!places || places.length === 0) return null;
  return (
    <MoreFacts title={S.submitReleaseLibrary}>
      {places.map(({ name, state }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same place may be listed twice, and the order doesn't change.
        <View key={at} style={s.line}>
          <Text style={s.name}>{name}</Text>
          <DetailStatusTag state={state} />
        </View>
      ))}
    </MoreFacts>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px(12) },
  name: { ...text.bodyText2, flex: 1, color: colors.itemSubTitleColor },
}));
