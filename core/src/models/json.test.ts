import { parseJson, writeJson } from './json';

test('an integer above 2^53 keeps all its digits, at any position in the text', () => {
  for (let length = 0; length < 32; length++) {
    const text = `{"${'k'.repeat(length)}":[9007199254740993,-9007199254740993],"text":"9007199254740993","id":7}`;
    const read = parseJson(text);
    expect(read).toMatchObject({ text: '9007199254740993', id: 7 });
    expect(writeJson(read)).toBe(text);
  }
});
