import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/dialogs/bottom_sheet';
import { EmptyWidget } from '~/core/src/ui/loading/empty_widget';
import { FailedLine } from '~/core/src/ui/loading/failed_widget';
import { useInView } from '~/core/src/ui/pages/in_view';
import { Pager } from '~/core/src/ui/pages/pager';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { DatePickerWidget } from '~/KelvoTeamApp/ui/components/date_picker/widget/date_picker_widget';

type Props = {
  count: number;
  page: number;
  onPage: (page: number) => void;
  title: string;
  /** The index of the page that shows a day. */
  pageOf: (day: Date) => number;
  /** The day that is chosen at first in the date picker. */
  day: Date;
  today: Date;
  /** "月" or "日", for the labels of the arrows. */
  unit: string;
  header?: ReactNode;
  /** Set if the page in view did not load. */
  onRetry: (() => void) | undefined;
  renderPage: (page: number, height: number) => ReactNode;
};

/** Months or days that the user swipes through. The bar above shows which one is in view, and leads to others. */
export function CalendarPages({ title, pageOf, day, today, unit, header, onRetry, ...pager }: Props) {
  const s = useStyles();
  const { page, onPage, count } = pager;
  const choose = () =>
    Application.show(
      <BottomSheet>
        <DatePickerWidget initialDateTime={day} onConfirm={(chosen) => onPage(pageOf(chosen))} />
      </BottomSheet>,
    );
  const step = (by: 1 | -1) => {
    const next = page + by;
    return next >= 0 && next < count ? () => onPage(next) : undefined;
  };
  return (
    <View style={s.calendar}>
      <View style={s.bar}>
        <Tap style={s.choice} onPress={choose}>
          <Text style={s.title}>{title}</Text>
          <FaIconWidget icon="dropDown" size={12} />
        </Tap>
        {page !== pageOf(today) && (
          <Tap hitSlop={8} style={s.today} onPress={() => onPage(pageOf(today))}>
            <Text style={s.todayName}>今天</Text>
          </Tap>
        )}
        <Tap label={`上一${unit}`} style={s.step} onPress={step(-1)}>
          <FaIconWidget icon="chevronLeft" size={12} />
        </Tap>
        <Tap label={`下一${unit}`} style={s.step} onPress={step(1)}>
          <FaIconWidget icon="chevronRight" size={12} />
        </Tap>
      </View>
      {header}
      <Pager {...pager} />
      {onRetry ? (
        <View style={s.failed}>
          <FailedLine onRetry={onRetry} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * A loading sign for a month or day. Those beside the one in view are mounted, but not requested yet: their sign would be visible
 * from the start of a swipe, and flash if the reply comes quickly.
 */
export const LoadingInView = () => (useInView() ? <EmptyWidget isLoading /> : null);

const useStyles = makeStyles(
  ({ px, colors, text }) => ({
    calendar: { flex: 1 },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: px(48), paddingLeft: px(16), paddingRight: px(6) },
    choice: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: px(6) },
    title: { ...text.headline2, fontWeight: '600' },
    today: { paddingHorizontal: px(10), paddingVertical: px(4), borderRadius: px(12), marginRight: px(6) },
    todayName: { ...text.bodyText3, color: colors.secondaryVariant },
    // Above the days, so that they don't move.
    failed: {
      position: 'absolute',
      left: px(16),
      bottom: 20,
      borderRadius: px(8),
      backgroundColor: colors.surface,
      boxShadow: `0 2px 8px ${colors.shadow}`,
    },
    step: { width: px(40), height: px(44), alignItems: 'center', justifyContent: 'center' },
  }),
  IN_BARS,
);
