import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { S } from '~/core/src/texts/l10n';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BackgroundBtn, BorderButton } from '~/core/src/ui/buttons';
import { FaIconWidget } from '~/core/src/ui/icon';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { EdmFileTile } from './edm_file_tile';

type RowProps = { file: EdmFile; isChosen: boolean; onToggle: () => void };

/** A document that a tap chooses. */
export function ChoosableDocument({ file, isChosen, onToggle }: RowProps) {
  const s = useStyles();
  const { colors } = useLook();
  return (
    <Tap role="checkbox" aria-checked={isChosen} label={file.alias ?? ''} style={s.row} onPress={onToggle}>
      <FaIconWidget
        icon={isChosen ? 'circleCheck' : 'circle'}
        size={20}
        color={isChosen ? colors.secondaryVariant : colors.itemContentColor}
      />
      <View style={s.file}>
        <EdmFileTile file={file} />
      </View>
    </Tap>
  );
}

type FootProps = { count: number; onConfirm: () => unknown; onCancel?: () => unknown };

/** How many documents are chosen, and what becomes of them. */
export function ChosenFooter({ count, onConfirm, onCancel }: FootProps) {
  const s = useStyles();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[s.foot, { marginBottom: bottom }]}>
      <Text style={s.count}>{`${S.hasSelectManuscript}:  ${count}`}</Text>
      {onCancel ? <BorderButton text={S.cancel} width={76} onPressed={onCancel} /> : null}
      <BackgroundBtn text={S.sure} width={76} onPressed={onConfirm} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(18) },
  file: { flex: 1, marginLeft: px(-6) },
  foot: {
    minHeight: px(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(12),
    paddingHorizontal: px(18),
    borderTopWidth: 0.5,
    borderColor: colors.divider,
  },
  count: { ...text.bodyText2, flex: 1, color: colors.itemTitleColor },
}));
