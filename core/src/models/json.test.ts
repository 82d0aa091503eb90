import { parseJson, writeJson } from './json';

test('a whole number beyond 2^53 is written back digit by digit, wherever it stands', () => {
  for (let length = 0; length < 32; length++) {
    const text = `{"${'k'.repeat(length)}":[9007199254740993,-9007199254740993],"text":"9007199254740993","id":7}`;
    const read = parseJson(text);
    expect(read).toMatchObject({ text: '9007199254740993', id: 7 });
    expect(writeJson(read)).toBe(text);
  }
});
