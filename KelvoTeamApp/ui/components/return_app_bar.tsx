import type { ReactNode } from 'react';
import { makeStyles } from '~/core/src/theme/make_styles';
import { AppBar, AppBarTitle } from '~/core/src/ui/app_bar';
import { ChevronLeftFaIcon } from '~/core/src/ui/icon';
import { EasyLoadingInit } from '~/core/src/ui/overlay';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';

type Props = {
  title?: string | null;
  /** Stands beside the chevron. */
  returnTitle?: string;
  /** Takes the place of closing the page. */
  returnTapCallback?: () => unknown;
  /** Takes the place of the whole back control. */
  leading?: ReactNode;
  actions?: ReactNode;
  backgroundColor?: string;
  isShowLine?: boolean;
  /** "setUp": the page below redraws with the new font size. */
  pageName?: string;
};

/** The bar of nearly every page: the way back and the title. */
export function ReturnAppBar({ title, returnTitle, returnTapCallback, leading, pageName, ...bar }: Props) {
  const s = useStyles();
  const back = () => {
    if (pageName === 'setUp') EventBusUtil.fire('fontRefreshSetup');
    EasyLoadingInit.dismiss();
    Application.pop();
  };
  return (
    <AppBar
      {...bar}
      title={<AppBarTitle title={title} />}
      leading={
        leading ?? (
          <Tap label="返回" onPress={returnTapCallback ?? back} style={[s.back, returnTitle === undefined && s.wide]}>
            <ChevronLeftFaIcon />
            {returnTitle ? <Text style={s.returnTitle}>{returnTitle}</Text> : null}
          </Tap>
        )
      }
    />
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  back: { height: 44, flexDirection: 'row', alignItems: 'center', gap: px(5), paddingLeft: px(12) },
  wide: { width: px(80) },
  returnTitle: text.headline2,
}));
