/*
 * Several members on separate pages join and leave one video call, and the tests compare three
 * views of it: the tiles on the pages, the names in the tenant's meeting and the activity reports
 * it received. The first test follows a call from its start to its end by the host, with a refused
 * microphone and a long stretch of time. The second lets one member call from two devices and then
 * close a page without hanging up. A call is started only when all pages listen, since its news
 * goes out once.
 */
import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { drawMember, openAs, openElsewhere } from '../member'
import { test } from '../test'

const path = '/rooms/101/chat'
/**
 * A string has to match in full, with its case: "Join video call" is the button in the chat and
 * "join video call" the one used from elsewhere. For a pattern, exact has no effect.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
/** Once the others' clients hear of calls, and have read all that they show. */
async function start(page: Page, { events }: Tenant, others: Page[]) {
  for (const other of others) await other.waitForLoadState('networkidle')
  // The caller's own page listens too, so two others make three.
  await expect.poll(() => events.count('videoChatUpdated')).toBe(others.length + 1)
  await button(page, 'Start video call in this room').click()
}
const join = (page: Page) => button(page, 'Join video call').click()
const tiles = (page: Page) => page.getByRole('dialog', { name: 'Video call' }).locator('.packed-grid > *')
const names = (page: Page) => tiles(page).allInnerTexts()

/** What members have told of their calls. */
const reports = ({ received }: Tenant) =>
  received('UpdateUserActivity').map(({ body }) => {
    const { userId, input } = (body as { variables: { userId: number; input: { action: string; meta: object } } })
      .variables
    return [userId, input.action, input.meta]
  })

/** How the tenant answers a member who wants to join the call. */
async function askToJoin({ data: { origin }, sessions }: Tenant, userId: number) {
  // A session of its own, used without a page, so the answer comes from the tenant alone and not
  // from what a page would allow.
  const { session_key, shared_key } = sessions.open(userId)
  const headers = { 'x-vexlo-session-key': session_key, 'x-vexlo-shared-key': shared_key }
  const body = JSON.stringify({ roomId: 101 })
  const request = { method: 'POST', headers: { ...headers, 'content-type': 'application/json' }, body }
  return (await fetch(`${origin}/video_calls/signature.json`, request)).status
}

/** As a member who refuses first and thinks better of it. */
const refuseMicrophoneOnce = (page: Page) =>
  page.evaluate(() => {
    const { mediaDevices } = navigator
    // The function is set on the object itself and hides the browser's own. Its first call removes
    // it again, so the second reaches the real microphone.
    mediaDevices.getUserMedia = async (wish) => {
      Reflect.deleteProperty(mediaDevices, 'getUserMedia')
      throw new DOMException(JSON.stringify(wish), 'NotAllowedError')
    }
  })

test('the people of a chat meet, until the host ends the call for all', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const [ada, ben, chiara] = [1, 2, 3].map((id) => drawMember(tenant, random, { id }))
  tenant.data.appSettings.auto_logout = true
  // The clock has to be replaced before the page loads, or the app's timers would run on real
  // time. Only Ada's page gets it.
  await page.clock.install()
  await openAs(page, tenant, ada!, path)
  const bens = await openElsewhere(browser, tenant, ben!)
  const chiaras = await openElsewhere(browser, tenant, chiara!, path)
  await refuseMicrophoneOnce(bens)

  await start(page, tenant, [bens, chiaras])
  await button(bens, 'join video call').click()
  // Ben is in the call although his microphone was refused, and both pages list the people in the
  // same order.
  for (const each of [page, bens]) await expect.poll(() => names(each)).toEqual([ada!.displayName, ben!.displayName])
  await bens.getByText('The microphone could not be started').waitFor()
  await button(bens, 'UnMute').click()
  await button(bens, 'Mute my audio').waitFor()
  await expectSound(page, page.getByRole('dialog'), 'video call')

  // A jump fires each due timer at most once, so two minutes give a single check-in. It names both
  // people in the call.
  await page.clock.fastForward(120_000)
  const checkIns = () =>
    tenant.received('UpdateUsersActivity').map(({ body }) => (body as { variables: unknown }).variables)
  const input = { userIds: [1, 2], action: 'video_call_check_in', meta: { roomId: 101 } }
  await expect.poll(checkIns).toEqual([{ input }])

  // Seen from Ada's page, where Ben is the last tile, so the picture has to travel to the other
  // side.
  const picture = tiles(page).last().locator('[data-over-picture]')
  await button(bens, 'Start video').click()
  await picture.waitFor()
  await button(bens, 'Stop video').click()
  await picture.waitFor({ state: 'detached' })

  // Member 3 belongs to the chat and is let in, member 6 is turned away.
  expect([await askToJoin(tenant, 3), await askToJoin(tenant, 6)]).toEqual([200, 403])
  // whoever talks to others for long isn't taken for gone
  for (let minute = 0; minute < 40; minute++) await page.clock.fastForward(60_000)
  await button(chiaras, 'Join video call').waitFor()
  await button(page, 'End').click()
  await bens.getByText('Video session has been closed by the host').waitFor()
  await button(chiaras, 'Join video call').waitFor({ state: 'detached' })
  // Sorting compares the entries as text, by member and then by action, so the order in which the
  // reports came doesn't matter. Ada began the call and is its host.
  expect(reports(tenant).toSorted()).toEqual([
    [1, 'end_video_call', { roomId: 101, isHost: true }],
    [1, 'video_call', { roomId: 101 }],
    [2, 'end_video_call', { roomId: 101, isHost: false }],
    [2, 'video_call', { roomId: 101 }],
  ])
  for (const each of [bens, chiaras]) await each.context().close()
})

test('who calls from two devices chooses one, and a closed page leaves nobody behind', async ({
  browser,
  page,
  random,
  server: { tenant },
}) => {
  const video_call_settings = { enabled: true, provider: 'zoom', allowSameUserMultipleTimes: false }
  // Changed before the pages open. With it, a second device of the same member has to ask what to
  // do.
  tenant.changeSettings({ video_call_settings })
  const [ada, ben] = [1, 2].map((id) => drawMember(tenant, random, { id }))
  // Reports from before this test are cut off by this number later.
  const earlier = reports(tenant).length
  const inMeeting = () => tenant.meetings.namesIn('chat-101')
  await openAs(page, tenant, ada!, path)
  const [second, bens] = await Promise.all([
    openElsewhere(browser, tenant, ada!, path),
    openElsewhere(browser, tenant, ben!),
  ])
  await start(page, tenant, [second, bens])
  await button(page, 'End').waitFor()

  await join(second)
  // The first answer gives up the new device: the dialog closes, and the meeting still holds one.
  await button(second, 'End this session').click()
  await second.getByRole('dialog').first().waitFor({ state: 'detached' })
  await expect.poll(inMeeting).toHaveLength(1)
  await join(second)
  await button(second, 'Close other session').waitFor()
  await second.keyboard.press('Escape') // leaves the question where it is
  await button(second, 'Close other session').click()
  await button(second, 'End').waitFor()
  await page.getByText('Video session has been closed by the host').waitFor()
  // The list must have one entry: the second device has taken the place of the first, not joined
  // it. The number is the member's id.
  await expect.poll(inMeeting).toEqual([`${ada!.displayName}:1`])

  await button(bens, 'join video call').first().click()
  await button(bens, 'End').waitFor()
  // The page goes away without End being pressed, and still the meeting has to lose Ada.
  await second.goto('about:blank')
  await expect.poll(inMeeting).toEqual([`${ben!.displayName}:2`])
  // Neither the given-up attempt nor the change of device counts as an end, so the closed page
  // leaves the only report.
  await expect
    .poll(() =>
      reports(tenant)
        .slice(earlier)
        .filter(([, action]) => action === 'end_video_call'),
    )
    .toEqual([[1, 'end_video_call', { roomId: 101, isHost: false }]])

  // a call that was joined from its notice stands above all screens
  await bens.goBack()
  await expect.poll(inMeeting).toEqual([])
})
