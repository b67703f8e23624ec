/*
 * Tests the dashboard of an event from the outside, against a simulated tenant with five members.
 * Each test calls draw, which sets up the event and its answers and renders the dashboard as a
 * given user; what the tests then look at is the screen, the drawer that was asked for and the
 * operations that were sent. The tenant can refuse or hold a reply, which gives the tests control
 * over failures and timing.
 */
import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BusMessageType, useMessageBus } from 'kits/message-bus/MessageBus'
import { useLayoutEffect } from 'react'
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { createTestPost } from 'tests/createTestPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { PostContext } from '~/_components/Post/PostContext/PostContext'
import { ViewerInputDashboard } from '.'

// Loads the lazy part ahead of the tests, with 30 seconds to do so, so that the first search for a
// heading doesn't have to wait for the import.
beforeAll(() => import('./DashboardOfType'), 30_000)

const [ada, ben, chiara, dmitri, eva] = [1, 2, 3, 4, 5]

/**
 * Written by Drawer and read by the first test. It lives outside draw and isn't reset between
 * tests.
 */
let opened: unknown
/**
 * Stands in for the real drawer: it draws nothing and just keeps the props with which one was to
 * be opened.
 */
function Drawer() {
  const { message } = useMessageBus()
  useLayoutEffect(() => {
    if (message?.type === BusMessageType.openDrawer) opened = message.params.drawerProps
  }, [message])
  return null
}

/** An event by Ada, to which Ben and Chiara come; Dmitri doesn't. */
function draw(userId = ada) {
  const tenant = createTenant()
  tenant.setStrict(true) // all statistics of the post have one id
  const { forms, posts, rooms } = tenant.data
  const event = posts.find(
    ({ formId, draft, scheduledDraft }) => formId === formOf('event').id && !draft && !scheduledDraft,
  )!
  const room = rooms.find(({ id }) => id === event.roomId)!
  // Sets exactly five members, so that the counts are known: two attend, one doesn't, and Ada and
  // Eva are left as "No Response 2".
  room.memberIds = [ada, ben, chiara, dmitri, eva]
  const answer = (response: string) => ({ response, checkedIn: false })
  event.userId = ada
  event.answers = { [ben]: answer('Attending'), [chiara]: answer('Attending'), [dmitri]: answer('Not Attending') }
  // The title holds a character reference and the reminders hold a -1, so that the tests cover
  // decoding as well as the dropping of rows without a choice; only the 60 remains, as "an hour".
  const saved = {
    id: event.id,
    type: 'event',
    user: { id: ada },
    room: { id: room.id },
    content: { title: 'R&amp;D day', form: { event_datetime: { value: { reminders: [-1, 60] } } } },
  }
  const options = forms
    .find(({ type }) => type === 'event')!
    .fields.find(({ type }) => type === 'viewer_input')!.options
  const post = createTestPost({ mode: 'view', saved })
  const dashboard = (
    <PostContext value={post}>
      <ViewerInputDashboard post={post.get().saved!} options={options} />
      <Drawer />
    </PostContext>
  )
  return { ...renderWithTenant(dashboard, { tenant, userId }), tenant, event, answer, dashboard }
}
const button = (name: string) => screen.findByRole('button', { name })

// Follows the planner through the whole panel: the counts, the line about reminders, a message to
// the attendees, and a reminder that fails once before it succeeds.
test('who plans an event sees who comes, writes to them, and reminds the others', async () => {
  const { tenant, event } = draw()
  await screen.findByRole('heading', { name: 'Admin Event Panel' })
  await button('Not Attending 1')
  await screen.findByText('Reminders will be sent to attendees an hour before the event')

  await userEvent.click(await button('Attending 2'))
  const list = await screen.findByRole('dialog', { name: 'Attending' })
  await userEvent.click(await within(list).findByRole('button', { name: 'Send a message to the attendees' }))
  // The drawer is asked for through the message bus and noted in an effect, so the value is polled
  // for.
  await expect
    .poll(() => opened)
    .toEqual({
      type: 'Private',
      preFilledPost: {
        privatePostRecipients: [
          { id: ben, displayName: 'Ben Okafor' },
          { id: chiara, displayName: 'Chiara Rossi' },
        ],
        content: { title: 'Re: R&D day' },
        eventPostId: event.id,
      },
    })

  const remind = async () => {
    await userEvent.click(await button('No Response 2'))
    await userEvent.click(await button('Notify all'))
  }
  // Refuses the first reminder only. The second gets the tenant's normal reply, which shows that a
  // failure doesn't block another try.
  tenant.reply('RenotifyPostUsersWhoHaventResponded', {
    body: { data: { renotifyPostUsersWhoHaventResponded: false } },
    times: 1,
  })
  await remind()
  await screen.findByText('The reminder could not be sent.')
  // A refused reminder must not be reported as sent as well.
  expect(screen.queryByText('All members have been notified')).toBeNull()
  await remind()
  await screen.findByText('All members have been notified')
})

test('a dashboard that appears again shows the counts that it knew, and then those of the server', async () => {
  const { tenant, event, answer, dashboard, rerender } = draw()
  await button('Attending 2')
  // Unmounts the dashboard, so that the next render mounts it anew. Eva's answer changes on the
  // server in between.
  rerender(null)
  event.answers![eva] = answer('Attending')
  // While the reply is held, the "Attending 2" below can come only from the cache; the 3 can
  // appear only after the release.
  const release = tenant.hold('getPostViewerInputStats')
  rerender(dashboard)
  await button('Attending 2')
  release()
  await button('Attending 3')
})

test('readers see no dashboard, and don’t ask for the answers', async () => {
  const { sent } = draw(eva)
  // Waits for another operation first. Without a sign that requests are going out, the absence of
  // the statistics would prove nothing.
  await expect.poll(() => sent.some((operation) => 'GetPlugins' in operation)).toBe(true)
  await new Promise((done) => setTimeout(done, 200)) // all that might speak for it
  expect(screen.queryByRole('heading')).toBeNull()
  expect(sent.some((operation) => 'getPostViewerInputStats' in operation)).toBe(false)
})
