import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Text } from '~/core/src/ui/text';

/** A section of an item's page, with a broad line above it. */
export function Panel({ title, children }: { title?: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.panel}>
      {title ? (
        <>
          <Text role="heading" style={s.title}>
            {title}
          </Text>
          <DividerWidget />
        </>
      ) : null}
      {children}
    </View>
  );
}

/** A label, and its value below: a text or another component. */
export function Fact({ label, children }: { label: string; children: ReactNode }) {
  const s = useStyles();
  const shown = typeof children === 'string' ? <Text style={s.value}>{children}</Text> : children;
  return (
    <View style={s.fact}>
      <Text style={s.label}>{label}</Text>
      {shown}
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  panel: {
    gap: px(14),
    paddingHorizontal: px(18),
    paddingVertical: px(16),
    borderTopWidth: px(10),
    borderColor: colors.itemThickDividerLineColor,
    backgroundColor: colors.page,
  },
  title: { ...text.headline2, fontWeight: '500' },
  fact: { alignItems: 'flex-start', gap: px(4) },
  label: { ...text.bodyText3, fontWeight: '500', color: colors.itemSubTitleColor },
  value: text.bodyText1,
}));
