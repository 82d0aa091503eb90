import { type Endpoint, openEndpoint } from '../endpoint';
import { addressOf } from '../newsroom/addresses';
import type { Newsroom } from '../newsroom/newsroom';
import { articleReply } from '../newsroom/publication_replies';

/** Stores the content of a preview page and returns the page's address. */
export const pageFor = ({ previews }: Newsroom, shown: unknown): string =>
  addressOf(`vindrelh5/preview.html?id=${previews.push(shown) - 1}`);

/** The service that shows a manuscript as readers will see it. The app sends it the content. */
export const previews = {
  'POST previews': openEndpoint({ post_preview_data: 'any', platform: ['app'] }, ({ post_preview_data }, call) =>
    pageFor(call.newsroom, post_preview_data),
  ),
  'GET previews/{id}': openEndpoint({ id: 'int' }, ({ id }, { newsroom }) => newsroom.previews[id]),
  // Items of official accounts are already known to the service by their id.
  'GET urls': openEndpoint({ type: ['mpContentUrl'], post_id: 'int' }, ({ post_id }, { newsroom }) => {
    const publication = newsroom.publications.find(({ id }) => id === post_id);
    return publication ? pageFor(newsroom, articleReply(publication)) : '';
  }),
} satisfies Record<string, Endpoint>;
