/*
 * Builds 720 reader comments on published publications, newest first. Fixed names become readers,
 * then arithmetic on the index, with a different factor for each field, chooses the publication,
 * reader, text and state, so combinations vary without random numbers. The list of a comment is
 * that of the first entry holding its publication, or undefined if there is none.
 */
import { now } from '../time';
import { portrait } from './addresses';
import type { Entry } from './channels';
import type { Comment, CommentState, Reader } from './comments';
import { pick } from './pick';
import { isPublished, type Publication } from './publications';

const names =
  '梅园老张 海风徐来 小雨点 云溪镇的猫 跑步的老李 桂花糕 Leo 早起的鸟儿 南滨一枝花 钟楼下 半杯清茶 路过的风 青澜球迷007 柳林阿婆 数星星的人'.split(
    ' ',
  );

const texts = [
  '终于等到了，给施工的师傅们点赞！',
  '什么时候能通到北门？我们这边等了好几年。',
  '支持！',
  '周末带孩子去看了，现场秩序很好，志愿者也很热情，就是停车位少了点，建议大家坐公交去。',
  '记者辛苦了，写得很清楚。',
  '开放时间能不能再晚一点？下班赶过去都关门了。',
  '图片里第二排左边那个是我爸，哈哈哈。',
  '希望不是一阵风。去年也说要整治，过了三个月又回到老样子，楼下的通道照样被电动车堵得严严实实，消防车根本进不来。请记者过半年再来回访一次。',
  '请问老年卡可以用吗？',
  '在青澜App上预约不了，一直转圈，客服电话也打不通。',
  '加微信领优惠券，先到先得，名额有限！',
  '胡说八道，你们就会写这些。',
  '👍👍👍',
  '我家就住旁边，晚上十点还在施工，能不能管一管噪音？',
  '数据有出处吗？和上个月公布的对不上。',
  '看哭了，向老人家致敬。',
  '建议增加英文指示牌，上次有外国游客问路，我比划了半天。',
  '转给我妈看了，她说早该这样。',
];

const sampleReader = (alias: string, index: number): Reader => ({
  user_id: `reader${501 + index}`,
  alias,
  // Some have no picture.
  avatar: index % 4 === 3 ? '' : portrait(5000 + index),
  isMuted: false,
});

/**
 * 0 and 2 stand here twice, 3 once. The index used below skips one position after five comments: 4
 * gives 4, 5 gives 6.
 */
const states: CommentState[] = [0, 2, 3, 2, 0];

/** More than a hundred comments in each state, newest first. */
export function sampleComments(publications: Publication[], entries: Entry[]): Comment[] {
  const readers = names.map(sampleReader);
  const standing = publications.filter(isPublished).slice(0, 200);
  // Ids and times both fall as the index grows: comment 0 is two minutes old, comment 719 about
  // four and a half days.
  return Array.from({ length: 720 }, (_, index): Comment => {
    const publication = pick(standing, index * 7);
    return {
      id: 900_000 - index,
      gid: `c${900_000 - index}`,
      reader: pick(readers, index * 4 + (index >> 3)),
      content: pick(texts, index * 5 + (index >> 4)),
      state: pick(states, index + Math.floor(index / 5)),
      publication,
      list: entries.find((entry) => entry.publication === publication)?.list,
      created_at: now() - 120 - index * 540,
    };
  });
}
