import { Image, View } from 'react-native';
import type { ConfigSubscribe } from '~/core/src/models/subscribe/subscribe_config_list_model';
import { makeStyles } from '~/core/src/theme/make_styles';
import { ApprovalCard, CardFace } from '~/core/src/ui/approval/approval_card';
import { CustomNetworkImage } from '~/core/src/ui/pictures/custom_network_image';
import { img, imgAt } from '~/core/src/ui/pictures/images';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';

/** A channel in the list of all channels. A tap opens its page. */
export function ConfigSubscribeItem({ channel }: { channel: ConfigSubscribe }) {
  const s = useStyles();
  const { id, image, title, desc } = channel;
  const open = () => Application.push('/subscribe-subscribeConfigInfoPage', { params: { id: id ?? 0 } });
  return (
    <ApprovalCard>
      <CardFace style={s.row} onPress={open}>
        <View style={s.sign}>
          {image?.includes('assets/') ? (
            <Image source={imgAt(image)} style={s.picture} />
          ) : (
            <CustomNetworkImage url={image} />
          )}
        </View>
        <View style={s.words}>
          <Text style={s.title} numberOfLines={1}>
            {title}
          </Text>
          <Text style={s.desc} numberOfLines={1}>
            {desc}
          </Text>
        </View>
        <Image source={img('subscription/subscribe_next.png')} style={s.arrow} />
      </CardFace>
    </ApprovalCard>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: px(12) },
  sign: { width: px(46), height: px(46), borderRadius: px(6), overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  words: { flex: 1, gap: px(4) },
  title: { ...text.bodyText1, fontWeight: '600' },
  desc: { ...text.bodyText3, color: colors.itemSubTitleColor },
  arrow: { width: px(16), height: px(16) },
}));
