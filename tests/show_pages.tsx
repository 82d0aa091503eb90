import { renderAsync } from '@testing-library/react-native';
import { type ComponentType, Fragment } from 'react';
import { Pages } from '~/core/src/router/pages';
import { page } from '~/core/src/router/route_table';
import { addPages } from '~/core/src/router/router';

/** Starts an app that only has these pages, and shows the one at "/". The keys are their paths. */
export async function showPages(pages: Record<string, ComponentType>): Promise<void> {
  for (const [path, Page] of Object.entries(pages)) addPages({ [path]: page(async () => ({ default: Page })) });
  await renderAsync(<Pages guard={() => '/'} boundary={Fragment} />);
}
