import { DocService } from '~/core/src/services/ui/doc_service';
import type { PageProps } from '~/KelvoTeamApp/routers/application';
import { EditorSelector } from './editor_selector';

export default function ProcessEditorSelector(given: PageProps<'/process-editor-selector'>) {
  return <EditorSelector load={DocService.getProcessEditor} {...given} />;
}
