import { sampleAudio, sampleVideo, scene } from './addresses';

type Words = Partial<Record<'terrorism' | 'porn' | 'political' | 'promotion' | 'disgusting' | 'other', string[]>>;
type Finding = { catalog: 'text'; result: Words } | { catalog: 'image' | 'video' | 'audio'; url: string };
/** The result of the automatic check, with what it found in each field of a manuscript. */
export type CheckResult = {
  succ: boolean;
  msg?: Partial<
    Record<'title' | 'sub_title' | 'summary' | 'keywords', Finding> & Record<'style' | 'payload', Finding[]>
  >;
};

const words = (result: Words): Finding => ({ catalog: 'text', result });
const picture = (seed: number): Finding => ({ catalog: 'image', url: scene(seed) });

export const failedChecks: CheckResult[] = [
  {
    succ: false,
    msg: { title: words({ promotion: ['全网最低'] }), payload: [words({ promotion: ['全网最低', '包治百病'] })] },
  },
  { succ: false, msg: { style: [picture(31)], payload: [picture(31), picture(32), words({ other: ['内部资料'] })] } },
  {
    succ: false,
    msg: {
      summary: words({ disgusting: ['血腥'] }),
      payload: [
        { catalog: 'video', url: sampleVideo },
        { catalog: 'audio', url: sampleAudio },
      ],
    },
  },
  { succ: false, msg: { keywords: words({ other: ['未经证实'] }) } },
];
