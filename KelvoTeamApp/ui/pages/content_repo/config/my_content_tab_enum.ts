import type { MyFileListModel } from '~/core/src/models/content/my_file_list_model';
import type { MyPublishedListModel } from '~/core/src/models/content/my_published_list_model';
import type { Call } from '~/core/src/networking/base_api';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';

type Query = { where?: string; state?: string };
type Source = { load: Call<MyFileListModel | MyPublishedListModel, Query>; query: Query };

const files = (where: string): Source => ({ load: MyContentService.dirList, query: { where } });
const submitted = (state: string): Source => ({ load: MyContentService.publishedList, query: { state } });

/** The requests of the tabs that show files of one kind from all folders. */
export const fileSources = {
  all: files('state__in:1|3,directory_id:0,resource_type:media'),
  doc: files('state__in:1|3,catalog:doc'),
  image: files('state__in:1|3,catalog:image'),
  video: files('state__in:1|3,catalog:video'),
  audio: files('state__in:1|3,catalog:audio'),
  other: files('catalog__in:officedoc|officeexcel|officeppt|pdf|project'),
  published: submitted('15,19'),
  withdrawn: submitted('16'),
};

export type FileTab = keyof typeof fileSources;
export type MyContentTabEnum = 'latest' | FileTab | 'enterprise_doc' | 'enterprise_publish';
type Choice = { value: MyContentTabEnum; label: string };

/** The parts of the user's repository. */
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

/** The two parts of a release library. */
export const enterpriseTabs = (): Choice[] => [
  { value: 'enterprise_doc', label: S.draftManagement },
  { value: 'enterprise_publish', label: S.publishManagement },
];
