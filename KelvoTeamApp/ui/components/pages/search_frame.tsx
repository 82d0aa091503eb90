import { Fragment, type ReactNode, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { SearchAppBar } from './search_app_bar';

type Props = {
  /** What was found for a word; nothing before the first one. */
  children: (word: string) => ReactNode;
  /** Stands in the place of the hits until then, and may offer words to search for. */
  before?: ReactNode | ((search: (word: string) => void) => ReactNode);
  /** Stands below the hits. */
  footer?: ReactNode;
  maxLength?: number;
  /** Says that the field is empty. */
  say?: (text: string) => void;
  onSearch?: (word: string) => void;
  /** Clearing the field takes the hits away as well. */
  clearsHits?: boolean;
  onClear?: () => void;
  onLeave?: () => unknown;
};

/** A page that searches: a word is typed at its top and sent off by the keyboard. */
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
      <View style={s.hits}>
        {word !== '' ? (
          // The same word once more is asked for anew.
          <Fragment key={turn}>{children(word)}</Fragment>
        ) : typeof before === 'function' ? (
          before(search)
        ) : (
          before
        )}
      </View>
      {footer}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  hits: { flex: 1 },
}));
