import { act, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { createRouter, currentPath } from '~/core/src/router/router';
import { showPages } from '~/tests/show_pages';
import { ReturnAppBar } from './return_app_bar';

const router = createRouter();
const leaves = jest.fn();
const stays = jest.fn();

test.each<[string, ComponentProps<typeof ReturnAppBar>, { shown: string; path: string; left: number }]>([
  ['closes the page', { title: '一二三四五六' }, { shown: '一二三四五六', path: '/', left: 0 }],
  [
    'tells the page first',
    { title: '一二三四五六七', onLeave: leaves },
    { shown: '一二三四五六...', path: '/', left: 1 },
  ],
  ['is up to the page', { title: '频道', returnTapCallback: stays }, { shown: '频道', path: '/channel', left: 0 }],
])('the back button %s', async (_, bar, { shown, path, left }) => {
  leaves.mockClear();
  await showPages({ '/': () => null, '/channel': () => <ReturnAppBar {...bar} /> });
  await act(async () => void router.push('/channel'));
  expect(screen.getByRole('heading')).toHaveTextContent(shown);
  await userEvent.press(screen.getByLabelText('返回'));
  expect(currentPath()).toBe(path);
  expect(leaves).toHaveBeenCalledTimes(left);
});
