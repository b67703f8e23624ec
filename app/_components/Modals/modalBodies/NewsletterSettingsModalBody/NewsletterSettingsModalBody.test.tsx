/*
 * Drives the whole settings dialog against a tenant, from opening it to what is stored or mailed
 * in the end. Most tests start with `openFirst`, which hands out the tenant's own record: changing
 * it plays a colleague who saves meanwhile, and reading it shows what a save has stored. Replies
 * that fail once, or are held, bring about the moments between two requests.
 */
import { fireEvent, render, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createDesigner } from 'tenant/src/mailDesigner'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import type { MailDesign } from '~/_components/EmailEditor/mailDesigner'
import { useAllNewsletters } from '~/graphql/hooks/newsletters/newslettersHooksIndex'
import NewsletterSettingsModalBody from '.'
import { NewsletterLabel } from './NewsletterLabel'

const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
// `redesign` needs a designer on the page, so one is put on `window` for all tests here and taken
// away afterwards.
beforeAll(() => {
  page.mailDesigner = createDesigner()
})
afterAll(() => {
  delete page.mailDesigner
})

const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name })
const press = (name: string) => userEvent.click(button(name))
/**
 * Sets the value in one go, which also allows an empty time field.
 */
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } })
/**
 * Gives the HTML of this moment; after a change it has to be called again.
 */
const preview = () => screen.findByTitle<HTMLIFrameElement>('Preview').then(({ srcdoc }) => srcdoc)
const designOf = (text: string): MailDesign => ({
  body: { rows: [{ columns: [{ contents: [{ type: 'text', values: { text } }] }] }] },
})

/** The settings of the first newsletter, as a list has them that was read before. */
function First({ closeModal }: { closeModal: () => void }) {
  // Reading the list through the hook lets a refetch reach the open dialog as a new `newsletter`
  // prop. Nothing is rendered until the list is there.
  const { data } = useAllNewsletters()
  return data[0] && <NewsletterSettingsModalBody newsletter={data[0]} closeModal={closeModal} />
}

/**
 * Rendering is left to `open`, so that a test can prepare replies before the first request.
 */
function openFirst() {
  const tenant = createTenant()
  const [letter] = tenant.data.newsletters
  letter!.htmlBodyDesignTemplate = designOf('Ahoy: [NEWSLETTER_POSTS]')
  letter!.roomIds = [1]
  const closeModal = vi.fn()
  const open = () => renderWithTenant(<First closeModal={closeModal} />, { tenant, userId: 3 })
  return { tenant, letter: letter!, closeModal, open }
}
/**
 * The dialog counts as usable once nothing around the subject is inert any more.
 */
const whenUsable = () => waitFor(() => expect(screen.getByLabelText('Subject').closest('[inert]')).toBeNull())

/** Writes another text in the designer. */
async function redesign(text: string, meanwhile?: () => unknown) {
  // `meanwhile` runs after the text is written and before it is handed over, the moment at which a
  // colleague's design can slip in. The end waits until the designer is gone, so that the next
  // step meets the settings dialog again.
  await press('Edit template')
  const field = await screen.findByRole('textbox', { name: 'Text' })
  fireEvent.input(field, { target: { value: text } })
  await meanwhile?.()
  await press('Done')
  await waitFor(() => expect(field.isConnected).toBe(false))
}

test('a new newsletter begins with its room and the last quarter of an hour, and is made once', async () => {
  // Only `Date` is faked, so the timers that the waiting helpers need go on. Seven past midnight
  // is rounded down to 12:00 AM.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 29, 0, 7) }) // a Sunday
  const tenant = createTenant()
  const { newsletters, rooms, outbox } = tenant.data
  const closeModal = vi.fn()
  const { sent } = renderWithTenant(<NewsletterSettingsModalBody room={rooms[3]} closeModal={closeModal} />, {
    tenant,
    userId: 3,
  })
  // The real clock may return now, as the defaults were made during the first render.
  vi.useRealTimers()
  await screen.findByText('Weekly on Sunday at 12:00 AM')
  expect(screen.queryByText('View schedule')).toBeNull()

  // The design of a new newsletter isn't stored, so sending has to wait for the preview.
  await waitFor(() => expect(button('Send').disabled).toBe(false))
  type('Test Email', 'a@b.example')
  type('Subject', 'Tides')
  await press('Send')
  await screen.findByText('Digest test email has been successfully sent.')
  expect(outbox.at(-1)).toMatchObject({ subject: 'Tides', html: await preview() })
  expect(await preview()).toContain('End of the posts')
  expect(await preview()).toContain(`src="${tenant.data.origin}/cdn/logo.svg"`) // mail programs block "data:" addresses

  tenant.reply('CreateNewsletter', { error: 'The sea is rough', times: 1 })
  await press('Create newsletter')
  await screen.findByText('The sea is rough')
  expect(closeModal).not.toHaveBeenCalled()
  const count = newsletters.length
  // Two quick clicks must lead to a single newsletter.
  await userEvent.dblClick(button('Create newsletter'))
  await waitFor(() => expect(closeModal).toHaveBeenCalledOnce())
  expect(newsletters).toHaveLength(count + 1)
  expect(newsletters.at(-1)).toMatchObject({
    subjectText: 'Tides',
    roomIds: [rooms[3]!.id],
    settings: { frequency: 'weekly', dayOfWeek: 'SU', time: '12:00 AM' },
  })
  expect(sent.filter((each) => 'CreateNewsletter' in each)).toHaveLength(2) // the refused one, too
})

// Each part may be missing without leaving a stray "on" or "at" behind; without settings the label
// is empty.
test.each([
  [{ frequency: 'daily', dayOfWeek: 'MO', time: '09:30 AM' }, 'Daily on Monday at 09:30 AM'],
  [{ frequency: 'weekly', time: '09:30 AM' }, 'Weekly at 09:30 AM'],
  [{ frequency: 'weekly', dayOfWeek: 'MO' }, 'Weekly on Monday'],
  [null, ''],
])('with the settings %j, a newsletter reads "%s"', (settings, label) => {
  expect(render(<NewsletterLabel newsletter={{ settings }} />).container.textContent).toBe(label)
})

test('a test mail has the design that the preview shows, stored or not, and its posts', async () => {
  const { tenant, letter, open } = openFirst()
  const { outbox } = tenant.data
  // With its posts missing, the preview is incomplete, yet a stored design can still be mailed,
  // because the server fills it.
  tenant.reply('GetNewsletterPosts', { error: 'The sea is rough', times: 1 })
  open()
  await whenUsable()
  await screen.findByText('The sea is rough')
  type('Test Email', 'a@b.example')

  letter.htmlBodyDesignTemplate = designOf('Moin: [NEWSLETTER_POSTS]') // by a colleague
  // Holds back the read that comes before the mail, so that the state during sending can be looked
  // at.
  const answer = tenant.hold('GetAllNewsletters')
  await press('Send')
  expect(button('Edit template').disabled).toBe(true) // it would edit the design from before
  answer()
  const mail = () => outbox.at(-1) as { html: string } | undefined
  // The heading right after "Moin: " shows that the server used the colleague's design and put the
  // posts in. Its title is kept to recognise the same posts in the preview later.
  await waitFor(() => expect(mail()?.html).toContain('Moin: <h2>'))
  const [, title] = /<h2>(.+?)</.exec(mail()!.html)!
  await waitFor(async () => expect(await preview()).toContain('Moin: '))

  // From here on the design differs from the stored one, so the mail is taken from the preview and
  // needs the posts there.
  await redesign('Servus: [NEWSLETTER_POSTS]')
  expect(button('Send').disabled).toBe(true) // its posts are missing
  await press('Try again')
  await waitFor(async () => expect(await preview()).toContain(title))
  await press('Send')
  await waitFor(async () => expect(mail()!.html).toBe(await preview()))
  expect(await preview()).toContain('Servus: ')

  // An answer of `false` carries no error, but has to be told as a failure, and the earlier
  // success message has to go.
  tenant.reply('SendTestEmail', { body: { data: { sendTestEmail: false } }, times: 1 })
  await press('Send')
  await screen.findByText('Digest test email sending has failed')
  await waitFor(() => expect(screen.queryByText(/successfully sent/)).toBeNull())
})

test.each([
  ['Replace the design', 'Mine'],
  ['Keep theirs, save the rest', 'Theirs'],
])('a save stores what was changed, and asks about the design of a colleague: %s', async (answer, design) => {
  const { letter, closeModal, open } = openFirst()
  open()
  await whenUsable()
  await userEvent.click(screen.getByLabelText('Frequency'))
  await userEvent.click(await screen.findByRole('option', { name: 'Daily' }))
  await redesign('Mine')
  await screen.findByText(/missing required placeholder "\[NEWSLETTER_POSTS\]"/)
  // The colleague changes three fields, of which only the design was changed here, too. So subject
  // and rooms must stay theirs under either answer, while the frequency chosen here is stored.
  Object.assign(letter, { subjectText: 'Theirs', htmlBodyDesignTemplate: designOf('Theirs'), roomIds: [] })
  await press('Save newsletter')
  const question = within(await screen.findByRole('dialog'))
  // Cancelling stores nothing and keeps the dialog open, so the next save asks again.
  await userEvent.click(await question.findByRole('button', { name: 'Cancel' }))
  expect(letter.htmlBodyDesignTemplate).toEqual(designOf('Theirs'))
  expect(closeModal).not.toHaveBeenCalled()
  await press('Save newsletter')
  await userEvent.click(await screen.findByRole('button', { name: answer }))
  await waitFor(() => expect(closeModal).toHaveBeenCalled())
  expect(letter).toMatchObject({ htmlBodyDesignTemplate: designOf(design), subjectText: 'Theirs', roomIds: [] })
  expect(letter.settings.frequency).toBe('daily')
})

test('nor is one replaced that has come while the designer was open', async () => {
  const { letter, open } = openFirst()
  const { client } = open()
  await whenUsable()
  const theirs = designOf('Theirs')
  // The refetch brings their design into the form before "Done" does, so the form's latest design
  // isn't the one that was edited.
  await redesign('Mine', () => {
    letter.htmlBodyDesignTemplate = theirs
    return client.refetchQueries({ include: ['GetAllNewsletters'] })
  })
  await press('Save newsletter')
  await screen.findByRole('button', { name: 'Replace the design' })
  // The very same object is still there, so nothing was written before the question is answered.
  expect(letter.htmlBodyDesignTemplate).toBe(theirs)
})

test('a time is stored once it is whole', async () => {
  const { letter, closeModal, open } = openFirst()
  open()
  await whenUsable()
  // Half past midnight in the field's 24 hours is 12:30 AM in the label.
  type('Time', '00:30')
  await screen.findByText(/at 12:30 AM$/)
  // The form still has 12:30 AM now, but the field is empty. The save must neither store the old
  // time nor go through, and leads back to the field.
  type('Time', '')
  await press('Save newsletter')
  await screen.findByText('Please complete the time.')
  expect(document.activeElement).toBe(screen.getByLabelText('Time'))
  type('Time', '12:15')
  await press('Save newsletter')
  await waitFor(() => expect(closeModal).toHaveBeenCalled())
  expect(letter.settings.time).toBe('12:15 PM')
})

test('an owner who chose other rooms saves again after a save without an answer', async () => {
  const tenant = createTenant()
  const letter = tenant.data.newsletters[1]!
  // Follows the order of the ids: `before` is room 1, `after` is room 12.
  const [before, after] = [1, 12].map((id) => tenant.data.rooms.find((room) => room.id === id)!)
  const newsletter = { ...letter, __typename: 'Newsletter' as const, roomAssociated: [before as never] }
  const closeModal = vi.fn()
  renderWithTenant(<NewsletterSettingsModalBody newsletter={newsletter} closeModal={closeModal} />, {
    tenant,
    userId: 2,
  })
  await whenUsable()
  const rooms = await screen.findByRole('combobox', { name: /room posts/ })
  // Takes out the room that is chosen already, so that only the new one remains.
  await userEvent.type(rooms, '{Backspace}')
  await userEvent.type(rooms, after!.name)
  await userEvent.click(await screen.findByRole('option', { name: after!.name }))
  // The dialog is told of a failure, although the change is then put into the record below, as
  // when only the answer gets lost.
  tenant.reply('UpdateNewsletter', { error: 'The sea is rough', times: 1 })
  await press('Save newsletter')
  await screen.findByText('The sea is rough')
  letter.roomIds = [12] // what was sent has arrived
  await press('Save newsletter')
  await waitFor(() => expect(closeModal).toHaveBeenCalled())
  expect(letter.roomIds).toEqual([12])
})
