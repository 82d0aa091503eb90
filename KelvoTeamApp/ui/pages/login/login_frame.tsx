import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { BackgroundBtn } from '~/core/src/ui/taps/buttons';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';

type Props = {
  title: string;
  /** Called when the logo is tapped. Only for the sign-in page, which has no back button. */
  onLogo?: () => unknown;
  children: ReactNode;
};

/** The layout of all pages around signing in: logo, title and form. */
export function LoginFrame({ title, onLogo, children }: Props) {
  const s = useStyles();
  const { top } = useSafeAreaInsets();
  const logo = <Image source={img('/icons/logo.png')} style={s.logo} />;
  const form = (
    <Form>
      <View style={[s.page, onLogo && { paddingTop: s.first.paddingTop + top }]}>
        {onLogo ? (
          <Tap label="翎翎" onPress={onLogo} style={s.place}>
            {logo}
          </Tap>
        ) : (
          logo
        )}
        <Text role="heading" style={s.title}>
          {title}
        </Text>
        {children}
      </View>
    </Form>
  );
  return onLogo ? form : <Page returnTitle={S.back}>{form}</Page>;
}

/** The main button below the fields. */
export function LoginButton({ text, onPressed }: { text: string; onPressed: () => unknown }) {
  const s = useStyles();
  return (
    <View style={s.button}>
      <BackgroundBtn text={text} height={46} radius={23} fontSize={16} onPressed={onPressed} />
    </View>
  );
}

const useStyles = makeStyles(({ px, colors }) => ({
  page: { flexGrow: 1, paddingHorizontal: px(32), paddingTop: px(12), paddingBottom: px(24) },
  first: { paddingTop: px(72) },
  place: { alignSelf: 'flex-start' },
  logo: { width: px(56), height: px(56) },
  button: { marginTop: px(28) },
  title: {
    marginTop: px(20),
    marginBottom: px(28),
    fontSize: px(24),
    fontWeight: '700',
    color: colors.itemTitleColor,
  },
}));
