import type { Departments, Users } from '~/core/src/models/contact/contact_list_model';
import { ContactService } from '~/core/src/services/ui/contact_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { FoldMark } from '~/KelvoTeamApp/ui/components/lists/fold';
import { useSelection } from '~/KelvoTeamApp/ui/components/lists/use_selection';
import { ContactRow } from './contact_row';

type Row = { department: Departments; at: number; member?: Users; place?: number };

/** The organisation's departments; any number of them can be open at once. */
export default function ContactGroup() {
  const open = useSelection(({ at }: Row) => `${at}`);
  const found = usePagedList({
    load: ContactService.contactList,
    query: { id: 0 },
    next: atOnce,
    rows: ({ departments }): Row[] => (departments ?? []).map((department, at) => ({ department, at })),
    keyOf: ({ at, place }) => `${at} ${place ?? ''}`,
  });
  // Each member is a separate row, so that the list draws only those near the screen.
  const membersOf = ({ department, at }: Row): Row[] =>
    (department.users ?? []).map((member, place) => ({ department, at, member, place }));
  const list = { ...found, rows: found.rows.flatMap((row) => (open.has(row) ? [row, ...membersOf(row)] : row)) };
  const organisation = found.pages[0]?.alias ?? null;
  return (
    <Page title={organisation} returnTitle={S.addressBook}>
      <PagedList list={list} endText="">
        {(row) =>
          row.member ? (
            <ContactRow user={row.member} organisation={organisation} />
          ) : (
            <Department department={row.department} isOpen={open.has(row)} onPress={() => open.toggle(row)} />
          )
        }
      </PagedList>
    </Page>
  );
}

type Props = { department: Departments; isOpen: boolean; onPress: () => void };

function Department({ department: { alias, userCount }, isOpen, onPress }: Props) {
  const s = useStyles();
  return (
    <Tap aria-expanded={isOpen} style={s.department} onPress={onPress}>
      <Text numberOfLines={1} style={s.name}>{`${alias ?? ''} (${userCount ?? 0})`}</Text>
      <FoldMark isOpen={isOpen} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  department: {
    minHeight: px(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(18),
    borderTopWidth: 0.5,
    borderColor: colors.divider,
  },
  name: { ...text.bodyText1, flex: 1, color: colors.itemTitleColor },
}));
