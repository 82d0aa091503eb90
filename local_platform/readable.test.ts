/*
 * Calls the app's own services against a live local platform and checks that each reply can be
 * read. It signs in as the editor, picks sample pieces and places from the newsroom, and builds
 * one array of calls that use their ids. The replies are then judged together, so one run shows
 * all the unreadable ones.
 */
import { Global } from '~/core/src/configuration/global';
import { Account } from '~/core/src/models/user/account';
import type { Reply } from '~/core/src/networking/base_api';
import { DocService } from '~/core/src/services/ui/doc_service';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { livePlatform } from '~/tests/live_platform';
import { hashOf, type Piece } from './newsroom/pieces';
import { isPublished } from './newsroom/publications';

// The app stores replies later, which could happen after this test has ended.
jest.mock('~/device/storage/reply_store', () => ({ createReplyStore: () => ({ write: async () => undefined }) }));

// One value of a wrong type makes the whole reply invalid.
test("all replies about pieces, libraries and settings fit the app's models", async () => {
  const platform = await livePlatform();
  // Must come before the array of calls, as these start as soon as they are written into it.
  Global.account = Account.fromJson(platform.signIn('editor'));
  const { newsroom } = platform;
  const person = newsroom.people[0] as Piece['owner'];
  const pieces = newsroom.piecesOf(person);
  // A map keeps the last value for a key, so this leaves one piece for each series: of the series
  // a, b, a it keeps the second a and b. Each kind of content is then previewed once.
  const ofEachSeries = [...new Map(pieces.map((one) => [one.series, one])).values()];
  const manuscript = pieces.find((one) => one.catalog === 'doc') as Piece;
  // The publication must lie in a category and be published, unlike one that still waits for
  // approval.
  const [publication] = newsroom.publications.filter((one) => isPublished(one) && one.category);
  // Takes the first place of each type. If a type is missing the value is undefined, and so are
  // the ids taken from it below.
  const [library, category, site, app] = ['library', 'category', 'site', 'app'].map((type) =>
    newsroom.places.find((one) => one.type === type),
  );
  const group = app?.children[0];
  // The logs and publishing settings are asked for by library and manuscript together, so both ids
  // must belong to the same person.
  const own = { repository_id: person.repository_id, id: manuscript.id };
  const page = { offset: 0, limit: 20 };
  const filed = { ...page, where: 'state__in:14|15|19' };

  const content = MyContentService;
  const enterprise = EnterPriseContentService;
  // The replies have different models, so the array holds them as `unknown`; only `ok` matters
  // here.
  const calls: Promise<Reply<unknown>>[] = [
    content.dirList({ where: 'state__in:1|3,directory_id:0' }),
    content.collectList({ ...page, where: '' }),
    content.myTrashList({ offset: 0, limit: 30 }),
    content.docTrashList({ offset: 0, limit: 30, rid: library?.id }),
    content.publishedList({ ...page, state: '15,19' }),
    content.publishedList({ ...page, state: '16' }),
    content.operationLogList({ repository_id: own.repository_id, mid: own.id }),
    content.publishLogList({ repository_id: own.repository_id, mid: own.id }),
    content.getReleaseLibrary(),
    ...ofEachSeries.map((one) => content.previewDocData({ hashid: hashOf(one) })),
    enterprise.enterPriseList({ type: 'pub' }),
    enterprise.enterPriseList({ type: 'mp' }),
    enterprise.permissionRepository({ id: library?.id }),
    enterprise.docCategoryList({ id: library?.id, category_id: 0 }),
    enterprise.docFileList({ ...filed, id: category?.id }),
    enterprise.searchCategoryDocFileList({ ...page, repo_id: library?.id, dir_id: 0, keyword: '线' }),
    enterprise.getEdmFileInfo({ repository_id: library?.id, id: publication?.id }),
    enterprise.getEdmFileQuoteInfo({ repository_id: library?.id, id: publication?.id }),
    enterprise.publishCategoryLists({ rid: library?.id, cid: site?.id, list_id: 0 }),
    enterprise.epmChannelList({ repository_id: library?.id }),
    enterprise.epmGroupsList({ rid: library?.id, cid: app?.id, ...page }),
    enterprise.epmContentList({ rid: library?.id, cid: app?.id, gid: group?.id }),
    ...(group?.children ?? []).flatMap(({ id }) =>
      ['tops', 'banners', 'newsletters', 'contents'].map((type) => enterprise.epmAreaList({ ...page, id, type })),
    ),
    enterprise.linkPostPreview({ hashid: hashOf(manuscript) }),
    DocService.getLimit(),
    DocService.getStream(),
    DocService.getDocPublishSettings(own),
    DocService.getProcessEditor(),
    DocService.getResponsibleEditor(),
    DocService.getEmojiGroup(),
  ];
  // A reply that can't be read still arrives, with `ok` false, so it doesn't hide the others. Only
  // a call that throws ends the test here.
  const replies = await Promise.all(calls);
  // Lists each failed reply with its position in `calls`. Positions count the spread items: with
  // three series the previews are 9 to 11 and the first `enterPriseList` is 12.
  expect(replies.flatMap((reply, index) => (reply.ok ? [] : [[index, reply]]))).toEqual([]);
  // Also looks at the platform's side: a request can have a readable reply and still have been
  // noted as a fault.
  expect(platform.faults).toEqual([]);
  await platform.close();
});
