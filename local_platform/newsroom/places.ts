/**
 * Where manuscripts are published: the folders of a repository's library, the category lists of its web sites, and the
 * lists in the groups of its apps. A list with lists below it is a cascade; "→" marks a link list, "≈" a quoting one.
 */
const outline = `
青澜日报
  稿库
    要闻
      时政
      经济
      民生
    城市
      东桥区
      南滨区
      石塘区
    文体
      文化
      体育
    图片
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
      推荐
      城事
        东桥区
        南滨区
        石塘区
          石塘老街
        停车查询 →
      视频
      专题 ≈
      政务大厅 →
    生活
      美食
      天气
      出行
    文体
      赛事
      演出
      阅读
青澜晚报
  稿库
    社区
    副刊
    读者来信
  网站 晚报网
    今日晚报
    副刊
      小说连载
      随笔
  客户端 晚报
    首页
      头条
      街坊
      便民
青澜广播电视台
  稿库
    电视新闻
    广播
    短视频
  客户端 青澜视听
    首页
      直播
      新闻联播
      听广播
青澜新区融媒体中心
  稿库
    新区要闻
    招商
`;

export type Place = {
  id: number;
  alias: string;
  type: 'repository' | 'library' | 'site' | 'app' | 'folder' | 'category' | 'group' | 'list';
  /** 0 an ordinary list, 1 a link list, 2 a quoting list, 3 a cascade */
  relation_type: number;
  parent?: Place;
  children: Place[];
};

const channels: Record<string, Place['type']> = { 稿库: 'library', 网站: 'site', 客户端: 'app' };
const below = { repository: 'library', library: 'folder', site: 'category', app: 'group', group: 'list' } as const;

function plant(): Place[] {
  const places: Place[] = [];
  const path: Place[] = [];
  for (const line of outline.trim().split('\n')) {
    const depth = line.search(/\S/) / 2;
    const [first = '', second] = line.trim().split(' ');
    const parent = path[depth - 1];
    const type = !parent
      ? 'repository'
      : (channels[depth === 1 ? first : ''] ?? below[parent.type as keyof typeof below] ?? parent.type);
    const alias = depth === 1 ? (second ?? first) : first;
    const relation_type = second === '→' ? 1 : second === '≈' ? 2 : 0;
    const place: Place = { id: 101 + places.length, alias, type, relation_type, parent, children: [] };
    if (parent?.type === 'list') parent.relation_type = 3;
    parent?.children.push(place);
    path.splice(depth, path.length, place);
    places.push(place);
  }
  return places;
}

/** Every place of the tree, parents first. The tree is the same in each newsroom. */
export const places: readonly Place[] = plant();

export const placeWithId = (id: number, ...types: Place['type'][]): Place | undefined =>
  places.find((place) => place.id === id && (types.length === 0 || types.includes(place.type)));

/** The place and those above it, from the repository down. */
export const pathTo = (place: Place): Place[] => [...(place.parent ? pathTo(place.parent) : []), place];

/** Whether a place is another one or lies somewhere below it. */
export const isWithin = (place: Place, id: number): boolean =>
  place.id === id || (place.parent !== undefined && isWithin(place.parent, id));
