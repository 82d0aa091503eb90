import { renderAsync } from '@testing-library/react-native';
import { type ComponentType, Fragment } from 'react';
import { Pages } from '~/core/src/services/ui/pages';
import { page } from '~/core/src/services/ui/route_table';
import { addPages } from '~/core/src/services/ui/router';

/** Starts an app that has only these pages, by their paths, at the first one: "/". */
export async function showPages(pages: Record<string, ComponentType>): Promise<void> {
  for (const [path, Page] of Object.entries(pages)) addPages({ [path]: page(async () => ({ default: Page })) });
  await renderAsync(<Pages guard={() => '/'} boundary={Fragment} />);
}
