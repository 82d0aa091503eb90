import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import type { Data, Folder } from '~/core/src/models/content/my_file_list_model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';

type Props = {
  title: string | null;
  /** Each with its label, from top to bottom. */
  facts: [label: string, value: string | null | ReactElement][];
  /** What else there is to say. */
  children?: ReactNode;
};

/** What an item is: its name, and a line for each fact. */
export function Facts({ title, facts, children }: Props) {
  const s = useStyles();
  return (
    <Form>
      <Text role="heading" numberOfLines={3} style={s.title}>
        {title}
      </Text>
      {facts.map(([label, value]) => (
        <View key={label} style={s.fact}>
          <Text style={s.label}>{label}</Text>
          {isValidElement(value) ? <View style={s.control}>{value}</View> : <Text style={s.value}>{value}</Text>}
        </View>
      ))}
      {children}
    </Form>
  );
}

/** What takes more than a line to tell, below all facts. */
export function MoreFacts({ title, children }: { title: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.more}>
      <Text style={s.label}>{title}</Text>
      {children}
    </View>
  );
}

/** Who has written a file or folder, and when. */
export const writtenFacts = ({ authorAlias, updatedAt, createdAt }: Data | Folder): Props['facts'] => [
  [S.author, authorAlias],
  [S.lastChange, KelvoDateUtil.getFormatTimeDetail(updatedAt)],
  [S.createTime, KelvoDateUtil.getFormatTimeDetail(createdAt)],
];

const useStyles = makeStyles(({ px, colors, text }) => ({
  // Padding would show half of a fourth line.
  title: { ...text.headline2, margin: px(18), color: colors.itemSubTitleColor },
  fact: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(18),
    marginHorizontal: px(18),
    paddingVertical: px(8),
    borderTopWidth: 0.5,
    borderColor: colors.divider,
  },
  more: {
    gap: px(10),
    marginHorizontal: px(18),
    paddingVertical: px(14),
    borderTopWidth: 0.5,
    borderColor: colors.divider,
  },
  label: { ...text.bodyText2, color: colors.itemTitleColor },
  control: { flex: 1, alignItems: 'flex-end' },
  value: { ...text.bodyText2, flex: 1, textAlign: 'right', color: colors.itemSubTitleColor },
}));
