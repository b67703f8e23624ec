import { expect, test } from 'vitest'
import {
  getSearchDataEntity,
  getSearchDropdownValueEncodedEntity,
  getSearchDropdownValueEntity,
  getSearchRoomEntity,
  getSearchStringEntity,
  getSearchUserEntity,
  getSearchUserOrUserGroupEntity,
} from '../searchHooksIndex'

test.each([
  [{ displayName: 'Ann Lee', alias: 'ann' }, 'Ann Lee', 'ann'],
  [{ displayName: '', alias: 'ann' }, '@ann', 'ann'],
  [{ displayName: null, alias: '' }, 'userId: 5', 'User'],
])('a member %j is called %s', (names, label, alias) =>
  expect(getSearchUserEntity({ id: 5, ...names })).toMatchObject({ label, typeSpecificProps: { alias } }),
)

test('records of both kinds stand in one list', () => {
  const records = ['user', 'group', 'room'].map((type) => getSearchUserOrUserGroupEntity({ id: 5, type }))
  expect(records.map((entity) => entity && [entity.id, entity.label])).toEqual([
    ['user-5', 'userId: 5'],
    ['group-5', 'Group: 5'],
    null,
  ])
  expect(getSearchRoomEntity({ id: 5 }).typeSpecificProps.svgIcon).toBeNull()
})

test('what denotes the same has the same id', () => {
  expect(getSearchDataEntity({ name: 'Deck 4', value: 'd4' }).id).toBe(getSearchStringEntity('d4').id)
  const [stored, shown] = [getSearchDropdownValueEntity(' d4'), getSearchDropdownValueEncodedEntity(' d4')]
  expect([stored.id === shown.id, stored.label, shown.label]).toEqual([true, ' d4', 'd4'])
})
