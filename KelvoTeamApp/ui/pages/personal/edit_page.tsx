import type { ReactNode } from 'react';
import { View } from 'react-native';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { BarWordButton } from '~/KelvoTeamApp/ui/components/icon_buttons';

type Props = { title: string; action: string; onAction: () => unknown; children: ReactNode };

/** A page with a form that changes something about the account. The button `action` is in the app bar. */
export function EditPage({ title, action, onAction, children }: Props) {
  const s = useStyles();
  return (
    <Page title={title} isShowLine actions={<BarWordButton text={action} onTap={onAction} />}>
      <Form>
        <View style={s.fields}>{children}</View>
      </Form>
    </Page>
  );
}

const useStyles = makeStyles(({ px }) => ({ fields: { paddingHorizontal: px(18), paddingTop: px(8) } }));
