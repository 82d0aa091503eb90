import { ActivityIndicator, View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { CircleCheckbox } from '~/core/src/ui/forms/circle_checkbox';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';

type Props = {
  name: string | null;
  isTicked: boolean;
  /** Without it the place can't be chosen. */
  onTick: (() => unknown) | undefined;
  /** Without it there is nothing inside the place. */
  onOpen: (() => unknown) | undefined;
  isOpening?: boolean;
  /** If what is inside the place is shown below it: whether it is shown now. */
  isOpen?: boolean;
};

/** A library, folder or column. The checkbox chooses it, a tap on the name opens it. */
export function PlaceRow({ name, isTicked, onTick, onOpen, isOpening = false, isOpen }: Props) {
  const s = useStyles();
  return (
    <>
      <View style={s.row}>
        <CircleCheckbox label={name ?? ''} value={isTicked} onChanged={onTick} />
        <Tap aria-expanded={isOpen} style={s.place} onPress={onOpen}>
          <Text numberOfLines={1} style={s.name}>
            {name}
          </Text>
          {isOpening ? (
            <ActivityIndicator size="small" color={s.arrow.color} />
          ) : onOpen ? (
            <FaIconWidget icon="chevronRight" size={12} />
          ) : null}
        </Tap>
      </View>
      <DividerWidget />
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: px(6) },
  place: { flex: 1, minHeight: px(54), flexDirection: 'row', alignItems: 'center', gap: px(12), paddingRight: px(18) },
  name: { ...text.bodyText1, flex: 1 },
  arrow: { color: colors.itemSubTitleColor },
}));
