import { useState } from 'react';
import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BorderButton } from '~/core/src/ui/buttons';
import { Input } from '~/core/src/ui/input';
import { customTextSnackBar } from '~/core/src/ui/overlay';
import { Chips } from '~/KelvoTeamApp/ui/components/chips';
import { useChange, useSetting } from '../settings_form';
import { Section } from './section';

/** What the piece is found by. */
export function Keywords() {
  const s = useStyles();
  const keywords = useSetting('keywords');
  const change = useChange();
  const [typed, type] = useState('');
  function add() {
    if (!typed) return customTextSnackBar(S.antistopCanNotEmpty, 3000);
    change({ keywords: [...keywords, typed] });
    type('');
  }
  return (
    <Section title={S.antistop} isRequired>
      {keywords.length > 0 ? <Chips texts={keywords} onChange={(left) => change({ keywords: left })} /> : null}
      <View style={s.line}>
        <Input
          aria-label={S.antistop}
          placeholder="请输入关键词"
          maxLength={50}
          value={typed}
          onChangeText={type}
          style={s.field}
        />
        <BorderButton text={S.add} width={64} height={30} onPressed={add} />
      </View>
    </Section>
  );
}

const useStyles = makeStyles(({ px }) => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: px(8) },
  field: { flex: 1, minHeight: 44 },
}));
