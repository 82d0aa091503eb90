import { writeTime } from '../time';
import type { Area } from './channels';
import type { CheckResult } from './check_results';
import type { Person } from './people';
import type { Place } from './places';
import type { Publication } from './publications';

/** 0 not yet reached, 1 in progress, 2 rejected, 3 passed */
export type StepState = 0 | 1 | 2 | 3;
type Approver = { person: Person; state: StepState; at: number; msg: string };
export type Step = {
  id: number;
  /** True if one approver is enough; otherwise all must agree. */
  either: boolean;
  /** Empty if the step is the automatic check. */
  approvers: Approver[];
  check?: { state: StepState; at: number; result: CheckResult };
};
export type Approval = {
  id: number;
  workflow_id: string;
  name: string;
  /** 1 in progress, 2 rejected, 3 passed, 4 revoked */
  status: 1 | 2 | 3 | 4;
  /** 2 for a list, 4 a file of a repository, 5 an official account, 8 a folder, 1 and 3 other manuscripts */
  approval_type: 1 | 2 | 3 | 4 | 5 | 8;
  kind: 'doc' | 'audio' | 'video' | 'img' | 'live' | 'h5' | 'other';
  starter: Person;
  created_at: number;
  updated_at: number;
  /** What is to be approved, as it was submitted. */
  publication: Publication;
  /** Where it will be published. */
  place: Place;
  /** The area of the list. */
  area: Area;
  steps: Step[];
  /** The people who got a copy, and whether they have read it. */
  copies: Map<Person, boolean>;
  is_urgent: boolean;
  is_transfer: boolean;
};

/** The number that people see, also on the printed form. */
export const numberOf = ({ id, created_at }: Approval): string =>
  `SP${writeTime(created_at).slice(0, 10).replaceAll('-', '')}${id}`;

export function stateOf({ either, approvers, check }: Step): StepState {
  if (check) return check.state;
  const states = approvers.map((one) => one.state);
  if (states.includes(2)) return 2;
  if (either ? states.includes(3) : states.every((state) => state === 3)) return 3;
  return states.every((state) => state === 0) ? 0 : 1;
}

/** The step that is in progress. */
export const currentStep = ({ status, steps }: Approval): Step | undefined =>
  status === 1 ? steps.find((step) => stateOf(step) === 1) : undefined;

/** The person's part in the current step, if they still have to decide. */
export const turnOf = (approval: Approval, person: Person): Approver | undefined =>
  currentStep(approval)?.approvers.find((one) => one.person === person && one.state === 1);

/** Whether an approval is in one of a person's four lists. The names are those of the calendar. */
export const isListed = {
  wait: (approval: Approval, person: Person) => turnOf(approval, person) !== undefined,
  cc: (approval: Approval, person: Person) => approval.copies.has(person),
  already: (approval: Approval, person: Person) =>
    approval.steps.some((step) => step.approvers.some((one) => one.person === person && one.state > 1)),
  launch: (approval: Approval, person: Person) => approval.starter === person,
};

/** Stores a decision in the current step, and starts the next step if this one is complete. */
export function decide(approval: Approval, approver: Approver, state: 2 | 3, msg: string, at: number): void {
  const step = currentStep(approval);
  Object.assign(approver, { state, msg, at });
  approval.updated_at = at;
  if (state === 2) approval.status = 2;
  else if (step && stateOf(step) === 3) reach(approval, approval.steps.indexOf(step) + 1, at);
}

/** Starts a step. An automatic check passes at once. If there are no more steps, the approval has passed. */
export function reach(approval: Approval, index: number, at: number): void {
  const next = approval.steps[index];
  if (!next) approval.status = 3;
  else if (next.check) {
    next.check = { state: 3, at, result: { succ: true } };
    reach(approval, index + 1, at);
  } else for (const one of next.approvers) one.state = 1;
}
