/*
 * Serves the address book from the newsroom's people: a flat list, a tree of departments with
 * their members, and up to twelve people other than the one asking. Membership isn't stored
 * anywhere here; it is worked out for each request from a person's position in the list.
 */
import { type Endpoint, endpoint } from '../endpoint';
import { type Person, personReply } from '../newsroom/people';
import { sinceFounding } from '../time';

/**
 * The blank fields come last, so they replace fields of the same name from the shared reply.
 */
const colleague = (person: Person) => ({ ...personReply(person), hobby: '', nickname: '', bzb: '', birth: '' });

const names = ['编委会', '时政新闻部', '城市新闻部', '文体新闻部', '视觉中心', '新媒体运营部', '技术保障部', '办公室'];
const noLimits = {
  ...{ create_child: false, child_num: 0, create_independence_child: false, independence_child_num: 0 },
  ...{ level_restrict: false, max_level: 0, member_num_restrict: false, member_num: 0 },
  ...{ assets_restrict: false, assets_num: 0, team_restrict: false, team_num: 0, space_restrict: false, space: 0 },
};

/** Departments and their people. Each person belongs to one. */
export const contacts = {
  'GET organization/department/0/users': endpoint({}, (_, { newsroom }) => newsroom.people.map(colleague)),
  'GET organization/departments/users': endpoint({ id: ['0'] }, (_, { newsroom: { people } }) => ({
    ...{ id: 1, name: 'qinglan', alias: '青澜日报社', logo_url: '', domain_url: '', inner_domain_url: '' },
    ...{ brief: '', parent_id: 0, mail: '', tel: '', address: '', catalog: 1, state: 1, expired_date: 0 },
    ...noLimits,
    ...sinceFounding,
    departments: names.map((alias, at) => {
      // Splits the list into consecutive runs of nearly equal size. With 20 people and 8
      // departments, index 2 gives floor(16 / 20) = 0 and index 3 gives floor(24 / 20) = 1, so the
      // first department has three members. With fewer than 8 people some departments stay empty.
      const users = people
        .filter((_, index) => Math.floor((index * names.length) / people.length) === at)
        .map(colleague);
      return { id: at + 1, alias, ...sinceFounding, user_count: users.length, children: [], users };
    }),
  })),
  'GET organization/chatroom/latest': endpoint({}, (_, { newsroom, person }) =>
    newsroom.people
      .filter((one) => one !== person)
      .slice(0, 12)
      .map(colleague),
  ),
} satisfies Record<string, Endpoint>;
