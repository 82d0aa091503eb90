import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EditorSelector } from './editor_selector';

export default function ResponsibleEditorSelector(given: PageProps<'/responsible-editor-selector'>) {
  return <EditorSelector load={DocService.getResponsibleEditor} {...given} />;
}
