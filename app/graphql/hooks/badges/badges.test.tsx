/*
 * Runs the badge hooks against a simulated tenant. The first tests cover reading a file of badge
 * holders and giving them the badge. The others change badges through mutations and then wait for
 * profiles in the same client to show the result, so they also check that the hooks refresh what
 * is already on screen. Some look at `sent` for the exact variables, or at the tenant's data for
 * what was really stored.
 */
import { act } from '@testing-library/react'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import {
  useAddBadgeToMultipleUsers,
  useAddBadgeToUser,
  useAllBadges,
  useCreateBadge,
  useRemoveBadgeFromUser,
  useUpdateBadge,
} from '.'
import { useDeleteBadge } from './mutations'
import { useUploadMembersCSV } from './mutations/useUploadMembersCSV'

const wrongColumns = /Incorrect column names/

// The first line must hold exact column names. A missing column gives null, a present one without
// usable values an empty list. Blank and repeated values are dropped. Ids must be positive whole
// numbers within 32 bits: "007" gives 7 and "15.0" gives 15, but "16.00", "1,234" and 2147483648
// are left out. A row may lose its id and keep its email, as the one with 0 does.
test.each<[string, { emails: string[] | null; userIds: number[] | null } | RegExp]>([
  ['email\na@b.example\n\na@b.example\nc@d.example\n', { emails: ['a@b.example', 'c@d.example'], userIds: null }],
  [
    'user_id;email\r\n007;\r\n0;"a;""b""@c.example"\r\n 12x;\r\n1,234;\r\n2147483648;\r\nx;\r\n',
    { emails: ['a;"b"@c.example'], userIds: [7] },
  ],
  ['user_id\n 12\n15.0 \n7x\n1.234\n16.00\n-3\n', { emails: null, userIds: [12, 15] }],
  ['"user_id"', { emails: null, userIds: [] }],
  ['', wrongColumns],
  ['\nemail\n', wrongColumns],
  ['Email\na@b.example', wrongColumns],
  ['email,\na@b.example', wrongColumns],
])('the file %j names %j', async (text, found) => {
  const { latest } = renderHookWithTenant(() => useUploadMembersCSV({ badgeId: 1 }))
  await act(async () => {
    const parsed = latest().parseCSV({ file: new File([text], 'holders.csv') })
    if (found instanceof RegExp) await expect(parsed).rejects.toThrow(found)
    else expect(await parsed).toEqual(found)
  })
  // A rejected file must not leave the hook loading, and a good one must leave no error.
  expect(latest().loading).toBe(false)
  expect(Boolean(latest().error)).toBe(found instanceof RegExp)
})

test('whom a file names gets the badge, and who is nobody is told', async () => {
  const { latest, tenant } = renderHookWithTenant(() => useUploadMembersCSV({ badgeId: 3 }))
  // One holder is named by id and another by email, to cover both ways in one upload; 999 belongs
  // to nobody and has to come back under `fail`.
  const email = tenant.data.members[4]!.email
  const { success, fail } = (await act(() =>
    latest().uploadMembers({ userIds: [2, 999], emails: [email], showInProfile: true }),
  ))!
  expect(success).toMatchObject([{ userId: 2 }, { email }])
  expect(fail).toMatchObject([{ userId: 999 }])
  expect([1, 4].map((place) => tenant.data.members[place]!.badges.at(-1)?.badge.name)).toEqual([
    'Night owl',
    'Night owl',
  ])
})

/**
 * This badge goes to whoever has the job title "Engineer", so changing `attributeValue` changes
 * who holds it.
 */
const form = {
  name: 'Engineer',
  description: '<p>Keeps us moving</p>',
  iconUrl: '',
  associationType: 'user_attribute',
  meta: { attributeName: 'job_title', attributeValue: 'Engineer' },
}
/**
 * `badgeId` 5 is the id that the tenant gives to the badge created in the test, so the update
 * reaches that one.
 */
const useBadges = () => ({
  held: useMemberProfile(2).data?.badges?.map(({ badge }) => badge?.name),
  ...useCreateBadge(),
  ...useUpdateBadge({ badgeId: 5 }),
  ...useAddBadgeToUser(),
})

test('a badge that never arrived takes nothing from one of the same name that a colleague has made', async () => {
  const { latest, tenant } = renderHookWithTenant(() => ({ list: useAllBadges().data, ...useCreateBadge() }))
  // The list is read before the colleague's badge is added, so the client doesn't know of id 99
  // when its own attempt fails.
  await expect.poll(() => latest().list).toBeDefined()
  const [first] = tenant.data.badges
  tenant.data.badges.push({ ...first!, id: 99, name: form.name, description: 'Theirs' })
  const { execute } = tenant
  // Throwing before `execute` means that the tenant never makes the badge; other operations go
  // through as usual.
  tenant.execute = async (operation, userId) => {
    if (operation.operationName === 'CreateBadge') throw new TypeError('Failed to fetch')
    return execute(operation, userId)
  }
  await act(() => expect(latest().createBadge({ ...form, svgIcon: null })).rejects.toThrow())
  expect(tenant.data.badges.at(-1)).toMatchObject({ id: 99, description: 'Theirs' })
})

test('a new badge, a changed one and one given by hand show in an open profile', async () => {
  const { latest, sent } = renderHookWithTenant(useBadges)
  await expect.poll(() => latest().held).toEqual(['First aider'])
  await act(() => latest().createBadge({ ...form, svgIcon: null }))
  await expect.poll(() => latest().held).toEqual(['First aider', 'Engineer'])
  // The null `svgIcon` must not be sent as null: the input equals `form`, which has no such field.
  expect(sent).toContainEqual({ CreateBadge: { input: form } })

  const svgIcon = { name: 'faCog', type: 'solid' }
  const meta = { ...form.meta, attributeValue: 'Cook' }
  // The icon carries `__typename`, as objects from the cache do. The input sent must come without
  // it, since a GraphQL input type rejects unknown fields.
  await act(() => latest().updateBadge({ ...form, meta, svgIcon: { __typename: 'SvgIcon', ...svgIcon } }))
  await expect.poll(() => latest().held).toEqual(['First aider'])
  expect(sent).toContainEqual({ UpdateBadge: { input: { id: 5, ...form, meta, svgIcon } } })

  await act(() => latest().addBadgeToUser({ badgeId: 3, userId: 2, showInProfile: true }))
  await expect.poll(() => latest().held).toEqual(['First aider', 'Night owl'])
})

const award = { badgeId: 3, userId: 1 }
/**
 * Counts user 1's badges from two separate queries, the profile and the signed-in user. Badges
 * marked as deleted stay in the lists and are filtered out here.
 */
const useAwards = () => ({
  inProfile: useMemberProfile(1).data?.badges?.filter(({ deleted }) => !deleted).length,
  atOwnPicture: useUser().data?.badges?.filter(({ deleted }) => !deleted).length,
  ...useAddBadgeToUser(),
  ...useAddBadgeToMultipleUsers(),
  ...useRemoveBadgeFromUser(award),
  ...useDeleteBadge(award),
})

test('whatever gives or takes a badge shows in one’s own picture and in an open profile, which stays there', async () => {
  const { latest, said } = renderHookWithTenant(useAwards)
  const held = (count: number) => expect.poll(() => latest()).toMatchObject({ inProfile: count, atOwnPicture: count })
  await held(0)
  // Recording starts after the first load, because `inProfile` is undefined until then.
  const start = said.length
  // The functions are taken once and used across later renders, so the counts go 0, 1, 0, 1, 0
  // with these same ones.
  const { addBadgeToUser, addBadgeToMultipleUsers, removeBadgeFromUser, deletedBadge } = latest()
  await act(() => addBadgeToUser({ ...award, showInProfile: true }))
  await held(1)
  await act(removeBadgeFromUser)
  await held(0)
  await act(() => addBadgeToMultipleUsers({ badgeId: 3, userIds: [1], showInProfile: true }))
  await held(1)
  await act(deletedBadge)
  await held(0)
  // An undefined count would mean that the open profile went blank while it was read again.
  expect(said.slice(start).every(({ inProfile }) => inProfile !== undefined)).toBe(true)
})
