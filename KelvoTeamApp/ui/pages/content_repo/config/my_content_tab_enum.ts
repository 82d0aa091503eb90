import type { MyFileListModel } from '~/core/src/models/content/my_file_list_model';
import type { MyPublishedListModel } from '~/core/src/models/content/my_published_list_model';
import type { Call } from '~/core/src/networking/base_api';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';

export type MyContentTabEnum =
  | 'latest'
  | 'all'
  | 'doc'
  | 'image'
  | 'video'
  | 'audio'
  | 'other'
  | 'published'
  | 'withdrawn'
  | 'enterprise_doc'
  | 'enterprise_publish';

type Choice = { value: MyContentTabEnum; label: string };

/** What of the own repository can be looked at. */
export const myContentTabs = (): Choice[] => [
  { value: 'latest', label: S.recently },
  { value: 'all', label: S.all },
  { value: 'doc', label: S.myManuscript },
  { value: 'image', label: S.myPicture },
  { value: 'video', label: S.myVideo },
  { value: 'audio', label: S.myVoice },
  { value: 'other', label: S.myOther },
  { value: 'published', label: S.myPublish },
  { value: 'withdrawn', label: S.myRetractioncarousel },
];

/** The two sides of a release library. */
export const enterpriseTabs = (): Choice[] => [
  { value: 'enterprise_doc', label: S.draftManagement },
  { value: 'enterprise_publish', label: S.publishManagement },
];

/** The tabs that show files of one kind, from all folders, and what each asks for. */
export type FileTab = Exclude<MyContentTabEnum, 'latest' | 'enterprise_doc' | 'enterprise_publish'>;
type Query = { where?: string; state?: string };
type Source = { load: Call<MyFileListModel | MyPublishedListModel, Query>; query: Query };

const files = (where: string): Source => ({ load: MyContentService.dirList, query: { where } });
const submitted = (state: string): Source => ({ load: MyContentService.publishedList, query: { state } });

export const fileSources: Record<FileTab, Source> = {
  all: files('state__in:1|3,directory_id:0,resource_type:media'),
  doc: files('state__in:1|3,catalog:doc'),
  image: files('state__in:1|3,catalog:image'),
  video: files('state__in:1|3,catalog:video'),
  audio: files('state__in:1|3,catalog:audio'),
  other: files('catalog__in:officedoc|officeexcel|officeppt|pdf|project'),
  published: submitted('15,19'),
  withdrawn: submitted('16'),
};
