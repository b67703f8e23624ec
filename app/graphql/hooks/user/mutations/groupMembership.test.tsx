/*
 * Checks that cached lists of group members follow when somebody is added to a group or taken out
 * of it. Membership is set up through each member's groupIds in a simulated tenant, and the lists
 * read by the hooks are compared before, during and after the server's answer.
 */
import { useQuery } from '@apollo/client/react'
import { act } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import { GET_GROUP_MEMBERS } from '~/graphql/gql/src/groups/query/getGroupMembers'
import { useGroupMembers } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useAddUserToGroup } from './useAddUserToGroup'
import { useRemoveUserFromGroup } from './useRemoveUserFromGroup'

const groupId = 5
/**
 * Each search text has a cached list of its own; the empty text gives the whole group.
 */
const useMembers = (searchValue: string) =>
  useQuery(GET_GROUP_MEMBERS, { variables: { input: { groupId, searchValue } } }).data?.getGroupMembers?.members?.map(
    ({ id }) => id,
  )

test('a group lists whom it was given, once and only if the server agrees, and loses who was taken out', async () => {
  const tenant = createTenant()
  const [ann, ben] = tenant.data.members
  const member = { ...ben!, alias: ben!.username }
  // Leaves Ann alone in the group. The loop variable hides the outer member, which is Ben, the one
  // added below.
  for (const member of tenant.data.members) member.groupIds = member === ann ? [groupId] : []
  const { latest } = renderHookWithTenant(
    () => ({
      all: useMembers(''),
      found: useMembers(ann!.displayName),
      ...useAddUserToGroup({ userId: 2 }),
      ...useRemoveUserFromGroup({ userId: 1, groupId }),
    }),
    { tenant },
  )
  const lists = () => [latest().all, latest().found]
  await expect.poll(lists).toEqual([[1], [1]])

  // The delay leaves time to see Ben in the list before the refusal arrives.
  tenant.reply('AddUserToGroup', { error: 'Refused', delay: 100, times: 1 })
  let adding: Promise<unknown>
  act(() => {
    adding = latest().addUserToGroup(groupId, member)
  })
  // Handles the rejection while the poll below is running, so that it isn't reported as unhandled.
  // The later expectation still sees it.
  adding!.catch(() => {})
  // Ben goes to the front of the whole list, and stays out of the one found by Ann's name.
  await expect.poll(lists).toEqual([[2, 1], [1]])
  await expect(adding!).rejects.toThrow('Refused')
  await expect.poll(lists).toEqual([[1], [1]])

  await act(() => latest().addUserToGroup(groupId, member))
  // Adding him a second time must not list him twice.
  await act(() => latest().addUserToGroup(groupId, member))
  await expect.poll(lists).toEqual([[2, 1], [1]])

  // searchValue names the list found by text, so Ann has to leave that one and the whole one.
  await act(() => latest().removeUserFromGroup({ fromGroups: true, searchValue: ann!.displayName }))
  await expect.poll(lists).toEqual([[2], []])
})

test('further members come while somebody is being added', async () => {
  const tenant = createTenant()
  const [ann, ...others] = tenant.data.members
  for (const member of others) member.groupIds = [groupId]
  ann!.groupIds = []
  const { latest } = renderHookWithTenant(
    () => ({ ...useGroupMembers({ groupId }), ...useAddUserToGroup({ userId: 1 }) }),
    { tenant },
  )
  const count = () => latest().data?.length
  await expect.poll(count).toBe(30)
  const answer = tenant.hold('AddUserToGroup')
  let adding: Promise<unknown>
  act(() => {
    adding = latest().addUserToGroup(groupId, { ...ann!, alias: ann!.username })
  })
  // 30 loaded members and Ann, whose addition is still unanswered.
  await expect.poll(count).toBe(31)
  await act(() => latest().fetchMore())
  // The next page brings 30 more: 31 + 30 = 61. Ann is neither lost nor counted twice when the
  // page is merged.
  await expect.poll(count).toBe(61)
  answer()
  await act(() => adding)
})

test('a member is taken out of a group of which nothing has been loaded', async () => {
  // No list of members is queried here, so the removal has no cached list to work on and must
  // still reach the server.
  const { latest, tenant } = renderHookWithTenant(() => useRemoveUserFromGroup({ userId: 1, groupId: 2 }))
  await act(() => latest().removeUserFromGroup())
  expect(tenant.data.members[0]!.groupIds).toEqual([1])
})
