import { makeStyles } from '~/core/src/theme/make_styles';

/** The boxes of the page and what they have in common. */
export const useCardStyles = makeStyles(({ px, colors, readingText }) => ({
  card: {
    marginHorizontal: px(12),
    marginBottom: px(12),
    padding: px(14),
    borderWidth: 1,
    borderColor: colors.itemBorderLineColor,
    borderRadius: px(8),
    backgroundColor: colors.surface,
  },
  heading: { ...readingText.bodyText1, fontWeight: '700' },
}));
