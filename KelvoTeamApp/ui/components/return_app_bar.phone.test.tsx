import { act, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Application } from '~/KelvoTeamApp/routers/application';
import { EventBusUtil } from '~/KelvoTeamApp/util/event_bus_util';
import { showPages } from '~/tests/show_pages';
import { ReturnAppBar } from './return_app_bar';

const stays = jest.fn();

test.each<[string, ComponentProps<typeof ReturnAppBar>, { shown: string; path: string; redraws: number }]>([
  ['closes the page', { title: '一二三四五六' }, { shown: '一二三四五六', path: '/', redraws: 0 }],
  [
    'redraws the settings below',
    { title: '一二三四五六七', pageName: 'setUp' },
    { shown: '一二三四五六...', path: '/', redraws: 1 },
  ],
  [
    'is up to the page',
    { title: '频道', returnTapCallback: stays },
    { shown: '频道', path: '/group-main-channel', redraws: 0 },
  ],
])('the way back %s', async (_, bar, { shown, path, redraws }) => {
  const redraw = jest.fn();
  const stop = EventBusUtil.listen('fontRefreshSetup', redraw);
  await showPages({ '/': () => null, '/group-main-channel': () => <ReturnAppBar {...bar} /> });
  await act(async () => void Application.push('/group-main-channel'));
  expect(screen.getByRole('heading')).toHaveTextContent(shown);
  await userEvent.press(screen.getByLabelText('返回'));
  expect(Application.current()).toBe(path);
  expect(redraw).toHaveBeenCalledTimes(redraws);
  stop();
});
