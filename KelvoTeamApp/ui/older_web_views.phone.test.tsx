import { articlePage } from '~/core/src/ui/article/article_page';
import tellHeight from '~/core/src/ui/article/page_height.page.js';
import { pageScript } from '~/device/web_view/page_bridge';
import { editorPage } from './pages/doc/editor/editor_page';

test.each([
  ['the app', pageScript],
  ['pages with a height', tellHeight],
  ['the editor', editorPage('', { zoom: 1, look: 'light' })],
  ['articles', articlePage('', { isDark: false, fontSize: 16 })],
])('the web views of Android 8 to 10 can read the scripts of %s', (_, page) => {
  // `?.`, catch without a name, `at`, and a space inside the selector `:not()`.
  expect(page.match(/.{0,40}(\?\.[a-z[(]|catch ?\{|\.at\(|:not\(\$\{\w+\} ).{0,40}/gi)).toBeNull();
});
