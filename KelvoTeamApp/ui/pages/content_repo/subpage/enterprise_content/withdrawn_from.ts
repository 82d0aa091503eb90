import type { Id } from '~/core/src/models/model';
import { MyContentService } from '~/core/src/services/ui/my_content_service';

/** The ids of the documents that were last withdrawn or deleted in a release library. They are in its bin. */
export async function withdrawnFrom(library: Id): Promise<Set<Id | null>> {
  const { data } = await MyContentService.docTrashList({ rid: library, limit: 30, offset: 0 }, { live: true });
  return new Set(data?.data?.map(({ id }) => id));
}
