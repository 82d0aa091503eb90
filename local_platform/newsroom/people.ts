/*
 * Builds the staff of a new newsroom and writes a person in the format replies use. `samplePeople`
 * calls `person` for the indexes 0 to 119, and each result is a fresh object. Other code finds a
 * person's notices, pieces and sessions by comparing or keying on that same object, so change a
 * person in place and don't replace it with a copy.
 */
import { sinceFounding } from '../time';
import { portrait } from './addresses';
import { pick } from './pick';

/** A member of the staff, including what only the server knows. */
export type Person = {
  id: number;
  uid: string;
  /** The sign-in name. */
  account: string;
  /**
   * `personReply` leaves this out, and `signIn` sends null in its place.
   */
  password: string;
  /** False until the person has replaced their first password. */
  is_modifypwd: boolean;
  expired: boolean;
  name: string;
  alias: string;
  avatar: string;
  tel: string;
  mail: string;
  sex: string;
  position_id: number;
  state: number;
  star: number;
  repository_id: number;
  /** The person's WeChat code, or "" if WeChat isn't bound to the account. */
  wechat: string;
  /**
   * Sizes in bytes. `used` is the sum of the five kinds, `total` the capacity.
   */
  space: { audio: number; doc: number; image: number; others: number; total: number; used: number; video: number };
};

/**
 * The ids follow the order of the names, starting at 1. `accounts` and `person` refer to these
 * numbers, so a name inserted in the middle gives people other positions.
 */
export const positions = ['总编辑', '副总编辑', '值班主任', '编辑', '记者', '摄影记者', '视频编导', '美术编辑'].map(
  (alias, index) => ({
    id: index + 1,
    alias,
    level: index < 2 ? 1 : index < 3 ? 2 : 3,
    ...sinceFounding,
  }),
);
export const positionOf = (person: Person): string =>
  positions.find((one) => one.id === person.position_id)?.alias ?? '';

/** A person in the format of most replies. */
export const personReply = (person: Person) => ({
  id: person.id,
  uid: person.uid,
  name: person.name,
  alias: person.alias,
  avatar: person.avatar,
  tel: person.tel,
  mail: person.mail,
  sex: person.sex,
  position: positionOf(person),
  position_id: person.position_id,
  state: person.state,
  star: person.star,
});

/**
 * With 40 surnames and 30 given names, both picks only repeat together after 120 people, so all
 * sample names differ. Index 0 takes surname 3 and given name 0: 张晓楠.
 */
const surnames = '陈林黄张李王吴刘蔡杨许郑谢郭洪曾赖徐周叶苏庄吕江何萧罗高潘简朱钟彭游詹胡施沈余卢';
const givenNames =
  '晓楠 立群 明远 思齐 一帆 雨桐 子墨 若溪 海涛 静怡 文博 嘉怡 志强 雪梅 浩然 佳宁 建国 梦琪 俊杰 欣然 鹏飞 诗涵 国栋 婉清 天宇 慧敏 伟 芳 磊 娜'.split(
    ' ',
  );
const mebibyte = 1024 * 1024;

/** The accounts to try the app with; the password of each is "newsroom". */
const accounts: Record<string, Partial<Person>> = {
  editor: { position_id: 4 },
  approver: { position_id: 3 },
  chief: { position_id: 1 },
  expired: { position_id: 5, expired: true },
  newcomer: { position_id: 5, is_modifypwd: false },
};

/**
 * The first five indexes take the names in `accounts`, so "chief" has id 1003; index 5 becomes
 * "staff1006". The account's own values are spread last to replace the defaults.
 */
function person(index: number): Person {
  const id = 1001 + index;
  const account = Object.keys(accounts)[index] ?? `staff${id}`;
  const name = pick(surnames.split(''), index * 7 + 3) + pick(givenNames, index);
  const [audio, doc, image, others, video] = [220, 36, 1480, 64, 5300].map((size) => (size + index * 11) * mebibyte);
  const space = { audio, doc, image, others, video } as Person['space'];
  const used = Object.values(space).reduce((sum, size) => sum + size);
  return {
    id,
    uid: `u${id}`,
    account,
    password: 'newsroom',
    is_modifypwd: true,
    expired: false,
    name,
    alias: name,
    avatar: portrait(id),
    tel: `139000${10000 + id}`,
    mail: `${account}@newsroom.test`,
    sex: index % 2 ? '男' : '女',
    position_id: 4 + (index % 5),
    state: 1,
    star: 0,
    repository_id: 3000 + id,
    wechat: '',
    space: { ...space, total: 20 * 1024 * mebibyte, used },
    ...accounts[account],
  };
}

export const samplePeople = (): Person[] => Array.from({ length: 120 }, (_, index) => person(index));
