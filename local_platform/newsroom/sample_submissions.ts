/*
 * Generates what official accounts have sent, from a table of amounts for each type. In each row
 * the first indexes are waiting and the rest are over. Type and index form a seed, from which ids,
 * title and turns are derived; it stays distinct because no row reaches 1000 entries. `turnsOf`
 * adds the decisions that fit the status, and a final sort by time mixes the types.
 */
import { now } from '../time';
import { portrait } from './addresses';
import type { Person } from './people';
import { pick } from './pick';
import { ContentType, type OfficialAccount, type Submission, type Turn } from './submissions';
import { paragraphs, rejections, sampleTitle } from './topics';

/** Groups of official accounts. One id is too large for a JavaScript number. */
export const accountGroups = [
  { id: 11, alias: '区县融媒' },
  { id: 12, alias: '学校与医院' },
  { id: 9_007_199_254_740_993n, alias: '市直机关与公共服务单位' },
  { id: 14, alias: '个人创作者' },
];

const names = [
  '东桥发布',
  '青澜地铁',
  '石塘区融媒体中心',
  '云溪镇人民政府',
  '市第一医院',
  '青澜师范附属中学',
  '老城厢故事',
  '阿楠拍城市',
  '青澜市住房公积金管理中心便民服务',
  '渔人码头商会',
  '青澜气象',
  '周末去哪儿',
];
const accounts = names.map(
  (name, index): OfficialAccount => ({
    uid: `mp${index + 1}`,
    name,
    logo: portrait(500 + index),
    type: index % 4 === 3 ? 1 : 2,
    group: pick(accountGroups, index).id,
  }),
);

const remarks = [
  '写得真好，希望多报道身边的小事。',
  '早上七点的车次能不能再加密一点？每天都挤不上去，孩子上学总是迟到。已经反映过两次了，客服说会转达，可是一直没有下文，希望记者能帮忙问问。',
  '👍👍👍',
  '请问老人免费乘车卡在哪里办？',
  `我在这条街上住了四十年。${paragraphs.join('')}`.repeat(2),
  '第二段的时间写错了，应该是周四。',
  '看了三遍，越看越觉得熟悉：照片里左边第二家店，就是我小时候买铅笔的地方，老板姓林，冬天会给孩子们留一碗热汤。',
];

const series = ['imagetext', 'video', 'imagetext', 'live', 'svideo', 'imagetext', 'h5'];

/** How many of each kind wait, and how many were decided or taken back. */
const amounts: [type: Submission['type'], waiting: number, over: number][] = [
  [ContentType.content, 34, 48],
  [ContentType.comment, 300, 60],
  [ContentType.topic, 12, 16],
  [ContentType.activity, 9, 14],
  [ContentType.questionnaire, 13, 12],
  [ContentType.account, 11, 18],
];

/**
 * Gives a passed first turn and then the turn of `people[1]`, which carries the submission's own
 * status. `people` needs at least 21 entries, since positions 1, 2 to 10 and 20 are read and the
 * cast hides a missing one.
 */
function turnsOf(status: Submission['status'], people: Person[], seed: number, at: number): Turn[] {
  const [first, second, main] = [people[2 + (seed % 9)], people[20], people[1]] as [Person, Person, Person];
  const id = 700_000 + seed * 10;
  const msg = status === 2 ? pick(rejections, seed) : '';
  const earlier = seed % 3 === 0 ? [first, second, pick(people, seed)] : [first];
  // A submission taken back (4) leaves the second turn at state 0, undecided. The time of that
  // turn is 0 while it waits, otherwise 15 minutes after the first.
  const turns: Turn[] = [
    { id, state: 3, people: earlier, either: seed % 2 === 0, at, msg: '' },
    {
      id: id + 1,
      state: status === 4 ? 0 : status,
      people: [main],
      either: true,
      at: status === 1 ? 0 : at + 900,
      msg,
    },
  ];
  // Some submissions have no earlier turn: seed 1001 keeps only the second one, seed 1002 keeps
  // both.
  return turns.slice(seed % 4 === 1 ? 1 : 0);
}

function submission(type: Submission['type'], index: number, isWaiting: boolean, people: Person[]): Submission {
  const seed = type * 1000 + index;
  // The test for 9 must come before the test for 3, which would otherwise catch its multiples.
  // Among those that are over, index 36 gives 4, 39 gives 2 and 40 gives 3.
  const status = isWaiting ? 1 : index % 9 === 0 ? 4 : index % 3 === 0 ? 2 : 3;
  // The smallest index of one that is over is 9, more than four hours back, so the turn times
  // added later still lie in the past.
  const commit_time = now() - 240 - index * 1700 - type * 130;
  return {
    type,
    workflow_id: `mpwf-${seed}`,
    hash_id: `mph${seed}`,
    commit_id: 40_000 + seed,
    account: pick(accounts, index * 5 + type),
    title: sampleTitle(seed),
    series: pick(series, index),
    topic:
      type === ContentType.topic || index % 3
        ? pick(['青澜早市', '我家门口的变化', '夏日骑行地图', '老照片里的城'], index)
        : '',
    comment: pick(remarks, index),
    approval_type: index % 2 ? 2 : 1,
    status,
    commit_time,
    turns: turnsOf(status, people, seed, commit_time + 60),
    isCopied: index % 4 === 0,
    permission: pick(['1|2|4', '1', '3|1', '1|2|3|4|5|6|7', ''], index),
    comment_available: index % 2 === 0,
    seed,
  };
}

/** What official accounts have sent in the last weeks, newest first. */
export const sampleSubmissions = (people: Person[]): Submission[] =>
  amounts
    .flatMap(([type, waiting, over]) =>
      Array.from({ length: waiting + over }, (_, index) => submission(type, index, index < waiting, people)),
    )
    .sort((a, b) => b.commit_time - a.commit_time);
