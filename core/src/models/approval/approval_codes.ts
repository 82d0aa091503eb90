/** How an approval stands, or a step or an approver of it; only the whole can be revoked. */
export const ApprovalState = { inProgress: 1, rejected: 2, passed: 3, revoked: 4 } as const;

/** What is to be approved: a manuscript for one of these places, or a file of a repository. There are further types. */
export const ApprovalType = { forList: 2, file: 4, forAccount: 5, forFolder: 8 } as const;
