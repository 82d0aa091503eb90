import { noticeTimeZone, useTimeZone } from './time_zone';

test('a new time zone is noticed, although the JavaScript engine remembers the old one', () => {
  jest.useFakeTimers();
  let phone = -480;
  const remembered = new Map<number, number>();
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    const time = this.getTime();
    const offset = remembered.get(time) ?? phone;
    remembered.delete(time);
    remembered.set(time, offset);
    for (const oldest of [...remembered.keys()].slice(0, -32)) remembered.delete(oldest);
    return offset;
  });
  for (const next of [-480, 300, 0]) {
    phone = next;
    noticeTimeZone();
    expect(useTimeZone.getState()).toBe(next);
  }
});
