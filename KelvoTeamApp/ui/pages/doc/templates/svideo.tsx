import type { PickedFile } from '~/device/media/media_picker';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { Form } from '~/KelvoTeamApp/ui/components/forms/form';
import { FilmBox } from '../film/film_box';
import { useFilm } from '../film/use_film';
import { DocField, useDocTitle } from './mixins/doc_line';
import { DocTemplate } from './mixins/doc_mixin';
import { type Loaded, LoadedManuscript } from './mixins/loaded_manuscript';

/** The page for a short film, which has only a title. */
export default function DocSvideo(from: PageProps<'/doc-svideo'>) {
  return <LoadedManuscript {...from}>{(loaded) => <ShortVideo {...loaded} earlier={from.film} />}</LoadedManuscript>;
}

function ShortVideo({ earlier, ...loaded }: Loaded & { earlier: PickedFile | undefined }) {
  const title = useDocTitle(loaded.manuscript?.alias);
  const film = useFilm(loaded.manuscript, '小视频不能为空', earlier);
  return (
    <DocTemplate {...loaded} {...film.template} series="svideo" title={title}>
      <Form>
        <FilmBox film={film} />
        <DocField line={title} placeholder="请输入小视频标题" isHeadline />
      </Form>
    </DocTemplate>
  );
}
