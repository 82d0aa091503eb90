import { View } from 'react-native';
import type { EdmFile } from '~/core/src/models/content/enterprise/edm_filelist_model';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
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

const useStyles = makeStyles(({ px }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(18) },
  file: { flex: 1, marginLeft: px(-6) },
}));
