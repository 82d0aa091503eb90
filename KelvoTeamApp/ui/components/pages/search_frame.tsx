import { Fragment, type ReactNode, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AboveBar } from '~/core/src/ui/pages/above_bar';
import { SearchAppBar } from './search_app_bar';

type Props = {
  /** Renders the results for a word. Not called before the first search. */
  children: (word: string) => ReactNode;
  /** Shown until the first search. A function can offer words: it receives `search`. */
  before?: ReactNode | ((search: (word: string) => void) => ReactNode);
  /** Shown below the results. */
  footer?: ReactNode;
  maxLength?: number;
  /** Shows the message that the field is empty. */
  say?: (text: string) => void;
  onSearch?: (word: string) => void;
  /** Clearing the field also removes the results. */
  clearsHits?: boolean;
  onClear?: () => void;
  onLeave?: () => unknown;
};

/** A search page with the field at its top. The search key of the keyboard starts the search. */
export function SearchFrame({
  children,
  before,
  footer,
  maxLength = 15,
  say = customTextSnackBar,
  onSearch,
  clearsHits = false,
  onClear,
  onLeave,
}: Props) {
  const s = useStyles();
  const [text, setText] = useState('');
  const [{ word, turn }, setSearch] = useState({ word: '', turn: 0 });
  function search(wanted: string) {
    if (wanted === '') return say(S.searchContentNoEmpty);
    Keyboard.dismiss();
    setText(wanted);
    setSearch({ word: wanted, turn: turn + 1 });
    onSearch?.(wanted);
  }
  function clear() {
    setText('');
    if (clearsHits) setSearch({ word: '', turn });
    onClear?.();
  }
  return (
    <View style={s.page}>
      <SearchAppBar
        autoFocus
        hintText={S.search}
        maxLength={maxLength}
        value={text}
        onChanged={setText}
        onSubmitted={() => search(text)}
        onClear={clear}
        canClear={text !== '' || (clearsHits && word !== '')}
        onTap={onLeave}
      />
      <AboveBar bar={footer}>
        {word !== '' ? (
          // Another key, so that a second search for the same word sends a new request.
          <Fragment key={turn}>{children(word)}</Fragment>
        ) : typeof before === 'function' ? (
          before(search)
        ) : (
          before
        )}
      </AboveBar>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({ page: { flex: 1, backgroundColor: colors.page } }));
