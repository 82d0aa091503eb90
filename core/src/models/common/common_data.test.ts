import { CommonData } from './common_data';

test('an empty reply counts as a failure, and missing keys get their defaults', () => {
  expect(CommonData.fromJson({})).toMatchObject({ code: -1, message: '', data: null });
  const bare = CommonData.fromJson({ code: 0 });
  expect(bare).toMatchObject({ code: 0, message: '', data: '' });
  expect(Math.abs((bare.timestamp?.getTime() ?? 0) - Date.now())).toBeLessThan(2000);
  expect(CommonData.fromJson({ timestamp: 60 }).timestamp?.toISOString()).toBe('1970-01-01T00:01:00.000Z');
});

test.each([[[]], [7], [{ code: '0' }], [{ timestamp: 'now' }]])('%j is not a valid envelope', (json) =>
  expect(() => CommonData.fromJson(json)).toThrow('CommonData'),
);
