import { useState } from 'react';
import { View } from 'react-native';
import type { GetReleaseLibraryModel } from '~/core/src/models/content/get_release_lib_model';
import type { Id } from '~/core/src/models/model';
import { KvyToast } from '~/core/src/router/overlay';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { sayRefused, usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { PlaceRow } from '~/KelvoTeamApp/ui/components/lists/place_row';

type Ticks = { ticked: Id[]; onTick: (id: Id) => void };

/** A tree of libraries and categories to tick. Only one library is open at a time. */
export function LibraryTree(ticks: Ticks) {
  const [open, setOpen] = useState<Id | null>(null);
  const list = usePagedList({
    load: MyContentService.getReleaseLibrary,
    query: {},
    next: atOnce,
    rows: (libraries) => libraries,
    keyOf: ({ id }) => `${id}`,
    onRefused: sayRefused,
  });
  return (
    <PagedList list={list} endText="">
      {(library) => (
        <Branch
          key={`${library.id}`}
          {...ticks}
          place={library}
          library={library.id}
          category={0}
          isShut={library.id !== open}
          onOpen={() => setOpen(library.id)}
        />
      )}
    </PagedList>
  );
}

type BranchProps = Ticks & {
  place: GetReleaseLibraryModel;
  library: Id | null;
  /** The category whose children are shown; 0 for the library itself. */
  category: Id | null;
  isShut?: boolean;
  onOpen?: () => void;
};

/** A library or category with its children. Each tap on it loads them again. */
function Branch({ place, library, category, isShut = false, onOpen, ...ticks }: BranchProps) {
  const s = useStyles();
  const [children, setChildren] = useState<GetReleaseLibraryModel[]>([]);
  const id = place.id ?? 0;
  async function open() {
    onOpen?.();
    const { ok, data } = await MyContentService.categories({ id: library, category_id: category });
    if (!ok) return KvyToast.buildToast(S.operateFailed);
    setChildren(data);
    if (data.length === 0) KvyToast.buildToast(S.noSubsetList);
  }
  return (
    <View>
      <PlaceRow
        name={place.alias}
        isTicked={ticks.ticked.includes(id)}
        onTick={() => ticks.onTick(id)}
        onOpen={open}
        isOpen={!isShut && children.length > 0}
      />
      <View style={s.children}>
        {isShut
          ? null
          : children.map((one) => (
              <Branch key={`${one.id}`} {...ticks} place={one} library={library} category={one.id} />
            ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ px }) => ({ children: { paddingLeft: px(15) } }));
