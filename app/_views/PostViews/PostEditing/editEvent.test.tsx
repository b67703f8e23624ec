/*
 * Edits the date of an event through the post context, its field and the publish button, against a
 * test tenant whose data the tests read and change directly. Each test publishes an event, opens
 * it with `Event`, presses `Edit` and compares what was stored or sent in the end. `Event` draws
 * nothing while the post is absent or comes from the cache, so the helpers wait for what they look
 * up.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import dayjs from 'dayjs'
import { createTenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { FieldComponent } from '~/_components/Post/FieldComponent'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostContextProvider } from '~/_components/Post/PostContext/PostContextProvider'
import { usePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { EditButton } from './EditButton'
import { PublishButtons } from './PublishButtons'

function EventField() {
  const field = usePostContextState(({ form }) => form?.fields?.find(({ name }) => name === 'event_datetime'))
  return field && <FieldComponent field={field} />
}
function Event({ postId }: { postId: number }) {
  const { data: post, refetch } = usePost({ postId })
  if (!post || 'cached' in post) return null
  return (
    <PostContextProvider mode="view" savedPost={post} refetchPost={() => refetch()}>
      <EditButton withText />
      <EventField />
      <PublishButtons />
    </PostContextProvider>
  )
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const dateField = (name: RegExp) => screen.findByRole<HTMLInputElement>('textbox', { name })

test('an event is changed from what the server has when the edit begins, and keeps what the member leaves alone', async () => {
  const tenant = createTenant()
  const creator_timezone = 'Pacific/Honolulu'
  // Midnight in Honolulu, ten hours behind UTC, in seconds: `day('2040-03-05')` is 10:00 UTC on
  // that day.
  const day = (date: string) => Date.parse(`${date}T00:00-10:00`) / 1000
  // The member touches none of these, so they have to come out of the publication as they went in.
  const others = { recurring: 'none', lockout: true, lockout_datetime: 0, colour: 'red' }
  const value = { ...others, allDayChecked: true, creator_timezone, reminders: [90] }
  const dates = { start_datetime: day('2040-03-05'), end_datetime: day('2040-03-06') }
  const form = { event_datetime: { ...value, ...dates } }
  const event = await publishPost(tenant, { roomId: 11, title: 'Regatta', form })
  renderWithTenant(<Event postId={event.id} />, { tenant })
  await screen.findByText('Monday March 05, 2040')
  expect(screen.getByRole('link', { name: 'Outlook' }).getAttribute('href')).toBe(
    `https://${tenant.data.appSettings.domain_name}/ics_for_post/${event.id}/events.json?cal=outlook`,
  )

  const later = { start_datetime: day('2040-04-09'), end_datetime: day('2040-04-10') }
  // Changed in the tenant while the page still shows March. The April date can reach the field
  // only if the post is read again when the edit begins.
  event.content.form.event_datetime!.value = { ...value, ...later }
  await press('Edit')
  const start = await dateField(/^Event Date/)
  await waitFor(() => expect(start.value).toBe('04/09/2040'))
  // The 90 is reported as invalid, yet it neither stops the publication nor gets lost: it is still
  // in the list at the end.
  expect(screen.getByRole('alert').textContent).toBe('"90" is an invalid reminder')
  await press('Add new reminder')
  await userEvent.keyboard('{Enter}')
  await userEvent.click(await screen.findByRole('option', { name: 'Custom hours before event' }))
  // `keyboard` types into whatever has the focus, so the new field must have it before the digits
  // come.
  await waitFor(() => expect(document.activeElement).toBe(screen.getByLabelText('Hours before event')))
  // 24 hours are stored as 24 × 60 = 1440 minutes, which joins the 90 in the published reminders.
  await userEvent.keyboard('24{Tab}')

  await userEvent.clear(start)
  // April has 30 days, so this can't be read as a date. The publication stops, the focus goes to
  // the field at fault and the tenant keeps its value.
  await userEvent.type(start, '04/31/2040')
  await press('Publish changes')
  await screen.findByText(/This date can’t be read/)
  await waitFor(() => expect(document.activeElement).toBe(start))
  expect(event.content.form.event_datetime!.value).toMatchObject(later)
  fireEvent.change(await dateField(/^to/), { target: { value: '04/31/2040' } })
  // Correcting the start must not overwrite an end that can't be read yet; it stays as typed for
  // the member to correct.
  fireEvent.change(start, { target: { value: '04/09/2040' } })
  expect((await dateField(/^to/)).value).toBe('04/31/2040')
  // A date that can be read, but one day before the start of 04/09, which brings up the other
  // message.
  fireEvent.change(await dateField(/^to/), { target: { value: '04/08/2040' } })
  await press('Publish changes')
  await screen.findByText('The event ends before it starts')
  // The same day as the start is accepted, and both stored times are then equal.
  fireEvent.change(await dateField(/^to/), { target: { value: '04/09/2040' } })
  await press('Publish changes')
  await screen.findByText('Monday April 09, 2040')
  // Midnight in the zone of the machine that runs the test, not in Honolulu: the published event
  // takes over the zone of whoever edited it.
  const here = dayjs('2040-04-09').unix()
  expect(event.content.form.event_datetime!.value).toMatchObject({
    ...others,
    start_datetime: here,
    end_datetime: here,
    creator_timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
    reminders: [90, 1440],
  })
})

test('an event that was made a series for a moment only is published as a single one', async () => {
  const tenant = createTenant()
  // `Date.UTC` counts months from zero, so this is 5 March 2040 at 12:00 UTC. The event ends 3600
  // seconds, or one hour, later.
  const start_datetime = Date.UTC(2040, 2, 5, 12) / 1000
  const form = { event_datetime: { start_datetime, end_datetime: start_datetime + 3600, recurring: 'none' } }
  const event = await publishPost(tenant, { roomId: 11, title: 'Regatta', form })
  const { sent } = renderWithTenant(<Event postId={event.id} />, { tenant })
  await press('Edit')
  const repeat = async (name: string) => {
    await userEvent.click(await screen.findByRole('combobox', { name: 'Repeat' }))
    await userEvent.click(await screen.findByRole('option', { name }))
  }
  // Going to `Daily` and back must leave nothing of a series behind. The date is changed
  // afterwards so that there is something to publish.
  await repeat('Daily')
  await repeat('Does not repeat')
  fireEvent.change(await dateField(/^Event Date/), { target: { value: '03/04/2040' } })
  await press('Publish changes')
  // `Edit` is shown again once the edit is over, so the publication has been sent by the time
  // `sent` is searched.
  await screen.findByRole('button', { name: 'Edit' })
  expect(sent.find(({ PublishPost }) => PublishPost)).toMatchObject({
    PublishPost: { input: { isRecurringTemplateSaveType: false } },
  })
  expect(screen.queryByText(/^Updating recurring event/)).toBeNull()
})
