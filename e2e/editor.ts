import { readFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import { askAs } from '../local_platform/ask_as';
import type { Platform } from '../local_platform/server';
import { expect } from './test';

/** The text that is being written. */
export const text = (page: Page): Locator => page.frameLocator('iframe').getByRole('textbox');
export const button = (page: Page, name: string): Locator => page.getByRole('button', { name, exact: true });

type Manuscript = { series?: string; alias?: string; payload: string };

/** Puts a manuscript into the editor's repository and gives its name there. */
export async function store(platform: Platform, given: Manuscript): Promise<string> {
  const body = { series: 'imagetext', alias: '雨后', directory_id: 0, repository_id: 0, ...given };
  const { data } = await askAs(platform, 'editor')<{ hashid: string }>('doc/add', body);
  return data.hashid;
}

export async function openArticle(page: Page, hashid?: string): Promise<void> {
  await page.goto(hashid ? `/doc-news?hashid=${hashid}` : '/doc-news');
  await expect(text(page)).toBeVisible({ timeout: 15_000 }); // the engine starts with it
}

/** What was sent to be saved, in order. */
export const saves = (platform: Platform): Record<string, unknown>[] =>
  platform
    .sent('POST doc/*')
    .filter(({ path }) => /^doc\/(add|update)/.test(path))
    .map(({ path, body }) => ({ path, ...(body as object) }));

/** Saves, and gives the text that was sent. */
export async function save(page: Page, platform: Platform): Promise<unknown> {
  const before = saves(platform).length;
  await button(page, '保存').click();
  await expect.poll(() => saves(platform).length).toBe(before + 1);
  await expect(page.getByText('保存成功')).toBeVisible();
  return saves(platform).at(-1)?.['payload'];
}

type AlbumFile = { name: string; mimeType: string; buffer: Buffer };
export const photo = (name: string): AlbumFile => ({
  name,
  mimeType: 'image/png',
  buffer: readFileSync('assets/images/icons/headImage.png'),
});
export const film = (name: string): AlbumFile => ({
  name,
  mimeType: 'video/webm',
  buffer: readFileSync('local_platform/media/sample.webm'),
});

/** Has files chosen from the phone's album, by the control that asks for them. */
export async function pickFromAlbum(page: Page, opener: string, ...files: AlbumFile[]): Promise<void> {
  await page.getByRole('button', { name: opener }).click();
  const choosing = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await choosing).setFiles(files);
}
