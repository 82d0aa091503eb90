import { Image } from 'react-native';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { PagedList } from '~/core/src/ui/lists/paged_list';
import { atOnce } from '~/core/src/ui/lists/read_pages';
import { usePagedList } from '~/core/src/ui/lists/use_paged_list';
import { Page } from '~/core/src/ui/pages/page';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { Application, type PageProps } from '~/KelvoTeamApp/routers/application';

/** The libraries in which a manuscript can be published. */
export default function AssetReleaseLibSelector(submission: PageProps<'/asset-releaseLibSelectorPage'>) {
  const s = useStyles();
  const list = usePagedList({
    load: MyContentService.getReleaseLibrary,
    query: {},
    next: atOnce,
    rows: (libraries) => libraries.filter(({ catalog }) => catalog === 'pub'),
    keyOf: ({ id }) => `${id}`,
  });
  return (
    <Page title={S.chosePublishLocation}>
      <PagedList list={list} endText="">
        {({ id, alias }) => (
          <Tap
            style={s.library}
            onPress={() =>
              Application.push('/asset-AssetReleaseColumnSelectorPage', { params: { ...submission, pubId: `${id}` } })
            }
          >
            <Image source={img('subscription/icon_pub.png')} style={s.icon} />
            <Text numberOfLines={1} style={s.name}>
              {alias}
            </Text>
          </Tap>
        )}
      </PagedList>
    </Page>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  library: { minHeight: px(60), flexDirection: 'row', alignItems: 'center', gap: px(12), paddingHorizontal: px(18) },
  icon: { width: px(32), height: px(32) },
  name: { ...text.bodyText1, flex: 1, color: colors.itemTitleColor },
}));
