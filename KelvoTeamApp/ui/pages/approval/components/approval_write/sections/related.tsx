import { Image, View } from 'react-native';
import type { JsonObject } from '~/core/src/models/model';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { FaIconWidget } from '~/core/src/ui/pictures/icon';
import { img } from '~/core/src/ui/pictures/images';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { KelvoDateUtil } from '~/core/src/util/date_util';
import { SwitchRow } from '~/KelvoTeamApp/ui/components/forms/switch_row';
import { ItemStatusTag } from '~/KelvoTeamApp/ui/pages/content_repo/components/status_tag';
import { useChange, useSetting } from '../settings_form';

/** The manuscripts that the platform has linked to this one. The user can only remove them. */
export function Related() {
  const s = useStyles();
  const relatedOn = useSetting('relatedOn');
  const relatedItems = useSetting('relatedItems');
  const change = useChange();
  if (relatedItems.length === 0) return null;
  return (
    <>
      <SwitchRow title={S.correlationManuscript} value={relatedOn} onChange={(isOn) => change({ relatedOn: isOn })} />
      {relatedOn ? (
        <View style={s.cards}>
          {relatedItems.map((item, at) => (
            <Card
              // biome-ignore lint/suspicious/noArrayIndexKey: from the end: a removed card's key isn't used again.
              key={relatedItems.length - at}
              item={item}
              onRemove={() => change({ relatedItems: relatedItems.filter((other) => other !== item) })}
            />
          ))}
        </View>
      ) : null}
      <DividerWidget />
    </>
  );
}

const textAt = (value: unknown) => (typeof value === 'string' ? value : '');

function Card({ item, onRemove }: { item: JsonObject; onRemove: () => void }) {
  const s = useStyles();
  const alias = textAt(item['alias']);
  const date = KelvoDateUtil.getFormatTimeYMD(textAt(item['created_at']));
  return (
    <View style={s.card}>
      <Image source={img('content_repo/wengao.png')} style={s.picture} />
      <View style={s.texts}>
        <View style={s.line}>
          <Text numberOfLines={1} style={s.title}>
            {alias}
          </Text>
          <ItemStatusTag publishState={1} />
        </View>
        <Text numberOfLines={1} style={s.note}>{`${textAt(item['author'])} ${date}`}</Text>
      </View>
      <Tap label={`移除 ${alias}`} onPress={onRemove} style={s.cross}>
        <FaIconWidget icon="close" size={14} color={s.note.color} />
      </Tap>
    </View>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  cards: { gap: px(8), paddingHorizontal: px(16), paddingBottom: px(12) },
  card: {
    minHeight: px(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px(10),
    paddingLeft: px(12),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.itemSubTitleColor,
    borderRadius: px(4),
  },
  picture: { width: px(24), height: px(24) },
  texts: { flex: 1, gap: px(4), paddingVertical: px(8) },
  line: { flexDirection: 'row', alignItems: 'center', gap: px(6) },
  title: { ...text.bodyText2, flexShrink: 1 },
  note: { ...text.caption4, color: colors.itemSubTitleColor },
  cross: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
}));
