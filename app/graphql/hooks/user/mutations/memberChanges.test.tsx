/*
 * Runs the hooks that change a member against a simulated tenant and watches what a screen knows
 * of that member. A small component calls the hook under test beside the profile and settings
 * queries, and writes the operation and the data into a plain object that the tests read. One
 * table holds changes that show before the answer and go back when refused, another holds changes
 * that the answer brings. The other tests deal with quick successive changes, answers lost on the
 * way, reloaded charts and image uploads.
 */
import { act, findByRole, queryByRole, waitFor } from '@testing-library/react'
import { isEqual } from 'es-toolkit'
import type { FileTransfer, MediaFile } from 'kits/session-native/nativeShell'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { outcomeOf } from 'kits/toasts/retraction'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import type { Member } from 'tenant/src/data/members'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { useMemberProfile } from '~/graphql/hooks/user/query/useMemberProfile'
import { useUserNotificationsSettings } from '~/graphql/hooks/user/query/useUserNotificationsSettings'
import { useAddNewEmail } from './useAddNewEmail'
import { useAddUserToManagerInOrgCharts } from './useAddUserToManagerInOrgCharts'
import { useDeleteEmail } from './useDeleteEmail'
import { useDisableUser } from './useDisableUser'
import { useMakeEmailPrimary } from './useMakeEmailPrimary'
import { useReactivateUser } from './useReactivateUser'
import { useRemoveUserFromGroup } from './useRemoveUserFromGroup'
import { useResetProfileBanner } from './useResetProfileBanner'
import { useSetHideEmailInProfile } from './useSetHideEmailInProfile'
import { useSetShowEmailInProfile } from './useSetShowEmailInProfile'
import { useSetUserAdminLevel } from './useSetUserAdminLevel'
import { useSetUserAsExternal } from './useSetUserAsExternal'
import { useSetUserAsInternal } from './useSetUserAsInternal'
import { useSetUserChatInactiveTimeMinutes } from './useSetUserChatInactiveTimeMinutes'
import { useSetUserNotificationSetting } from './useSetUserNotificationSetting'
import { useSubscribeToUser } from './useSubscribeToUser'
import { useToggleShowEmailInProfile } from './useToggleShowEmailInProfile'
import { useUnsubscribeFromUser } from './useUnsubscribeFromUser'
import { useUpdateUserProfile } from './useUpdateUserProfile'
import { useUploadBannerImage } from './useUploadBannerImage'
import { useUploadProfileImage } from './useUploadProfileImage'

/**
 * Id 2 belongs to the second member of the tenant, which is why the tests reach for members[1].
 */
const ben = { userId: 2 }
/**
 * Gives a (900, primary, in the profile), b (901, in the profile) and c (902, hidden), so there is
 * an address to hide, one to show and one to make primary.
 */
const emails = ['a', 'b', 'c'].map((address, index) => ({
  id: 900 + index,
  address,
  valid: true,
  primary: address === 'a',
  showInProfile: address !== 'c',
}))
/**
 * The cast to a tuple makes each of the three a definite address rather than one that may be
 * undefined.
 */
const [a, b, c] = emails as [Member['emails'][0], Member['emails'][0], Member['emails'][0]]

interface Screen<Operation> {
  operation: Operation
  /** What screens know of Ben. */
  shown?: Record<string, unknown>
}
interface BenProps<Operation> {
  useOperation: () => Operation
  screen: Screen<Operation>
}

function Ben<Operation>({ useOperation, screen }: BenProps<Operation>) {
  const operation = useOperation()
  const { data: profile } = useMemberProfile(ben.userId)
  const { data: settings } = useUserNotificationsSettings(ben)
  // The profile is spread last and wins where both have a key. The names of the custom fields are
  // listed as well because toMatchObject ignores surplus keys in an object but not surplus items
  // in an array, so a field that should be gone is noticed.
  const shown = profile && settings && { ...settings, ...profile, fields: Object.keys(profile.customFormFields) }
  // Repeated with every render, so tests call the newest operation and read the newest data from
  // the same object.
  Object.assign(screen, { operation, shown })
  return JSON.stringify(shown) // so that waiting ends with each change
}

async function withBen<Operation>(useOperation: () => Operation, before?: Partial<Member>) {
  const tenant = createTenant()
  // `before` is applied last, so a case can replace the addresses as well as other properties.
  Object.assign(tenant.data.members[1]!, { email: 'a,b,c', emails }, before)
  const screen = {} as Screen<Operation>
  const { sent } = renderWithTenant(<Ben useOperation={useOperation} screen={screen} />, { tenant })
  // Waits for both queries, so that a change meets a filled cache.
  await waitFor(() => expect(screen.shown).toBeTruthy())
  return { tenant, screen, sent }
}

interface OptimisticChange {
  operation: string
  // biome-ignore lint/suspicious/noExplicitAny: each takes an argument of its own
  useChange: () => (argument: any) => unknown
  argument?: unknown
  /**
   * Prepares the member so that the change has something to do, such as a group to leave or a
   * subscription to end.
   */
  before?: Partial<Member>
  /**
   * What must be on screen while the server has yet to answer, and again once it has accepted.
   * Properties left out are not compared.
   */
  shown: object
}
/**
 * The custom field that goes with being external: one operation has to add it, the opposite one
 * has to remove it.
 */
const externalUser = { name: 'external_user', value: 'External member' }
const jobTitle = { name: 'job_title', value: 'Engineer' }

test.each<OptimisticChange>([
  {
    operation: 'DeleteEmail',
    // Both forms have to follow: the text goes from a,b,c to a,c, and the list loses the entry.
    useChange: () => useDeleteEmail(ben).deleteEmail,
    argument: 'b',
    shown: { email: 'a,c', emails: [a, c] },
  },
  {
    operation: 'MakeEmailPrimary',
    // Only the primary mark moves from a to b; the order of the list and the text stay as they
    // were.
    useChange: () => useMakeEmailPrimary(ben).makeEmailPrimary,
    argument: 'b',
    shown: { email: 'a,b,c', emails: [{ ...a, primary: false }, { ...b, primary: true }, c] },
  },
  {
    operation: 'SetHideEmailInProfile',
    useChange: () => useSetHideEmailInProfile(ben).setHideEmailInProfile,
    argument: 'b',
    shown: { emails: [a, { ...b, showInProfile: false }, c] },
  },
  {
    operation: 'SetShowEmailInProfile',
    useChange: () => useSetShowEmailInProfile(ben).setShowEmailInProfile,
    argument: 'c',
    shown: { emails: [a, b, { ...c, showInProfile: true }] },
  },
  {
    operation: 'RemoveUserFromGroup',
    // Arrays are compared by length too, so group 5 would be noticed if it were left beside group
    // 1.
    useChange: () => useRemoveUserFromGroup({ ...ben, groupId: 5 }).removeUserFromGroup,
    before: { groupIds: [1, 5] },
    shown: { groups: [expect.objectContaining({ id: 1 })] },
  },
  {
    operation: 'SetUserAsExternal',
    // The names are compared in order, so external_user has to come before job_title both in the
    // early display and after the answer.
    useChange: () => useSetUserAsExternal(ben).setUserAsExternal,
    before: { customFormFields: { job_title: jobTitle } },
    shown: {
      external: true,
      fields: ['external_user', 'job_title'],
      customFormFields: { external_user: externalUser },
    },
  },
  {
    operation: 'SetUserAsInternal',
    useChange: () => useSetUserAsInternal(ben).setUserAsInternal,
    before: { external: true, customFormFields: { external_user: externalUser, job_title: jobTitle } },
    shown: { external: false, fields: ['job_title'] },
  },
  {
    operation: 'SubscribeToUser',
    useChange: () => useSubscribeToUser(ben).subscribeToUser,
    shown: { subscribed: true },
  },
  {
    operation: 'UnsubscribeFromUser',
    useChange: () => useUnsubscribeFromUser(ben).unsubscribeFromUser,
    before: { followerIds: [1] },
    shown: { subscribed: false },
  },
  {
    operation: 'SetUserNotificationSetting',
    // Only push is switched off; the email switch of the same setting has to keep its value.
    useChange: () => useSetUserNotificationSetting({ ...ben, settingName: 'chat' }).setUserNotificationSetting,
    argument: { settingType: 'push', active: false },
    shown: {
      detailSettings: expect.arrayContaining([expect.objectContaining({ name: 'chat', email: true, push: false })]),
    },
  },
])('$operation shows at once, goes when refused, and stays when accepted', async (change) => {
  const { tenant, screen } = await withBen(change.useChange, change.before)
  const before = screen.shown
  // Makes sure that the case really changes something, since it would otherwise pass without the
  // hook doing anything.
  expect(before).not.toMatchObject(change.shown)
  // The answer's field is the operation with a small first letter: DeleteEmail becomes
  // deleteEmail.
  const field = change.operation[0]!.toLowerCase() + change.operation.slice(1)
  // Three rounds on one screen. The two failures come first because they must leave everything as
  // it was for the next round; the accepted change comes last because it alters the tenant. An
  // answer of null counts as a refusal here.
  for (const [reply, after] of [
    [{ error: 'Refused' }, before],
    [{ body: { data: { [field]: null } } }, before], // where a right is missing
    [{}, change.shown],
  ] as const) {
    // The delay keeps the answer back long enough for the change to be seen without it.
    tenant.reply(change.operation, { ...reply, delay: 200 })
    let settled: Promise<unknown>
    act(() => {
      // allSettled takes both outcomes, as the first rounds may reject and the last resolves.
      settled = Promise.allSettled([screen.operation(change.argument)])
    })
    // Checked before the operation has settled, so it is the early display that is seen here.
    await waitFor(() => expect(screen.shown).toMatchObject(change.shown))
    await act(() => settled)
    await waitFor(() => expect(screen.shown).toMatchObject(after!))
  }
})

test('of quick switches none turns back on the way, a refused one turns back alone, and a sign-out waits for all', async () => {
  // Collects what each render showed, so that a brief flicker would be found afterwards.
  const seen: unknown[] = []
  const { tenant, screen } = await withBen(() => {
    const chat = useSetUserNotificationSetting({ ...ben, settingName: 'chat' }).setUserNotificationSetting
    const mentions = useSetUserNotificationSetting({ ...ben, settingName: 'mentions' }).setUserNotificationSetting
    const details = useUserNotificationsSettings(ben).data?.detailSettings
    // One row holds four values: chat by email and push, then mentions by email and push.
    seen.push(details?.flatMap(({ name, email, push }) => (['chat', 'mentions'].includes(name) ? [email, push] : [])))
    return { chat, mentions }
  })
  // Lets the first change pass and refuses the second, which is the one for chat by push.
  tenant.reply('SetUserNotificationSetting', { error: 'Refused', after: 1, times: 1 })
  let settled: Promise<PromiseSettledResult<unknown>[]>
  act(() => {
    const { chat, mentions } = screen.operation
    settled = Promise.allSettled([
      chat({ settingType: 'email', active: false }),
      chat({ settingType: 'push', active: false }),
      mentions({ settingType: 'email', active: false }),
    ])
  })
  // Has to wait for all three changes, including those still queued behind the first.
  await act(deliverUnsavedWork)
  expect((await settled!).map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled'])
  // Keeps only rows that differ from the render before. All three switches go off together, then
  // the refused one alone comes back, giving false, true, false, true. A row in between would mean
  // that an answer had briefly undone a later switch.
  expect(seen.filter((shown, at) => shown && !isEqual(shown, seen[at - 1]))).toEqual([
    [true, true, true, true],
    [false, false, false, true],
    [false, true, false, true],
  ])
})

test('switches that wait for their turn are sent when the page goes', async () => {
  const { tenant, screen, sent } = await withBen(
    () => useSetUserNotificationSetting({ ...ben, settingName: 'chat' }).setUserNotificationSetting,
  )
  // Holds back the first answer, so the second switch has to wait for its turn.
  const answer = tenant.hold('SetUserNotificationSetting')
  act(() => void screen.operation({ settingType: 'email', active: false }))
  act(() => void screen.operation({ settingType: 'push', active: false }))
  const changes = () => sent.filter((each) => 'SetUserNotificationSetting' in each)
  await waitFor(() => expect(changes()).toHaveLength(1))
  // The waiting switch has to go out now, although the first is still unanswered, because a page
  // that is going away may get no later chance.
  window.dispatchEvent(new Event('pagehide'))
  await waitFor(() => expect(changes()).toHaveLength(2))
  // Released at the end so that no change stays pending after the test.
  await act(async () => answer())
})

test('the server decides which addresses there are, and the profile keeps its text of them', async () => {
  const { tenant, screen } = await withBen(() => useMakeEmailPrimary(ben).makeEmailPrimary)
  // Differs from the early display on purpose: a and c are missing and the text is only b. The
  // list must be taken from this answer, while the text in the profile remains a,b,c.
  const answer = {
    __typename: 'User',
    id: 2,
    email: 'b',
    emails: [{ __typename: 'EmailAddress', ...b, primary: true }],
  }
  tenant.reply('MakeEmailPrimary', { body: { data: { makeEmailPrimary: answer } } })
  await act(() => screen.operation('b'))
  await waitFor(() => expect(screen.shown).toMatchObject({ email: 'a,b,c', emails: [{ ...b, primary: true }] }))
})

test('two quick clicks hide an address once', async () => {
  const { screen, sent } = await withBen(() => useToggleShowEmailInProfile({ ...ben, email: a }))
  act(() => void screen.operation.toggleShowEmailInProfile())
  // The second click comes before the first is answered. It must neither send the hiding again nor
  // send the opposite.
  act(() => void screen.operation.toggleShowEmailInProfile())
  await waitFor(() => expect(screen.operation.loading).toBe(false))
  // Each request is an object keyed by its operation, so the keys give the names in the order of
  // sending.
  expect(sent.flatMap(Object.keys).filter((name) => name.includes('EmailInProfile'))).toEqual(['SetHideEmailInProfile'])
})

interface PlainChange {
  // biome-ignore lint/suspicious/noExplicitAny: each takes an argument of its own
  useChange: () => (argument: any) => Promise<unknown>
  argument?: unknown
  before?: Partial<Member>
  /**
   * What the answer has to bring; the test first makes sure that it isn't there yet.
   */
  shown: object
}

test.each<PlainChange>([
  {
    useChange: () => useSetUserAdminLevel(ben).setUserAminLevel,
    argument: { adminLevel: 'team' },
    shown: { adminLevel: 'team' },
  },
  { useChange: () => useDisableUser(ben).disableUser, shown: { disabled: true } },
  {
    useChange: () => useReactivateUser().reactivateUser,
    argument: ben,
    before: { disabled: true },
    shown: { disabled: false },
  },
  {
    // A new address comes back at the end of the list and not yet valid.
    useChange: () => useAddNewEmail(ben).addNewEmail,
    argument: 'd',
    shown: { emails: [a, b, c, { address: 'd', valid: false }] },
  },
  {
    // Custom fields are sent as plain values and come back as name and value. job_title isn't sent
    // and must survive, so the fields are merged rather than replaced.
    useChange: () => useUpdateUserProfile(ben).updateUserProfile,
    argument: { lastName: 'Adeyemi', customFormFields: { deck: '4' } },
    shown: {
      displayName: 'Ben Adeyemi',
      customFormFields: { job_title: jobTitle, deck: { name: 'deck', value: '4' } },
    },
  },
  {
    useChange: () => useResetProfileBanner(ben).resetProfileBanner,
    before: { backgroundUrl: '/sea.jpg' },
    shown: { backgroundUrl: null },
  },
  {
    useChange: () => useSetUserChatInactiveTimeMinutes(ben).setUserChatInactiveTimeMinutes,
    argument: 15,
    shown: { chatInactiveTimeMinutes: 15 },
  },
])('the answer brings $shown to the screen', async ({ useChange, argument, before, shown }) => {
  const { screen } = await withBen(useChange, before)
  expect(screen.shown).not.toMatchObject(shown)
  await act(() => screen.operation(argument))
  await waitFor(() => expect(screen.shown).toMatchObject(shown))
})

test('an address whose answer got lost is added once, and its failure is taken back', async () => {
  // Must be called only once it is certain that the address was added.
  const onAdded = vi.fn()
  const { tenant, screen, sent } = await withBen(() => ({
    add: useAddNewEmail({ ...ben, onAdded }).addNewEmail,
    ...useErrorSnackbar(),
  }))
  // The server carries out the change, but its answer doesn't arrive until the line is mended.
  const mend = cutLine(tenant, 'AddNewEmail')
  let failure: unknown
  await act(() => screen.operation.add('d').catch((reason) => (failure = reason)))
  // Shows the failure as a message, which has to disappear by itself once the address turns out to
  // be there.
  act(() => void screen.operation.enqueueError(failure))
  await findByRole(document.body, 'alert')
  expect(onAdded).not.toHaveBeenCalled()
  mend()
  // The repeated call finds the address already added and succeeds without sending the mutation
  // again, as the count at the end confirms.
  await act(() => screen.operation.add('d')) // again, before the client has looked by itself
  await waitFor(() => expect(screen.shown).toMatchObject({ emails: [a, b, c, { address: 'd' }] }))
  await waitFor(() => expect(queryByRole(document.body, 'alert')).toBeNull())
  expect(onAdded).toHaveBeenCalledWith('d')
  expect(sent.filter((each) => 'AddNewEmail' in each)).toHaveLength(1)
})

test('an address whose answer got lost is gone, and one that nobody has deleted stays', async () => {
  const { tenant, screen, sent } = await withBen(() => useDeleteEmail(ben).deleteEmail)
  const mend = cutLine(tenant, 'DeleteEmail')
  let failure: unknown
  await act(() => screen.operation('b').catch((reason) => (failure = reason)))
  expect(screen.shown, 'it doesn’t come back in between').toMatchObject({ email: 'a,c', emails: [a, c] })
  mend()
  // The failure itself carries the later outcome: true means that the deletion had gone through
  // after all.
  expect(await act(() => outcomeOf(failure))).toBe(true)
  expect(screen.shown).toMatchObject({ email: 'a,c', emails: [a, c] })

  tenant.reply('DeleteEmail', { error: 'Internal server error', times: 1 }) // done or not, nobody knows
  await act(() => screen.operation('c').catch((reason) => (failure = reason)))
  // Unlike b, this address comes back, because after looking again the client still finds it on
  // the server.
  await waitFor(() => expect(screen.shown).toMatchObject({ emails: [a, c] }))
  // There is no outcome to wait for here, so the caller has to try again.
  expect(outcomeOf(failure)).toBeUndefined()
  await act(() => screen.operation('c'))
  await waitFor(() => expect(screen.shown).toMatchObject({ emails: [a] }))
  // One request for b and two for c: the refused one and the one that worked.
  expect(sent.filter((each) => 'DeleteEmail' in each)).toHaveLength(3)
})

test('a new manager shows in the charts of both members', async () => {
  const { screen, sent } = await withBen(() => useAddUserToManagerInOrgCharts().addUserToManagerInOrgCharts)
  await act(() => screen.operation({ ...ben, managerUserId: 3 }))
  // The new manager and the member each get their chart read once, in this order.
  await waitFor(() =>
    expect(sent.flatMap(({ GetUserOrgCharts }) => GetUserOrgCharts ?? [])).toEqual([{ userId: 2 }, { userId: 3 }]),
  )
})

const photo: MediaFile = { name: 'sea.jpg', type: 'image/jpeg', fullPath: '/sea.jpg' }
const mockUpload = () => {
  const upload = vi.fn<(transfer: FileTransfer) => Promise<string>>()
  window.nativeShell = { fileTransfer: { upload } }
  return upload
}

test('only a stored image becomes the banner; an avatar shows also where only the answer got lost', async () => {
  // Keeps the expected upload failures out of the test output.
  vi.spyOn(console, 'error').mockReturnValue()
  const upload = mockUpload()
  const { tenant, screen, sent } = await withBen(() => ({
    banner: useUploadBannerImage(ben),
    avatar: useUploadProfileImage(ben),
  }))
  // Remembers how many requests loading took, so that only later ones are compared.
  const asked = sent.length

  // The answers are used in order: the banner fails, the banner gets a reply without an image
  // address, the avatar fails.
  upload.mockRejectedValueOnce({ code: 3 }).mockResolvedValueOnce('{}').mockRejectedValueOnce({ code: 3 })
  await act(() => expect(screen.operation.banner.upload(photo)).rejects.toThrow('could not be uploaded'))
  expect(screen.operation.banner).toMatchObject({ error: true, loading: false })
  await act(() => expect(screen.operation.banner.upload(photo)).rejects.toThrow('could not be uploaded'))
  // Neither attempt yielded a stored image, so no mutation for the banner may have gone out.
  expect(sent.slice(asked)).toEqual([])
  // The server already has the new avatar although the upload is about to report a failure. The
  // hook still rejects, but must read the profile again for the picture to show.
  tenant.data.members[1]!.avatarSrc = '/cdn/ben.jpg'
  await act(() => expect(screen.operation.avatar.upload(photo)).rejects.toThrow('could not be uploaded'))
  expect(screen.operation.avatar).toMatchObject({ error: true, loading: false })
  await waitFor(() => expect(screen.shown).toMatchObject({ avatarSrc: '/cdn/ben.jpg' }))

  const { execute } = tenant
  // Each request now fails as if the network were gone, while the upload itself, which takes
  // another way, succeeds.
  tenant.execute = () => Promise.reject(new TypeError('Failed to fetch'))
  upload.mockResolvedValueOnce('{}')
  tenant.data.members[1]!.avatarSrc = '/cdn/fog.jpg'
  await act(() => screen.operation.avatar.upload(photo)) // the line goes behind it, and nobody waits for that
  tenant.execute = execute
  // The longer limit leaves time for the profile to be read again after the line is back.
  await waitFor(() => expect(screen.shown).toMatchObject({ avatarSrc: '/cdn/fog.jpg' }), { timeout: 3000 })

  // For the banner, the address in thumbnail_url is what gets saved as the background.
  upload.mockResolvedValueOnce('{"thumbnail_url":"/cdn/sea.jpg"}')
  await act(() => screen.operation.banner.upload(photo))
  await waitFor(() => expect(screen.shown).toMatchObject({ backgroundUrl: '/cdn/sea.jpg' }))
})

test('an image goes to the member for whom it was picked, whoever is shown when it is stored', async () => {
  // Starts as an empty function so that it can be called in terms of its type; the Promise
  // replaces it at once with its own resolve.
  let store = (_answer: string) => {}
  mockUpload().mockReturnValueOnce(new Promise((resolve) => (store = resolve)))
  const { latest, rerender, sent } = renderHookWithTenant((userId: number) => useUploadBannerImage({ userId }), {
    initialProps: 2,
  })
  act(() => void latest().upload(photo))
  // Member 3 is shown while the upload for member 2 is still running.
  rerender(3)
  store('{"thumbnail_url":"/cdn/sea.jpg"}')
  await waitFor(() => expect(latest().loading).toBe(false))
  // The id must be the one from the time of picking, 2, and not the 3 of the latest render.
  expect(sent).toEqual([{ UpdateUserBackgroundImage: { input: { userId: 2, relativeUrl: '/cdn/sea.jpg' } } }])
})
