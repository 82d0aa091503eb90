import { View } from 'react-native';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { Tick } from '~/core/src/ui/forms/circle_checkbox';
import { Toggle } from '~/core/src/ui/forms/toggle';
import { MediaPages } from '~/core/src/ui/media_pages';
import type { DocPics } from '~/core/src/ui/media_routes';
import { NetworkPicture } from '~/core/src/ui/pictures/network_picture';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { breakable } from '~/core/src/util/characters';
import { isWebAddress } from '~/core/src/util/web_address';
import type { OfficialAccountDetailData } from '../../request/detail_models';
import { Fact, Panel } from '../../widget/panel';
import { noCover } from './cad_info';
import { topicPermissions } from './topic_content';

type Allowed = { mpPermission: string; commentAvailable: boolean };

type Props = {
  data: OfficialAccountDetailData;
  /** What the account may publish, and whether readers may comment on it. */
  allowed: Allowed;
  /** Undefined if the application does not wait for a decision: nothing can be changed then. */
  onAllowed: ((allowed: Allowed) => void) | undefined;
};

/** The data of an application for an official account. */
export function OfficialAccountDetailInfo({ data, allowed, onAllowed }: Props) {
  return (
    <Panel title={S.settleIn}>
      <Fact label="墨汀号名称">{data.mpName || S.none}</Fact>
      <Fact label="墨汀号简介">{data.mpIntroduce || S.none}</Fact>
      <Fact label={S.mtType}>{data.mpType === 1 ? S.personalAccount : S.organizationAccount}</Fact>
      <Fact label="墨汀号用户名">{data.appTel || S.none}</Fact>
      <DividerWidget />
      <Fact label="发布权限">
        <Permissions
          value={allowed.mpPermission}
          onChange={onAllowed && ((mpPermission) => onAllowed({ ...allowed, mpPermission }))}
        />
      </Fact>
      <Fact label={S.openComment}>
        <Toggle
          label={S.openComment}
          value={allowed.commentAvailable}
          onChange={onAllowed && ((commentAvailable) => onAllowed({ ...allowed, commentAvailable }))}
        />
      </Fact>
      <DividerWidget />
      <Fact label="认证信息">{data.mpAuthInfo || S.none}</Fact>
      <Fact label="墨汀号头像">
        <Papers label="墨汀号头像" url={data.mpLogo} />
      </Fact>
      <Fact label="运营者姓名">{data.mpUserName || S.none}</Fact>
      <Fact label="运营者手机号">{data.mpTel || S.none}</Fact>
      <Fact label="身份证号">{data.mpIdCard || S.none}</Fact>
      <Fact label="身份证国徽面">
        <Papers label="身份证国徽面" url={data.mpIdPic1} />
      </Fact>
      <Fact label="身份证头像面">
        <Papers label="身份证头像面" url={data.mpIdPic2} />
      </Fact>
      <Fact label="所在地">{data.mpAddress || S.none}</Fact>
      <Fact label={S.mail}>{breakable(data.mpMail || S.none)}</Fact>
    </Panel>
  );
}

/** What an official account can publish. Their codes are 1 to 7, in this order. */
const permissions = [...topicPermissions, S.topic, S.activity, S.questionnaire];

/** Sorts the codes, and removes unknown ones: "3|1|9" gives "1|3". */
export const inOrder = (codes: string): string =>
  permissions
    .map((_, at) => String(at + 1))
    .filter((code) => codes.split('|').includes(code))
    .join('|');

type PermissionsProps = { value: string; onChange: ((value: string) => void) | undefined };

function Permissions({ value, onChange }: PermissionsProps) {
  const s = useStyles();
  const codes = value.split('|');
  return (
    <View style={s.permissions}>
      {permissions.map((name, at) => {
        const code = String(at + 1);
        const isOn = codes.includes(code);
        const change = () => onChange?.(inOrder([...codes.filter((one) => one !== code), isOn ? '' : code].join('|')));
        return (
          <Tap key={name} role="checkbox" aria-checked={isOn} style={s.permission} onPress={onChange && change}>
            <Tick value={isOn} size={18} />
            <Text style={s.name}>{name}</Text>
          </Tap>
        );
      })}
    </View>
  );
}

/** A photo of a person or an identity card. It is private, so it is never cached on the phone's disk. */
function Papers({ label, url }: { label: string; url: string | null }) {
  const s = useStyles();
  if (!isWebAddress(url)) return <Text style={s.name}>{S.none}</Text>;
  const pics: DocPics = { current: url, all: [url], isPrivate: true };
  return (
    <Tap label={label} onPress={() => MediaPages.push('/Doc-Image-Preview', { params: { pics } })}>
      <NetworkPicture url={url} cachePolicy="memory" contentFit="cover" placeholder={noCover} style={s.papers} />
    </Tap>
  );
}

const useStyles = makeStyles(({ px, text }) => ({
  permissions: { flexDirection: 'row', flexWrap: 'wrap' },
  permission: { minWidth: '25%', minHeight: px(36), flexDirection: 'row', alignItems: 'center', gap: px(6) },
  name: text.bodyText1,
  papers: { width: px(73), height: px(56), borderRadius: px(4) },
}));
