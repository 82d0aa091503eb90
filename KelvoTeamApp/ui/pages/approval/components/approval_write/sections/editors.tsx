import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import type { Editor } from '~/core/src/models/doc/editors';
import { writeJson } from '~/core/src/models/json';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { Chips } from '~/KelvoTeamApp/ui/components/forms/chips';
import { FieldTitle } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { Ground } from '~/KelvoTeamApp/ui/components/forms/ground';
import { useChange, useSetting } from '../settings_form';

type Props = {
  title: string;
  name: 'responsibleEditorAliases' | 'processEditorAliases';
  /** The page where they are chosen. */
  selector: '/responsible-editor-selector' | '/process-editor-selector';
};

/** The editors of the piece. A tap opens the page to choose them. */
export function Editors({ title, name, selector }: Props) {
  const s = useStyles();
  const aliases = useSetting(name);
  const change = useChange();
  /** The editors chosen on this page. Of stored ones only the names are known, so they can't be ticked in the selector. */
  const [editors, setEditors] = useState<Editor[]>([]);
  async function select() {
    Keyboard.dismiss();
    const existing = editors.filter(({ alias }) => alias && aliases.includes(alias));
    const chosen = await Application.push(selector, { params: { existingEditors: writeJson(existing) } });
    if (!chosen?.length) return;
    setEditors(chosen);
    change({ [name]: chosen.flatMap(({ alias }) => alias || []) });
  }
  return (
    <Ground onTap={select} style={s.section}>
      <Tap label={`选择${title}`} onPress={select} style={s.title}>
        <View style={s.texts}>
          <FieldTitle title={title} />
          {aliases.length > 0 ? null : <Text style={s.hint}>{S.pleaseChoose}</Text>}
        </View>
        <FaIconWidget icon="chevronRight" size={12} color={s.hint.color} />
      </Tap>
      {aliases.length > 0 ? <Chips texts={aliases} onChange={(left) => change({ [name]: left })} /> : null}
    </Ground>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  section: { gap: px(4), paddingVertical: px(8), paddingLeft: px(16), paddingRight: px(18) },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: px(8) },
  hint: { ...text.bodyText1, color: colors.itemSubTitleColor },
}));
