/** A received request. `path` begins after the part that all API addresses share: "approval/flow/check". */
export type Sent = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | string[] | undefined>;
  /** The parsed JSON, or the text if it isn't JSON. Uploaded files are not kept here. */
  body?: unknown;
};

/**
 * What a test wants a request to get instead of its real reply. Fields that are left out are those of a successful
 * reply, so `{ data: '' }` is a success without data. The newsroom does not change.
 */
export type Plan = {
  /** Milliseconds to wait first. If the plan has no other field, the real reply follows. */
  delay?: number;
  /** The connection breaks without a reply. */
  drop?: true;
  /** The newsroom carries out the request, but the connection breaks before the reply. */
  lose?: true;
  status?: number;
  code?: number;
  message?: string;
  data?: unknown;
  /** The whole body of the reply. */
  body?: string;
};
type Planned = Plan & { call: string; once: boolean; until?: Promise<void> };

/** Compares a request with a pattern such as "POST approval/flow/*". The method is optional, "*" matches any text. */
function matches(call: string, { method, path }: Sent): boolean {
  const pattern = call.split('*').map((text) => text.replace(/[.?+^$()[\]{}|\\]/g, '\\$&'));
  return new RegExp(`^${pattern.join('.*')}$`).test(call.includes(' ') ? `${method} ${path}` : path);
}

/** The requests that the platform has received, and what a test has planned for the next ones. */
export class Traffic {
  readonly requests: Sent[] = [];
  private planned: Planned[] = [];

  /** Applies the plan to the next matching request. Several plans for one call are applied in order. */
  next = (call: string, plan: Plan): void => void this.planned.push({ ...plan, call, once: true });

  /** Applies the plan to all matching requests. Plans by `next` and `hold` come first. */
  always = (call: string, plan: Plan): void => void this.planned.push({ ...plan, call, once: false });

  /** Lets the next matching request wait until the returned function is called, and then applies the plan, if any. */
  hold = (call: string, plan: Plan = {}): (() => void) => {
    let release = () => {};
    const until = new Promise<void>((done) => {
      release = done;
    });
    this.planned.push({ ...plan, call, once: true, until });
    return release;
  };

  /** Returns all matching requests so far, in order. */
  sent = (call: string): Sent[] => this.requests.filter((request) => matches(call, request));

  /** Records a request. Resolves to its plan, once the request has waited as long as planned. */
  async meet(request: Sent): Promise<Plan | undefined> {
    this.requests.push(request);
    const matching = this.planned.filter((one) => matches(one.call, request));
    const found = matching.find((one) => one.once) ?? matching.at(-1);
    if (!found) return undefined;
    if (found.once) this.planned = this.planned.filter((one) => one !== found);
    await found.until;
    if (found.delay) await new Promise((done) => setTimeout(done, found.delay));
    const { call, once, until, delay, ...plan } = found;
    return Object.keys(plan).length > 0 ? plan : undefined;
  }
}
