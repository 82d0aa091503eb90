import { Fragment, type ReactNode, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { SearchAppBarTransparent } from '~/core/src/ui/search_app_bar';

type Props = {
  /** What was found for a word; nothing before the first one. */
  children: (word: string) => ReactNode;
  before?: ReactNode;
  /** Stands below the hits. */
  footer?: ReactNode;
  maxLength?: number;
  /** Says that the field is empty. */
  say?: (text: string) => void;
  /** Where it is given, clearing the field takes the hits away as well. */
  onClear?: () => void;
  onLeave?: () => unknown;
};

/** A page that searches: a word is typed at its top and sent off by the keyboard. */
export function SearchFrame({ children, before, footer, maxLength = 15, say = customTextSnackBar, ...bar }: Props) {
  const s = useStyles();
  const [text, setText] = useState('');
  const [{ word, turn }, setSearch] = useState({ word: '', turn: 0 });
  function search() {
    if (text === '') return say(S.searchContentNoEmpty);
    Keyboard.dismiss();
    setSearch({ word: text, turn: turn + 1 });
  }
  return (
    <View style={s.page}>
      <SearchAppBarTransparent
        autoFocus
        hintText={S.search}
        maxLength={maxLength}
        value={text}
        onChanged={setText}
        onSubmitted={search}
        onClear={() => {
          setText('');
          if (!bar.onClear) return;
          setSearch({ word: '', turn });
          bar.onClear();
        }}
        onTap={bar.onLeave}
      />
      <View style={s.hits}>
        {/* The same word once more is asked for anew. */}
        {word === '' ? before : <Fragment key={turn}>{children(word)}</Fragment>}
      </View>
      {footer}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.page },
  hits: { flex: 1 },
}));
