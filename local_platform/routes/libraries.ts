/*
 * Lets the app browse and search release libraries, see where a piece has been published, file
 * publications into categories and withdraw them. Reading handlers filter the newsroom's shared
 * lists of publications and places; changing handlers resolve the ids first and then hand over to
 * the publishing functions. The lists of publications share one paging helper, whose count covers
 * everything found and not just the page sent.
 */
import { type Endpoint, endpoint } from '../endpoint';
import { listReply, placeReply } from '../newsroom/place_replies';
import { isWithin, type Place, placeCalled } from '../newsroom/places';
import { articleReply, filedReply } from '../newsroom/publication_replies';
import { type Publication, publicationCalled, publicationToChange } from '../newsroom/publications';
import { fileInto, rightsOf, withdraw } from '../newsroom/publishing';
import { writeTime } from '../time';

/**
 * State 16 is left out here and has its own list in the publish-trash endpoint, so a publication
 * never shows in both.
 */
const isListed = ({ state }: Publication): boolean => [14, 15, 19].includes(state);

const page = (found: Publication[], offset: number, limit: number) => ({
  count: found.length,
  data: found.slice(offset, offset + limit).map(filedReply),
});

const filed = { id: 'int', category_id: 'int' } as const;

/** Release libraries: their categories and published files. */
export const libraries = {
  'GET repository/pub/media/repositories': endpoint({}, (_, { newsroom }) =>
    newsroom.places
      .filter((place) => place.type === 'library')
      .map((place) => ({ ...placeReply(place), catalog: place.catalog })),
  ),
  'GET permission/repository/{id}': endpoint({ id: 'int' }, ({ id }, { newsroom, person }) =>
    rightsOf(newsroom, person, placeCalled(newsroom.places, id, 'library')),
  ),
  'GET publish/repo/{id}/category/{category_id}/categories': endpoint(
    { id: 'int', category_id: 'int' },
    ({ id, category_id }, { newsroom }) =>
      placeCalled(newsroom.places, category_id || id, 'library', 'category')
        .children.filter((place) => place.type === 'category')
        .map(placeReply),
  ),
  'GET publish/category/media/{id}': endpoint(
    { id: 'int', where: ['state__in:14|15|19'], offset: 'int', limit: ['10', '20'] },
    ({ id, offset, limit }, { newsroom }) => {
      // Compares the category itself, so files in its subcategories are not included; the search
      // below does descend into them.
      const category = placeCalled(newsroom.places, id, 'category');
      const found = newsroom.publications.filter((one) => one.category === category && isListed(one));
      return page(found, offset, Number(limit));
    },
  ),
  'GET publish/category/search/media': endpoint(
    { repo_id: 'int', dir_id: 'int', keyword: 'text', offset: 'int', limit: ['20'] },
    ({ repo_id, dir_id, keyword, offset }, { newsroom }) => {
      // A dir_id of 0 widens the search to the whole library.
      const isHere = (place: Place) => isWithin(place, dir_id || repo_id);
      // A publication without a category is placed by its library, so it is found when the whole
      // library is searched but not inside a category. The keyword is matched with regard to case,
      // and an empty one matches everything.
      const found = newsroom.publications.filter(
        (one) => isListed(one) && isHere(one.category ?? one.library) && one.content.alias.includes(keyword),
      );
      const categorys = newsroom.places.filter(
        (one) => one.type === 'category' && isHere(one) && one.alias.includes(keyword),
      );
      // Matching categories come with the first page only; otherwise the app would receive them
      // again with every further page. They aren't part of the count.
      return { ...page(found, offset, 20), categorys: offset === 0 ? categorys.map(placeReply) : [] };
    },
  ),
  'GET doc/repo/{repository_id}/doc/{id}': endpoint({ repository_id: 'int', id: 'int' }, ({ id }, { newsroom }) => {
    // An unknown id gives an empty object and no refusal.
    const publication = newsroom.publications.find((one) => one.id === id);
    return publication ? articleReply(publication) : {};
  }),
  'GET publish/pubmedia/info': endpoint({ repository_id: 'int', id: 'int' }, ({ id }, { newsroom }) => {
    const { source } = publicationCalled(newsroom, id);
    // The id names one publication, but the answer covers the listed publications made from the
    // same source piece. If a piece was released to two libraries, asking about either one returns
    // both. The lists further down, by contrast, belong only to the publication that was asked
    // for.
    const own = newsroom.publications.filter((one) => one.source === source && isListed(one));
    return {
      pub_info: own.map((one) => ({
        author_id: source.owner.id,
        author_alias: source.owner.alias,
        pub_media_id: one.id,
        repository_id: one.library.id,
        repository_alias: one.library.alias,
        category_id: one.category?.id,
        category_alias: one.category?.alias,
        commit_time: writeTime(one.submitted_at),
        pub_time: writeTime(one.updated_at),
        state: one.state,
      })),
      lists: newsroom.entries.filter((one) => one.publication.id === id).map((one) => listReply(one.list)),
    };
  }),
  'POST publish/add/media/category': endpoint(
    { ids: 'int[]', id: 'int[]', category_id: 'int', is_relate: 'bool', is_remove: 'bool?' },
    ({ ids, id, is_relate, is_remove }, call) => {
      // Files every publication under every target: two targets and three ids make six calls. The
      // names are easily confused, since ids holds the places and id the publications.
      for (const target of ids)
        for (const one of id) {
          // A target may be a library as well as a category, which allows filing without a
          // category.
          const place = placeCalled(call.newsroom.places, target, 'category', 'library');
          fileInto(call, publicationToChange(call.newsroom, one), place, is_relate, is_remove);
        }
    },
  ),
  'GET publish/retract/pubmedia/category': endpoint(filed, ({ id }, call) => {
    // Retracting and deleting share one function and differ only in its last argument, which is
    // true for deleting. The category_id in the request has no influence on which publication is
    // withdrawn.
    withdraw(call, publicationToChange(call.newsroom, id), false);
  }),
  'GET publish/del/pubmedia/category': endpoint(filed, ({ id }, call) => {
    withdraw(call, publicationToChange(call.newsroom, id), true);
  }),
  'GET trash/publish-trash': endpoint({ limit: ['30'], offset: 'int', rid: 'int' }, ({ rid, offset }, { newsroom }) =>
    page(
      newsroom.publications.filter((one) => one.state === 16 && one.library.id === rid),
      offset,
      30,
    ),
  ),
} satisfies Record<string, Endpoint>;
