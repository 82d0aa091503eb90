/** The state of an approval, of one of its steps, or of one approver. Only a whole approval can be revoked. */
export const ApprovalState = { inProgress: 1, rejected: 2, passed: 3, revoked: 4 } as const;

/** Whether it is the state after 同意 or 驳回. */
export const isDecided = (state: number | null | undefined): boolean =>
  state === ApprovalState.passed || state === ApprovalState.rejected;

/** The subject: a manuscript for a publish list, official account or folder, or a file. The platform has further types. */
export const ApprovalType = { forList: 2, file: 4, forAccount: 5, forFolder: 8 } as const;
