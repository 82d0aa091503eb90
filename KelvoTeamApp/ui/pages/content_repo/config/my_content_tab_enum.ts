/** The lists of the content repository: those of the own content by their filters, and the two sides of a release library. */
export const typeWhereUrl = {
  /** Names the folder in view by itself. */
  latest: '',
  all: 'state__in:1|3,directory_id:0,resource_type:media',
  doc: 'state__in:1|3,catalog:doc',
  image: 'state__in:1|3,catalog:image',
  video: 'state__in:1|3,catalog:video',
  audio: 'state__in:1|3,catalog:audio',
  other: 'catalog__in:officedoc|officeexcel|officeppt|pdf|project',
  /** States, for `publishedList`. */
  published: '15,19',
  withdrawn: '16',
  enterprise_doc: '',
  enterprise_publish: '',
};

export type MyContentTabEnum = keyof typeof typeWhereUrl;

/** The filters of the favourites; all others show everything. */
export const collectWhereUrl: { [Tab in MyContentTabEnum]?: string } = {
  doc: 'catalog:doc',
  image: 'catalog:image',
  video: 'catalog:video',
  audio: 'catalog:audio',
};
