import { readFileSync } from 'node:fs';
import type { Locator, Page } from '@playwright/test';
import { askAs } from '../local_platform/ask_as';
import { personCalled } from '../local_platform/newsroom/newsroom';
import type { Piece } from '../local_platform/newsroom/pieces';
import type { Platform } from '../local_platform/server';
import { button, expect } from './test';

/** The text in the editor. */
export const text = (page: Page): Locator => page.frameLocator('iframe').getByRole('textbox');

type Manuscript = { series?: string; alias?: string; payload: string };

/** Creates a manuscript in the repository of the account `editor`. Returns its hash id. */
export async function store(platform: Platform, given: Manuscript): Promise<string> {
  const body = { series: 'imagetext', alias: '雨后', directory_id: 0, repository_id: 0, ...given };
  const { data } = await askAs(platform, 'editor')<{ hashid: string }>('doc/add', body);
  return data.hashid;
}

export async function openArticle(page: Page, hashid?: string): Promise<void> {
  await page.goto(hashid ? `/doc-news?hashid=${hashid}` : '/doc-news');
  await expect(text(page)).toBeVisible();
}

/** The piece that the account `editor` created last. */
export const latestPiece = ({ newsroom }: Platform): Piece =>
  newsroom.piecesOf(personCalled(newsroom, 'editor')).at(-1) as Piece;

/** The requests that created or updated a manuscript, in order. */
export const saves = (platform: Platform): Record<string, unknown>[] =>
  platform
    .sent('POST doc/*')
    .filter(({ path }) => /^doc\/(add|update)/.test(path))
    .map(({ path, body }) => ({ path, ...(body as object) }));

/** Saves the manuscript. Returns the text that was sent. */
export async function save(page: Page, platform: Platform): Promise<unknown> {
  const before = saves(platform).length;
  await button(page, '保存').click();
  await expect.poll(() => saves(platform).length).toBe(before + 1);
  await expect(page.getByText('保存成功')).toBeVisible();
  return saves(platform).at(-1)?.['payload'];
}

/** Saves as soon as the previous save has ended. */
export async function saveAgain(page: Page): Promise<void> {
  await expect(button(page, '保存')).toHaveAttribute('aria-busy', 'false');
  await button(page, '保存').click();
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

/** Picks files from the phone's album, with the button that is called `opener`. */
export async function pickFromAlbum(page: Page, opener: string, ...files: AlbumFile[]): Promise<void> {
  await page.getByRole('button', { name: opener }).click();
  const choosing = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await choosing).setFiles(files);
}
