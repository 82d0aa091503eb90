import type { ReactNode } from 'react';
import { View } from 'react-native';
import { IN_BARS } from '~/core/src/theme/look';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Form } from '~/core/src/ui/form';
import { Page } from '~/core/src/ui/page';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';

type Props = { title: string; action: string; onAction: () => unknown; children: ReactNode };

/** A page of fields that change something about the account. Its one step stands in the bar. */
export function EditPage({ title, action, onAction, children }: Props) {
  const s = useStyles();
  const step = (
    <Tap onPress={onAction} style={s.action}>
      <Text style={s.label}>{action}</Text>
    </Tap>
  );
  return (
    <Page title={title} isShowLine actions={step}>
      <Form>
        <View style={s.fields}>{children}</View>
      </Form>
    </Page>
  );
}

const useStyles = makeStyles(
  ({ px, colors, text }) => ({
    fields: { paddingHorizontal: px(18), paddingTop: px(8) },
    action: { height: 44, justifyContent: 'center', paddingHorizontal: px(18) },
    label: { ...text.bodyText1, fontWeight: '700', color: colors.secondaryVariant },
  }),
  IN_BARS,
);
