const tokenIn = (account: string | null) => /"token":"[^"]*"/.exec(account ?? '')?.[0];

/**
 * A sign-in or sign-out in one tab applies to all. Otherwise another tab would still show the former user and could overwrite
 * the data of the new one. If `follow` resolves to false, the tab is reloaded.
 */
export const listenOtherTabs = (follow: () => Promise<boolean>): void =>
  window.addEventListener('storage', async ({ key, oldValue, newValue }) => {
    if (key !== 'secure:account' || tokenIn(oldValue) === tokenIn(newValue)) return;
    if (!(await follow())) location.href = '/';
  });
