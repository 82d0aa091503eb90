import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { ApprovalState, ApprovalType } from '~/core/src/models/approval/approval_codes';
import { areaName } from '~/core/src/models/content/enterprise/select_area';
import { ApprovalService } from '~/core/src/services/ui/approval_service';
import { S } from '~/core/src/texts/l10n';
import { makeStyles } from '~/core/src/theme/make_styles';
import { DividerWidget } from '~/core/src/ui/divider_widget';
import { FailedLine } from '~/core/src/ui/loading/failed_widget';
import { sendChange } from '~/core/src/ui/taps/send_change';
import { Tap } from '~/core/src/ui/taps/tap';
import { Text } from '~/core/src/ui/text';
import { PhotoThumbnails } from '~/KelvoTeamApp/ui/components/pictures/photo_thumbnails';
import type { Role } from './approval_role';
import { Card } from './card';
import type { Approval } from './load_approval';
import { preview } from './preview';
import { choosePublishArea } from './publish_area';

type Props = { approval: Approval; role: Role };

/** The manuscript or file to be approved, and where it will appear. `onRetry` loads the approval again. */
export function ManuscriptCard({ approval, role, onRetry }: Props & { onRetry: () => void }) {
  const s = useStyles();
  const { logs, subject } = approval;
  return (
    <Card style={s.card}>
      <Row heading={S.approvalNumber}>{role.urges ? <Urgency approval={approval} /> : null}</Row>
      <Text style={s.number}>{logs.approvalId}</Text>
      <DividerWidget />
      {subject ? (
        <Tap onPress={() => preview(logs, subject.series)}>
          <Row heading={S.manuscriptShow}>
            <Text style={s.link}>{S.preview}</Text>
          </Row>
          {subject.title ? <Text style={s.title}>{subject.title}</Text> : null}
        </Tap>
      ) : (
        <Row heading={S.manuscriptShow}>
          <FailedLine onRetry={onRetry} />
        </Row>
      )}
      {subject?.pictures.length ? (
        <View style={s.pictures}>
          <PhotoThumbnails images={subject.pictures} />
        </View>
      ) : null}
      {subject?.location ? (
        // Starts again with the new area if it has changed when the approval is loaded again.
        <Location
          key={logs.categoryListInfo?.listRelationType}
          approval={approval}
          role={role}
          location={subject.location}
        />
      ) : null}
    </Card>
  );
}

/** A heading, with a control at the right edge. */
function Row({ heading, children }: { heading: string; children: ReactNode }) {
  const s = useStyles();
  return (
    <View style={s.row}>
      <Text style={s.heading}>{heading}</Text>
      {children}
    </View>
  );
}

/** 加急. It is grey if the approval is urgent already. */
function Urgency({ approval: { logs } }: { approval: Approval }) {
  const s = useStyles();
  const [hasUrged, setUrged] = useState(false);
  const isUrgent = hasUrged || logs.isurgent === 1;
  const urge = async () => {
    const { ok } = await sendChange({
      name: logs.name,
      send: () => ApprovalService.approvalIsUrgent({ id: logs.workflowId }, { report: S.sentryUrgent }),
      tell: ({ ok }) => (ok ? S.hasUrgent : S.operateFailed),
    });
    if (ok) setUrged(true);
  };
  return (
    <Tap style={s.control} onPress={isUrgent ? undefined : urge}>
      <Text style={[s.link, isUrgent && s.urgent]}>{isUrgent ? S.hasUrgent : S.urgent}</Text>
    </Tap>
  );
}

/** Where the manuscript will appear. In a publish list the area can still be changed. */
function Location({ approval, role, location }: Props & { location: string }) {
  const s = useStyles();
  const { logs } = approval;
  const [area, setArea] = useState(
    logs.approvalType === ApprovalType.forList ? logs.categoryListInfo?.listRelationType : undefined,
  );
  const canEdit = role.editsArea && logs.state === ApprovalState.inProgress && area != null;
  const edit = async () => {
    const chosen = await choosePublishArea(approval, area);
    if (chosen !== undefined) setArea(chosen);
  };
  return (
    <>
      <View style={s.divider}>
        <DividerWidget />
      </View>
      <Row heading={S.publishLocation}>
        {canEdit ? (
          <Tap style={s.control} onPress={edit}>
            <Text style={s.link}>{S.edit}</Text>
          </Tap>
        ) : null}
      </Row>
      <Text style={s.location}>{[location, areaName(area) ?? []].flat().join('/')}</Text>
    </>
  );
}

const useStyles = makeStyles(({ px, colors, text, scale }) => ({
  card: { paddingTop: px(6) },
  row: { minHeight: scale(px(36)), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  heading: { ...text.bodyText1, fontWeight: '700' },
  link: { ...text.bodyText1, fontWeight: '700', color: colors.secondaryVariant },
  control: { minHeight: scale(px(36)), paddingLeft: px(24), justifyContent: 'center' },
  urgent: { color: colors.faint },
  number: { ...text.bodyText3, marginBottom: px(12), color: colors.itemSubTitleColor },
  title: { ...text.bodyText2, lineHeight: px(21) },
  pictures: { marginTop: px(10) },
  divider: { marginTop: px(12) },
  location: { ...text.bodyText3, lineHeight: px(20), color: colors.itemSubTitleColor },
}));
