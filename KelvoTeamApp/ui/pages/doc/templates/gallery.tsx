import { writeJson } from '~/core/src/models/json';
import { customTextSnackBar } from '~/core/src/router/overlay';
import { S } from '~/core/src/texts/l10n';
import { showSureOrCancelIosDialog } from '~/core/src/ui/dialogs/sure_or_cancel_dialog';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { AddGalleryWidget } from '../gallery/add_gallery_widget';
import { type Picture, useGallery } from '../gallery/gallery';
import { DescribedTemplate } from './mixins/described_template';
import { type Loaded, LoadedManuscript } from './mixins/loaded_manuscript';
import { storedMedia } from './mixins/media_record';

/** The page for a gallery: pictures with a title and a description. */
export default function DocGallery(from: PageProps<'/doc-gallery'>) {
  return <LoadedManuscript {...from}>{(loaded) => <Pictures {...loaded} earlier={from.pictures} />}</LoadedManuscript>;
}

const style = writeJson({ alias: S.threeImg });

function Pictures({ earlier, ...loaded }: Loaded & { earlier: Picture[] | undefined }) {
  const { gallery, pictures } = useGallery(storedMedia(loaded.manuscript), earlier);
  const records = pictures.flatMap(({ record }) => record ?? []);
  const isComplete = records.length === pictures.length;

  async function check() {
    if (records.length === 0) customTextSnackBar('图集不能为空', 3000);
    if (records.length === 0 || isComplete) return isComplete && records.length > 0;
    return (await showSureOrCancelIosDialog('未上传成功的图片将不会被保存在稿件中，您确定要保存吗？')) === true;
  }

  return (
    <DescribedTemplate
      {...loaded}
      series="atlas"
      titleHint="请输入图集标题"
      content={{ payload: writeJson(records), style }}
      check={check}
      isUploading={!isComplete}
      unsent={{ pictures }}
    >
      <AddGalleryWidget gallery={gallery} pictures={pictures} />
    </DescribedTemplate>
  );
}
