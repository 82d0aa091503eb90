import { View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/bottom_sheet';
import { FaIconWidget } from '~/core/src/ui/icon';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { useApprovalListViewMode, type ViewMode } from '~/KelvoTeamApp/provider/approval/approval_list_view_mode';
import { Application } from '~/KelvoTeamApp/routers/application';

const modes = [
  { value: 'list', name: 'listView' },
  { value: 'day', name: 'dayView' },
  { value: 'month', name: 'monthView' },
] as const;

/** Chooses whether the approval home shows lists, a day or a month. */
export function ApprovalViewModeBottomSheet() {
  const s = useStyles();
  const { viewMode, changeViewMode } = useApprovalListViewMode();
  const choose = (value: ViewMode) => {
    changeViewMode(value);
    Application.pop();
  };
  return (
    <BottomSheet>
      <View role="radiogroup" style={s.modes}>
        {modes.map(({ value, name }) => {
          const isChosen = value === viewMode;
          return (
            <Tap
              key={value}
              role="radio"
              aria-checked={isChosen}
              style={[s.mode, isChosen && s.chosen]}
              onPress={() => choose(value)}
            >
              <View style={s.mark}>
                {isChosen && <FaIconWidget icon="check" size={s.mark.width} color={s.chosenName.color} />}
              </View>
              <Text style={isChosen ? s.chosenName : s.name}>{S[name]}</Text>
            </Tap>
          );
        })}
      </View>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ px, colors, text, isDarkMode }) => ({
  modes: { paddingVertical: px(16), paddingRight: px(16), gap: px(4) },
  mode: {
    height: px(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(14),
    paddingLeft: px(20),
    borderTopRightRadius: px(24),
    borderBottomRightRadius: px(24),
  },
  chosen: { backgroundColor: isDarkMode ? '#1A2A4A' : '#E8F0FF' },
  mark: { width: px(15) },
  name: { ...text.bodyText1, color: colors.onSurface },
  chosenName: { ...text.bodyText1, color: colors.accent },
}));
