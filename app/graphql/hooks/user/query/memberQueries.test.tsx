/*
 * Draws the member hooks against a test tenant and checks both ends: what a component gets from
 * them and which requests go out. Where a test changes members, it does so before the hooks are
 * drawn, so that the first requests already meet the changed data.
 */
import { act, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test } from 'vitest'
import {
  useAppMemberDetails,
  useAppMemberDetailsCSV,
  useMemberProfile,
  useOnlineUsers,
  useUser,
  useUserClientSettings,
  useUserClientTutorialSettings,
  useUserOrgCharts,
  useUsersByEmails,
  useUsersByIds,
} from '.'
import { useManagers } from './useManagers'

test('screens get empty values until the answers are there, then the members as the asking one sees them', async () => {
  const tenant = createTenant()
  const ben = tenant.data.members[1]!
  // Member 1 is the one who asks, so this is what makes `subscribed` true below.
  ben.followerIds = [1]
  // Two entries of one type: the first counts, so the tutorial reads false. A type without an
  // entry, such as "chat", reads undefined.
  ben.clientSettings.redesignTutorials = [
    { type: 'main', value: false },
    { type: 'main', value: true },
  ]
  const { said, latest, sent } = renderHookWithTenant(
    () => ({
      user: useUser().data,
      profile: useMemberProfile('2').data,
      managers: useManagers().data,
      online: useOnlineUsers().data,
      own: useUserClientSettings().data,
      tutorial: useUserClientTutorialSettings({ userId: 2, type: 'main' }).data,
      unknownTutorial: useUserClientTutorialSettings({ userId: 2, type: 'chat' }).data,
      chart: useUserOrgCharts({ userId: 6 }).data,
      report: useAppMemberDetails({ take: 2 }).data,
    }),
    { tenant },
  )
  // `toEqual` passes over keys that hold undefined, so the user, the profile and both tutorials
  // need no mention here.
  expect(said[0]).toEqual({
    managers: [],
    online: [],
    own: {},
    chart: {},
    report: { appMemberDetails: [], totalMembers: 0 },
  })
  await waitFor(() =>
    expect(latest()).toMatchObject({
      user: { id: 1, displayName: 'Ada Lindqvist' },
      profile: { id: 2, subscribed: true, groups: [{ name: 'Crew' }], customFormFields: { job_title: {} } },
      own: { id: 1 },
      tutorial: { value: false },
      unknownTutorial: undefined,
      chart: { directManagerUsers: [{ id: 4 }], directReportUsers: [] },
      report: { appMemberDetails: [{ id: 1 }, { id: 2 }], totalMembers: tenant.data.members.length },
    }),
  )
  // The way through JSON drops keys that hold undefined, so the own settings are asked for with
  // {}. The profile id "2" goes out as a number.
  expect(JSON.parse(JSON.stringify(sent))).toEqual(
    expect.arrayContaining([
      { GetMemberProfile: { userId: 2 } },
      { GetClientSettings: {} },
      { GetAppMemberDetails: { input: { searchValue: '', cursor: { page: 0 }, take: 2 } } },
    ]),
  )
})

test('the report is mailed each time that it is asked for', async () => {
  const { latest, sent } = renderHookWithTenant(useAppMemberDetailsCSV)
  const email = 'ada@nordlicht.example'
  for (const _ of [1, 2]) await act(() => latest().getAppMemberDetailsCSV({ email }))
  expect(sent).toEqual([{ GetAppMemberDetailsCSV: { email } }, { GetAppMemberDetailsCSV: { email } }])
})

test('members are found by their addresses and ids', async () => {
  const tenant = createTenant()
  // Index 4 holds member 5.
  tenant.data.members[4]!.disabled = true
  const { latest } = renderHookWithTenant(() => ({ ...useUsersByEmails(), ...useUsersByIds() }), { tenant })
  const emails = ['ben', 'Eva', 'nobody'].map((name) => `${name}@nordlicht.example`)
  await act(async () => {
    // Ben falls out by the status, "nobody" by the address. "Eva@" is sent in lower case by the
    // hook.
    expect(await latest().getUsersByEmails({ emails, userStatus: 'disabled' })).toMatchObject([{ id: 5 }])
    // By id, the disabled member 5 is still found.
    expect(await latest().getUsers({ userIds: '3,5' })).toMatchObject({
      getUsersInfoByIds: [{ id: 'user-3', typeSpecificProps: { id: 3 } }, { id: 'user-5' }],
    })
  })
})
