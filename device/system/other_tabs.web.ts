const tokenIn = (account: string | null) => /"token":"[^"]*"/.exec(account ?? '')?.[0];

/**
 * Who signs in or out in one tab does so in all: no other tab goes on showing the former user, or saves over the new one. One
 * that can't `follow` starts anew.
 */
export const listenOtherTabs = (follow: () => Promise<boolean>): void =>
  window.addEventListener('storage', async ({ key, oldValue, newValue }) => {
    if (key !== 'secure:account' || tokenIn(oldValue) === tokenIn(newValue)) return;
    if (!(await follow())) location.href = '/';
  });
