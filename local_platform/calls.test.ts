import { readdirSync, readFileSync } from 'node:fs';

test('the calls of every service are compared with the endpoints', () => {
  const services = ['core/src/services/ui', 'official_account_approval/request'].flatMap((folder) =>
    readdirSync(folder)
      .filter((name) => name.endsWith('_service.ts'))
      .map((name) => `'~/${folder}/${name.replace('.ts', '')}'`),
  );
  const compared = readFileSync('local_platform/calls.ts', 'utf8');
  expect(services.filter((name) => !compared.includes(name))).toEqual([]);
});
