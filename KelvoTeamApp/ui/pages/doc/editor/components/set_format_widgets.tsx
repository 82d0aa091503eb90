import type { Editor } from '../use_editor';
import { SetFontsizeWidget } from './set_fontsize_widget';
import { CommandButton } from './tool_button';

type Props = { editor: Editor };

const SetBoldWidget = ({ editor }: Props) => (
  <CommandButton editor={editor} icon="bold" label="粗体" call="setBold" format="bold" />
);
const SetItalicWidget = ({ editor }: Props) => (
  <CommandButton editor={editor} icon="italic" label="斜体" call="setItalic" format="italic" />
);
const SetUnderlineWidget = ({ editor }: Props) => (
  <CommandButton editor={editor} icon="underline" label="下划线" call="setUnderline" format="underline" />
);
const SetHeaderWidget = ({ editor }: Props) => (
  <>
    <CommandButton editor={editor} icon="heading1" label="标题 1" call="setHeader" value="h1" format="h1" />
    <CommandButton editor={editor} icon="heading2" label="标题 2" call="setHeader" value="h2" format="h2" />
    <CommandButton editor={editor} icon="heading3" label="标题 3" call="setHeader" value="h3" format="h3" />
  </>
);

export const FormatTools = ({ editor }: Props) => (
  <>
    <SetBoldWidget editor={editor} />
    <SetItalicWidget editor={editor} />
    <SetUnderlineWidget editor={editor} />
    <CommandButton editor={editor} icon="clearFormat" label="清除格式" call="clearFormat" />
  </>
);

export const SizeTools = ({ editor }: Props) => (
  <>
    <SetFontsizeWidget editor={editor} />
    <SetHeaderWidget editor={editor} />
    <CommandButton editor={editor} icon="numberedList" label="编号列表" call="setNumlist" />
    <CommandButton editor={editor} icon="bulletedList" label="项目列表" call="setBullist" />
    <CommandButton editor={editor} icon="indent" label="增加缩进" call="setIndent" />
    <CommandButton editor={editor} icon="outdent" label="减少缩进" call="setOutdent" />
  </>
);

export const AlignTools = ({ editor }: Props) => (
  <>
    <CommandButton editor={editor} icon="alignLeft" label="左对齐" call="setAlignleft" format="alignleft" />
    <CommandButton editor={editor} icon="alignRight" label="右对齐" call="setAlignright" format="alignright" />
    <CommandButton editor={editor} icon="alignCenter" label="居中" call="setAligncenter" format="aligncenter" />
    <CommandButton editor={editor} icon="alignJustify" label="两端对齐" call="setAlignjustify" format="alignjustify" />
  </>
);
