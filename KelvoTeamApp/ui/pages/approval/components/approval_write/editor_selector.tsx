import { View } from 'react-native';
import { Editor } from '~/core/src/models/doc/editors';
import { parseJson } from '~/core/src/models/json';
import { list, readData } from '~/core/src/models/model';
import type { Call } from '~/core/src/networking/base_api';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { useSearchedWord } from '~/core/src/ui/forms/search_tf';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { AboveBar } from '~/core/src/ui/pages/above_bar';
import { Application } from '~/KelvoTeamApp/routers/application';
import { AssetSelectorFooter } from '~/KelvoTeamApp/ui/components/asset_selector_footer';
import { ColleagueRow } from '~/KelvoTeamApp/ui/components/lists/colleague_row';
import { useSelection } from '~/KelvoTeamApp/ui/components/lists/use_selection';
import { SearchAppBar } from '~/KelvoTeamApp/ui/components/pages/search_app_bar';

type Props = {
  load: Call<{ data: Editor[] }>;
  /** JSON of the editors that are ticked at first. */
  existingEditors: string;
};

/** Lets the user choose colleagues. The page returns them in the order in which they were ticked. */
export function EditorSelector({ load, existingEditors }: Props) {
  const s = useStyles();
  const close = Application.useClose<'/responsible-editor-selector' | '/process-editor-selector'>();
  const { word, field } = useSearchedWord();
  const everybody = usePagedList({
    load,
    query: {},
    next: atOnce,
    rows: ({ data }) => data,
    keyOf: ({ id }) => String(id),
  });
  // Editors whom the search hides stay ticked.
  const shown = word ? everybody.rows.filter(({ alias }) => alias?.includes(word)) : everybody.rows;

  const selected = useSelection(everybody.keyOf, readEditors(existingEditors));

  return (
    <View style={s.page}>
      <SearchAppBar hintText={S.search} {...field} />
      <AboveBar
        bar={
          <AssetSelectorFooter
            onConfirm={() => (selected.count > 0 ? close(selected.rows) : customTextSnackBar(S.leastChooseOne))}
          />
        }
      >
        <PagedList list={{ ...everybody, rows: shown, asked: word }} endText="">
          {(editor) => (
            <ColleagueRow
              name={editor.alias}
              isTicked={selected.has(editor)}
              onToggle={() => selected.toggle(editor)}
            />
          )}
        </PagedList>
      </AboveBar>
    </View>
  );
}

function readEditors(text: string): Editor[] {
  try {
    return readData(list(Editor).or([]), parseJson(text), 'existingEditors') ?? [];
  } catch {
    return [];
  }
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
