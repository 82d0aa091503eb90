import { View } from 'react-native';
import { S } from '~/core/src/generated/l10n';
import type { ApprovalCategoryDetailModel } from '~/core/src/models/approval/approval_category_detail_model';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { makeStyles } from '~/core/src/theme/make_styles';
import { BottomSheet } from '~/core/src/ui/bottom_sheet';
import { FaIconWidget } from '~/core/src/ui/icon';
import { customTextSnackBar, EasyLoadingInit } from '~/core/src/ui/overlay';
import { Tap } from '~/core/src/ui/tap';
import { Text } from '~/core/src/ui/text';
import { Application } from '~/KelvoTeamApp/routers/application';
import { type Approval, loadList } from './load_approval';

/** The areas of a publish list, by the numbers that the platform has for them. */
const names: Record<number, () => string> = {
  3: () => S.carouselArea,
  4: () => S.topArea,
  5: () => S.textArea,
  7: () => S.flashArea,
};
export const areaName = (area: number | null | undefined): string | undefined => names[area ?? 0]?.();

/** The areas that a list offers, in their order. */
export function areasOf({ listType, relationType, location }: ApprovalCategoryDetailModel): number[] {
  if (listType === 5 || listType === 7) return [5];
  if (listType !== 4) return [];
  if (relationType === 2) return [4, 3, 7, 5];
  return relationType === 3 || location === 1 ? [4, 3] : [4, 3, 5];
}

/** Lets the user move the manuscript to another area; gives the new one once the platform has taken it. */
export async function choosePublishArea({ logs, list: known }: Approval, current: number | null | undefined) {
  const list = known ?? (await loadList(logs));
  if (!list) return customTextSnackBar(S.operateFailed);
  const area = await Application.show<number>(<ChannelAreaBottomSheet areas={areasOf(list)} current={current} />);
  if (area === undefined) return undefined;

  EasyLoadingInit.configLoading();
  const { ok } = await ApprovalService.approvalCategoryUpdate(
    { id: logs.workflowId, relation_type: area },
    { report: S.sentryReleaseArea, reportSilence: true },
  );
  EasyLoadingInit.dismiss();
  customTextSnackBar(ok ? S.updateSuccess : S.updateFail, 4000);
  return ok ? area : undefined;
}

function ChannelAreaBottomSheet({ areas, current }: { areas: number[]; current: number | null | undefined }) {
  const s = useStyles();
  return (
    <BottomSheet>
      <View style={s.areas}>
        {areas.length === 0 ? <Text style={s.none}>暂无内容</Text> : null}
        {areas.map((area) => {
          const isCurrent = area === current;
          return (
            <Tap
              key={area}
              aria-selected={isCurrent}
              style={[s.area, isCurrent && s.current]}
              onPress={() => Application.pop(area)}
            >
              <FaIconWidget icon="check" size={s.check.width} color={isCurrent ? s.chosen.color : 'transparent'} />
              <Text style={[s.name, isCurrent && s.chosen]}>{areaName(area)}</Text>
            </Tap>
          );
        })}
      </View>
    </BottomSheet>
  );
}

const useStyles = makeStyles(({ px, colors, text }) => ({
  areas: { paddingVertical: px(10), paddingRight: px(8) },
  area: { height: px(48), flexDirection: 'row', alignItems: 'center', gap: px(12), paddingLeft: px(24) },
  current: { backgroundColor: '#3375FE19', borderTopRightRadius: px(50), borderBottomRightRadius: px(50) },
  check: { width: px(14) },
  name: { ...text.bodyText1, color: colors.onSurface },
  chosen: { color: colors.secondaryVariant },
  none: { ...text.caption, padding: px(20), textAlign: 'center', color: colors.itemSubTitleColor },
}));
