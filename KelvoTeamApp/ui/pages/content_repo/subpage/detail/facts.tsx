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
  facts: [label: string, value: string | null | ReactElement][];
  /** Further sections, below the facts. */
  children?: ReactNode;
};

/** The name of an item, and a line for each fact. */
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

/** A section with a title, below the facts. */
export function MoreFacts({ title, children }: { title: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.more}>
      <Text style={s.label}>{title}</Text>
      {children}
    </View>
  );
}

/** The author and the dates of a file or folder. */
export const writtenFacts = ({ authorAlias, updatedAt, createdAt }: Data | Folder): Props['facts'] => [
  [S.author, authorAlias],
  [S.lastChange, KelvoDateUtil.getFormatTimeDetail(updatedAt)],
  [S.createTime, KelvoDateUtil.getFormatTimeDetail(createdAt)],
];

const useStyles = makeStyles(({ px, colors, text }) => ({
  // A margin, because the upper half of a fourth line would show in a padding.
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
