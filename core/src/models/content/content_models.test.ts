import { ApprovalCategoryDetailModel } from '~/core/src/models/approval/approval_category_detail_model';
import { DocData } from './doc_data';
import { DocTrash } from './doc_trash_list_model';
import { EdmFile } from './enterprise/edm_filelist_model';
import { EdmFileInfo } from './enterprise/edmfile_info_model';
import { EpmContent } from './enterprise/epm_contentllist_model';

test('a withdrawn manuscript always has the catalog "doc"', () => {
  const json = DocTrash.fromJson({ catalog: 'video' }).toJson();
  expect(Object.keys(json)).toHaveLength(46);
  expect(Object.entries(json).slice(0, 2)).toEqual([
    ['id', null],
    ['catalog', 'doc'],
  ]);
  expect(DocTrash.fromJson({ id: 3, hashid: 'k3' }).toData()).toMatchObject({ id: 3, hashid: 'k3', catalog: 'doc' });
});

test('a manuscript converts to a list item with all common fields except the creation time', () => {
  const doc = {
    id: 5,
    alias: '早报',
    series: 'imagetext',
    hashid: 'k5',
    star: 1,
    directory_id: 2,
    created_at: 1700000000,
  };
  expect(DocData.fromJson(doc).toData().toJson()).toMatchObject({ ...doc, created_at: null });
});

test('a manuscript is unchanged after writing and reading its JSON', () => {
  const doc = { ...new DocData().toJson(), id: 5, robot_approval_result: { succ: [true, null, '1'] } };
  expect(Object.keys(doc)).toHaveLength(27);
  expect(DocData.fromJson(doc).toJson()).toEqual(doc);
});

test("a published file keeps the platform's 51 keys", () => {
  expect(Object.values(EdmFile.fromJson({}).toJson())).toEqual(Array(51).fill(null));
});

test('an author that is a number is ignored', () => {
  expect(EdmFileInfo.fromJson({ id: 1, author: 1003, permission: 1 })).toMatchObject({ id: 1, author: null });
  expect(() => EdmFileInfo.fromJson({ author: {} })).toThrow('author');
});

test.each([
  ['an ordinary list', { list_type: 4, relation_type: 0, location: 0 }, [4, 3, 5], [4, 3, 5]],
  ['a list with flash news', { list_type: 4, relation_type: 0, location: 1 }, [4, 3, 7, 5], [4, 3, 7, 5]],
  ['a link', { list_type: 4, relation_type: 1, location: 0 }, [], []],
  ['a quoting list', { list_type: 4, relation_type: 2, location: 0 }, [4, 3], [4, 3]],
  ['a cascade', { list_type: 4, relation_type: 3, location: 0 }, [4, 3, 0], [4, 3]],
  ['a list of a web site', { list_type: 5, relation_type: 0, location: 0 }, [4, 3, 5], [5]],
])('the areas of %s, for authors and for approvers', (_, kind, forAuthors, forApprovers) => {
  const offered = EpmContent.fromJson({ id: 12, ...kind }).selectAreaList;
  expect(offered.map(({ listId, type }) => [listId, type])).toEqual(forAuthors.map((area) => [12, area]));
  const required = { created_at: '2026-01-05', updated_at: '2026-01-05', creator_info: {} };
  expect(ApprovalCategoryDetailModel.fromJson({ ...kind, ...required }).areas).toEqual(forApprovers);
});
