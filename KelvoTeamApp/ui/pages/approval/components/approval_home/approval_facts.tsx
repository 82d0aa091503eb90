import type { Datum } from '~/core/src/models/approval/datum';
import { S } from '~/core/src/texts/l10n';
import { Line, SmallLine } from '~/core/src/ui/approval/approval_card';
import { KelvoDateUtil } from '~/core/src/util/date_util';

type PlaceAndTimeProps = { datum: Datum; isProcessed?: boolean; placeLabel?: string };

/** Where the content will appear, and when the approval was started or, in 已审批, last changed. */
export function PlaceAndTime({ datum, isProcessed = false, placeLabel = S.publish }: PlaceAndTimeProps) {
  const { postTo, createdAt, updatedAt } = datum;
  const seconds = isProcessed ? updatedAt : createdAt;
  return (
    <>
      {/* The space makes the label as wide as the one below. */}
      {postTo ? <Line label={`${placeLabel}\u3000`} value={postTo} /> : null}
      {seconds === null ? null : (
        <Line
          label={isProcessed ? S.updateTime : S.sponsorTime}
          value={KelvoDateUtil.getFormatTimeDetail(new Date(seconds * 1000))}
        />
      )}
    </>
  );
}

/** How long the approval has been waiting, or how long it took. */
export const Duration = ({ label, datum }: { label: string; datum: Datum }) => (
  <SmallLine text={`${label}${datum.untilNow ?? ''}`} />
);
