import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { popRoute, showDialog } from '~/core/src/services/ui/router';
import { useLook } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from './bottom_sheet';
import { DividerWidget } from './divider_widget';
import { FaIconWidget, type IconName } from './icon';
import { Tap } from './tap';
import { Text } from './text';

type Choice<T> = { value: T; label: string; icon?: IconName };
type Props<T> = {
  choices: readonly Choice<T>[];
  /** The value that holds now, marked. */
  chosen?: T;
  /** What the choices are about. */
  header?: ReactNode;
};

/** Offers a few things in a sheet and gives the chosen one; undefined when the user turns away. */
export const choose = <T,>(offer: Props<T>): Promise<T | undefined> => showDialog<T>(<ChoiceSheet {...offer} />);

function ChoiceSheet<T>({ choices, chosen, header }: Props<T>) {
  const s = useStyles();
  const { px, colors } = useLook();
  return (
    <BottomSheet>
      {header ? (
        <>
          <View style={s.header}>{header}</View>
          <DividerWidget />
        </>
      ) : null}
      <ScrollView style={s.list} contentContainerStyle={s.choices}>
        {choices.map(({ value, label, icon = 'check' }) => {
          const isChosen = value === chosen;
          const color = isChosen ? colors.secondaryVariant : colors.onSurface;
          return (
            <Tap
              key={label}
              role={chosen === undefined ? 'button' : 'radio'}
              aria-checked={isChosen}
              style={[s.choice, isChosen && s.chosen]}
              onPress={() => popRoute(value)}
            >
              <View style={s.mark}>
                {icon !== 'check' || isChosen ? <FaIconWidget icon={icon} size={px(16)} color={color} /> : null}
              </View>
              <Text numberOfLines={1} style={[s.label, { color }]}>
                {label}
              </Text>
            </Tap>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  header: { padding: px(16) },
  list: { flexGrow: 0 },
  choices: { paddingVertical: px(12), paddingRight: px(16) },
  choice: {
    height: px(50),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(14),
    paddingHorizontal: px(20),
    borderTopRightRadius: px(25),
    borderBottomRightRadius: px(25),
  },
  chosen: { backgroundColor: '#3375FE19' },
  mark: { width: px(18), alignItems: 'center' },
  label: { ...text.bodyText1, flex: 1 },
}));
