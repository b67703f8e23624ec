/*
 * Presses the switches for membership, subscriptions and the home feed, and follows what is shown
 * while an answer is withheld, refused or lost. The hooks under test are rendered together with
 * the queries they affect, so each test reads the outcome from `latest()`, the newest render, and
 * compares it with the tenant's data or with the operations in `sent`. Calls whose answer is held
 * back are started in a synchronous `act` and kept as promises; they are awaited only after the
 * test has let the answer through.
 */
import { act, screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { loseAnswer } from 'tests/loseAnswer'
import { renderHookWithTenant } from 'tests/renderHookWithTenant'
import { expect, test, vi } from 'vitest'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import {
  useEditRoom,
  useJoinRoom,
  useRoom,
  useSetHideRoomPostsFromHomefeed,
  useSetInboundHelpDeskEmail,
  useSetShowRoomPostsInHomefeed,
  useSubscribeToFolder,
  useSubscribeToRoom,
  useUnsubscribeFromFolder,
  useUnsubscribeFromRoom,
} from './roomsHooksIndex'

/** Ada has subscribed to the second of the two folders. */
const useFolders = () => ({
  room: useRoom({ roomId: 1 }).data,
  subscribe: [
    useSubscribeToFolder({ roomId: '1', folderId: '1' }).subscribeToFolder,
    useSubscribeToFolder({ roomId: 1, folderId: 2 }).subscribeToFolder,
  ] as const,
  leave: useUnsubscribeFromFolder({ roomId: 1, folderId: 2 }).unsubscribeFromFolder,
})

// The room's own flag follows from its folders: [false, false, true] becomes [true, true, true]
// with the first folder subscribed, and [false, true, false] once the second is left.
test('a room is subscribed when none of its folders is left out, also where one of two is refused', async () => {
  const { tenant, latest, sent } = renderHookWithTenant(useFolders)
  const shown = () => [latest().room.isSubscribed, ...(latest().room.folders ?? []).map(({ subscribed }) => subscribed)]
  await expect.poll(shown).toEqual([false, false, true])
  await act(() => latest().subscribe[0]())
  await expect.poll(shown).toEqual([true, true, true])
  await act(() => latest().leave())
  await expect.poll(shown).toEqual([false, true, false])

  // The refusal is withheld until `refuse` is called, which leaves time to look at what is shown
  // before it.
  const refuse = tenant.hold('SubscribeToFolder', { error: 'Not now' })
  let refused: Promise<unknown> | undefined
  act(() => {
    refused = expect(latest().subscribe[1]()).rejects.toThrow('Not now')
  })
  await expect.poll(shown).toEqual([true, true, true])
  // The held request must have left before the reply for the same operation is set anew, since the
  // next press is meant to succeed.
  await vi.waitFor(() => expect(sent.at(-1)).toEqual({ SubscribeToFolder: { folderId: 2 } }))
  tenant.reply('SubscribeToFolder', {})
  let next: Promise<unknown> | undefined
  act(() => {
    next = latest().subscribe[0]()
  })
  // The refusal arrives after the other folder was pressed. It may take back the second folder
  // only: the first stays subscribed, and the room, now lacking one of two, does not count as
  // subscribed.
  refuse()
  await act(() => Promise.all([refused, next]))
  await expect.poll(shown).toEqual([false, true, false])
})

/** Ada is no member of the second room. */
const useSwitches = () => ({
  room: useRoom({ roomId: 1 }).data,
  other: useRoom({ roomId: 2 }).data,
  ...useJoinRoom({ roomId: 2 }),
  ...useSubscribeToRoom({ roomId: 1 }),
  ...useUnsubscribeFromRoom({ roomId: 1 }),
  ...useSubscribeToFolder({ roomId: 1, folderId: 1 }),
})
type Switches = ReturnType<typeof useSwitches>

async function openSwitches() {
  const tenant = createTenant()
  // Leaves user 1 out of the second room, so that joining it has something to change.
  tenant.data.rooms[1]!.memberIds = [2]
  const drawn = renderHookWithTenant(useSwitches, { tenant })
  await expect.poll(() => [drawn.latest().other.isMember, drawn.latest().room.id]).toEqual([false, 1])
  return { ...drawn, tenant }
}

/**
 * Each entry names the operation, presses its switch and reads whether the switch is on.
 */
const switches: [string, (switches: Switches) => Promise<unknown>, (switches: Switches) => unknown][] = [
  ['JoinRoom', ({ joinRoom }) => joinRoom(), ({ other }) => other.isMember],
  ['SubscribeRoomToNotifications', ({ subscribeToRoom }) => subscribeToRoom(), ({ room }) => room.isSubscribed],
  ['SubscribeToFolder', ({ subscribeToFolder }) => subscribeToFolder(), ({ room }) => room.folders![0]!.subscribed],
]

// Three switches, each with the line up and down, make six cases.
test.each(
  switches.flatMap(([operation, press, isOn]) => [false, true].map((isDown) => ({ operation, press, isOn, isDown }))),
)(
  '$operation stays in view where only its answer got lost, with the line down after it: $isDown',
  async ({ operation, press, isOn, isDown }) => {
    const { tenant, latest, said, sent } = await openSwitches()
    expect(isOn(latest())).toBe(false)
    // Both helpers take the operation whose answer is to be lost. There is something to mend only
    // where the line was cut, hence the optional call further down.
    const mend = isDown ? cutLine(tenant, operation) : loseAnswer(tenant, operation)
    const sentBefore = sent.length
    let pressed: Promise<unknown> | undefined
    act(() => {
      pressed = press(latest())
    })
    await expect.poll(() => isOn(latest())).toBe(true)
    // From this render on the switch has to stay on; a single render that shows it off in between
    // fails the check on `said`.
    const shownFrom = said.length
    // More than one operation means that something followed the change itself. The line is mended
    // only after that, so the search begins while it is still down.
    await expect.poll(() => sent.length - sentBefore, { message: 'looks for it' }).toBeGreaterThan(1)
    mend?.()
    // The action resolves as a success although the answer to its own request did not arrive.
    await act(async () => expect(await pressed).toBeTruthy())
    expect(said.slice(shownFrom).every(isOn)).toBe(true)
    expect(screen.queryByRole('alert')).toBeNull()
  },
)

test('who ends a subscription while nobody knows what became of it has ended it, and hears of nothing else', async () => {
  const { tenant, latest } = await openSwitches()
  const mend = cutLine(tenant, 'SubscribeRoomToNotifications')
  let pressed: Promise<unknown>[] = []
  // Both are pressed in one go, so the second press comes while the first is still undecided.
  act(() => {
    pressed = [latest().subscribeToRoom(), latest().unsubscribeFromRoom()]
  })
  await expect.poll(() => latest().room.isSubscribed).toBe(false)
  // The tenant has stored the subscription even though the member already sees it as ended; this
  // is the state that the unsubscribing has to clear up.
  await expect.poll(() => tenant.data.rooms[0]!.subscriberIds).toContain(1)
  mend()
  // The overtaken subscribing resolves with false instead of rejecting, and the unsubscribing with
  // true.
  await act(async () => expect(await Promise.all(pressed)).toEqual([false, true]))
  expect(latest().room.isSubscribed).toBe(false)
  expect(tenant.data.rooms[0]!.subscriberIds).not.toContain(1)
})

test('the home feed counts the posts of those rooms that it shows', async () => {
  const { tenant, latest } = renderHookWithTenant(() => ({
    isShown: useRoom({ roomId: 1 }).data.showPostsInHomefeed,
    counted: useUser().data?.homefeedRoomIds?.includes(1),
    ...useSetHideRoomPostsFromHomefeed({ roomId: '1' }),
    ...useSetShowRoomPostsInHomefeed({ roomId: '1' }),
    ...useEditRoom(),
  }))
  // The first value comes from the room and the second from the member's own record; a change has
  // to reach both.
  const shown = () => [latest().isShown, latest().counted]
  await expect.poll(shown).toEqual([true, true])
  // Refuses one call only, so the same action succeeds when it is repeated below.
  tenant.reply('SetHideRoomPostsFromHomefeed', { error: 'no', times: 1 })
  // A refusal does not reject here, unlike with the folders above: the member is told by an alert,
  // and the values return.
  await act(() => latest().setHideRoomPostsFromHomefeed())
  expect(screen.getByRole('alert').textContent).toContain('Your changes have been reverted')
  await expect.poll(shown).toEqual([true, true])
  await act(() => latest().setHideRoomPostsFromHomefeed())
  await expect.poll(shown).toEqual([false, false])
  await act(() => latest().setShowRoomPostsInHomefeed())
  await expect.poll(shown).toEqual([true, true])
  const options = { hidePostsFromHomefeed: true }
  await act(() => latest().editRoom({ roomId: 1, options, hidePostsFromHomefeedChange: true }))
  await expect.poll(shown).toEqual([false, false])
})

test('a new address for the mails of a folder leaves the others as they are', async () => {
  const tenant = createTenant()
  tenant.data.rooms[3]!.ownerIds = [1]
  const { latest, sent } = renderHookWithTenant(
    () => ({ room: useRoom({ roomId: 4 }).data, ...useSetInboundHelpDeskEmail({ roomId: '4', folderId: '17' }) }),
    { tenant },
  )
  await expect.poll(() => latest().room.id).toBe(4)
  const folders = latest().room.folders!
  // The leading space travels and is stored as typed, while the ids given as strings are sent as
  // numbers.
  await act(() => latest().setInboundEmail(' help@nordlicht.example'))
  expect(sent).toContainEqual({
    SetInboundHelpDeskEmailAddress: { input: { roomId: 4, folderId: 17, email: ' help@nordlicht.example' } },
  })
  // Everything but the address is carried over, so the comparison also fails if the change drops
  // another property of the folder.
  const withAddress = (folder: (typeof folders)[0]) => ({
    ...folder,
    typeSpecificProps: { ...folder.typeSpecificProps, inboundEmail: ' help@nordlicht.example' },
  })
  await expect
    .poll(() => latest().room.folders)
    .toEqual(folders.map((each) => (each.id === 17 ? withAddress(each) : each)))
})
