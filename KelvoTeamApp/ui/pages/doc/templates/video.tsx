import type { PickedFile } from '~/device/media/media_picker';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { FilmBox } from '../film/film_box';
import { useFilm } from '../film/use_film';
import { DescribedTemplate } from './mixins/described_template';
import { type Loaded, LoadedManuscript } from './mixins/loaded_manuscript';

/** The page for a film with a title and a description. */
export default function DocVideo(from: PageProps<'/doc-video'>) {
  return <LoadedManuscript {...from}>{(loaded) => <Video {...loaded} earlier={from.film} />}</LoadedManuscript>;
}

function Video({ earlier, ...loaded }: Loaded & { earlier: PickedFile | undefined }) {
  const film = useFilm(loaded.manuscript, '视频不能为空', earlier);
  return (
    <DescribedTemplate {...loaded} {...film.template} series="video" titleHint="请输入视频标题">
      <FilmBox film={film} />
    </DescribedTemplate>
  );
}
