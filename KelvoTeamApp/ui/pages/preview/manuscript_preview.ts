import type { DocData } from '~/core/src/models/content/doc_data';
import type { EdmFileInfo } from '~/core/src/models/content/enterprise/edmfile_info_model';
import type { Data } from '~/core/src/models/content/my_file_list_model';
import { isSeries } from '~/core/src/models/content/series';
import type { Id, JsonObject } from '~/core/src/models/model';
import type { Reply } from '~/core/src/networking/base_api';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { EnterPriseContentService } from '~/core/src/services/ui/enterprise_content_service';
import { MyContentService } from '~/core/src/services/ui/my_content_service';
import { S } from '~/core/src/texts/l10n';
import type { Finding } from './readers/found';

/** The address of a web page with the preview. */
type Preview = Finding<string>;

const shownAt = ({ data }: Reply<string | null>): Preview =>
  data ? { found: data } : { status: S.manuscriptPreviewFail };

/** Sends a manuscript to the preview service, which creates a web page. */
async function previewContent<T extends DocData | EdmFileInfo>(
  reply: Reply<T>,
  write: (manuscript: T) => JsonObject = (one) => one.toJson(),
): Promise<Preview> {
  if (!reply.ok) return { status: reply.isMissing ? S.manuscriptNoExist : S.manuscriptPreviewFail };
  return shownAt(await EnterPriseContentService.postPreview({ post_preview_data: write(reply.data) }));
}

/** For an article, the preview service needs the text in "payload_html" and an empty "payload". */
const writeManuscript = (manuscript: DocData): JsonObject => ({
  ...manuscript.toJson(),
  ...(isSeries(manuscript.series, 'imagetext') && { payload: '' }),
});

const writeWithHtml = (manuscript: DocData): JsonObject =>
  manuscript.payloadHtml ? { ...manuscript.toJson(), payload: manuscript.payloadHtml } : writeManuscript(manuscript);

/** `format`: "html" for a manuscript in approval, "delta" for one in a repository, "mp" for an item of an official account. */
export async function previewOf(hashid: string, format: string | undefined): Promise<Preview> {
  if (!hashid) return { status: S.manuscriptNoExist };
  if (format === 'mp') return shownAt(await EnterPriseContentService.mpPostPreview({ post_id: hashid }));
  if (format === 'html') return previewContent(await ApprovalService.previewDocData({ hashid }));
  if (format === 'delta') return previewContent(await MyContentService.previewDocData({ hashid }), writeManuscript);
  return { status: S.loading };
}

/** Previews a manuscript in the user's repository. For links and H5 pages, the preview is the page that they lead to. */
export async function previewOfData({ hashid, series }: Data): Promise<Preview> {
  if (!isSeries(series, 'link', 'h5'))
    return previewContent(await MyContentService.previewDocData({ hashid }), writeWithHtml);
  const { ok, data } = await EnterPriseContentService.linkPostPreview({ hashid: hashid ?? '' });
  if (data) return { found: data };
  return { status: ok || !hashid ? S.linkInexistence : S.manuscriptPreviewFail };
}

/** Previews a manuscript that was published in a release library. */
export const previewOfPublished = async (params: { repository_id: Id; id: Id | null }): Promise<Preview> =>
  previewContent(await EnterPriseContentService.getEdmFileInfo(params));
