import { Refusal } from '../endpoint';

/**
 * Where manuscripts are published: the categories of a library, the columns of its web sites, and the lists in the
 * groups of its apps. A list with lists below it is a cascade. "→" marks a link list, "≈" a quoting list, "!" a list
 * with flash news, "↗" a list that belongs to another group, "○" a place that needs no approval, and "公众号" a library
 * of official accounts.
 */
const outline = `
青澜日报
  要闻
    时政
    经济
    民生
  城市
    东桥区
    南滨区
    石塘区
  文体
    文化 ○
    体育
  图片 ○
  专题
  网站 青澜网
    首页头条
    新闻中心
      本市
        民生热线
        交通出行
      国内
      国际
    文化旅游
    体育
    天气
  客户端 青澜新闻
    首页
      推荐 !
      城事
        东桥区
        南滨区
        石塘区
        石塘老街
        停车查询 →
        出行 ↗
      视频
      专题 ≈
      政务大厅 →
    生活
      美食 ○
      天气
      出行
    文体
      赛事
      演出
      阅读
青澜晚报
  社区
  副刊
  读者来信 ○
  网站 晚报网
    今日晚报
    副刊
      小说连载
      随笔
  客户端 晚报
    首页
      头条 !
      街坊
      便民
青澜广播电视台
  电视新闻
  广播
  短视频
  网站 青澜视听网
    直播间
  客户端 青澜视听
    首页
      直播
      新闻联播
      听广播
青澜新区融媒体中心
  新区要闻
  招商
  网站 新区网
    招商
  客户端 新区发布
    首页
      要闻
青澜发布 公众号
  推送
`;

export type Place = {
  id: number;
  alias: string;
  type: 'library' | 'category' | 'site' | 'column' | 'app' | 'group' | 'list';
  /** 0 an ordinary list, 1 a link list, 2 a quoting list, 3 a cascade */
  relation_type: number;
  hasFlashNews: boolean;
  /** True for a list that a cascade shows, but that belongs to another group. */
  isBorrowed: boolean;
  needsApproval: boolean;
  /** What a library is for: publishing, or official accounts. */
  catalog: 'pub' | 'mp';
  /** Counts the changes of a list. */
  version: number;
  updated_at: number;
  parent?: Place;
  children: Place[];
};

const channels: Record<string, Place['type']> = { 网站: 'site', 客户端: 'app' };
const below = { library: 'category', site: 'column', app: 'group', group: 'list' } as const;

/** Creates all places, parents first. */
export function samplePlaces(): Place[] {
  const places: Place[] = [];
  const path: Place[] = [];
  for (const line of outline.trim().split('\n')) {
    const depth = line.search(/\S/) / 2;
    const [first = '', second = ''] = line.trim().split(' ');
    const parent = path[depth - 1];
    const channel = depth === 1 ? channels[first] : undefined;
    const place: Place = {
      id: 101 + places.length,
      alias: channel ? second : first,
      type: parent ? (channel ?? below[parent.type as keyof typeof below] ?? parent.type) : 'library',
      relation_type: { '→': 1, '≈': 2 }[second] ?? 0,
      hasFlashNews: second === '!',
      isBorrowed: second === '↗',
      needsApproval: second !== '○',
      catalog: second === '公众号' ? 'mp' : 'pub',
      version: 1,
      // Each was created a day after the one before.
      updated_at: 1_677_000_000 + places.length * 86_400,
      parent,
      children: [],
    };
    if (parent?.type === 'list') parent.relation_type = 3;
    parent?.children.push(place);
    path.splice(depth, path.length, place);
    places.push(place);
  }
  return places;
}

/** Returns the place with this id. Throws if there is none of these types. */
export function placeCalled(places: Place[], id: number, ...types: Place['type'][]): Place {
  const place = places.find((one) => one.id === id);
  if (!place || !types.includes(place.type)) throw new Refusal(404, `there is no ${types.join(' or ')} ${id}`, 404);
  return place;
}

/** The library, the places between, and the place itself. */
export const pathTo = (place: Place): Place[] => [...(place.parent ? pathTo(place.parent) : []), place];

/** The place with those above it, as in "青澜日报/要闻/时政". */
export const pathText = (place: Place): string =>
  pathTo(place)
    .map(({ alias }) => alias)
    .join('/');

/** For tests: returns the place with this path. */
export const placeAt = (places: Place[], path: string): Place => places.find((one) => pathText(one) === path) as Place;

export const libraryOf = (place: Place): Place => (place.parent ? libraryOf(place.parent) : place);

/** Whether this id belongs to the place itself or to one above it. */
export const isWithin = (place: Place, id: number): boolean =>
  place.id === id || (place.parent !== undefined && isWithin(place.parent, id));
