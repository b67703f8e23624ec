/*
 * Tests the badges page as an administrator uses it, against a made-up tenant whose data the tests
 * can change. `open` renders the page and hands out the tenant's own array of badges, so taking
 * one out of it plays a colleague who deletes it meanwhile. `tenant.reply` sets the answer to a
 * named operation, with `times` for how often. The tests go through filtering, editing, creating,
 * deleting, awarding and switching the feature off, mostly at the moments when a request fails or
 * the data has moved on.
 */
import { fireEvent, screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { StaticSettingsProvider, useSettings } from 'kits/settings-theme/settingsIndex'
import { createTenant } from 'tenant/src/tenant'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import BadgesView from '.'

// much code, which is fetched when first drawn
beforeAll(
  () => Promise.all([import('~/_components/Wysiwyg'), import('~/_components/HTMLContent/WebParsedContent')]),
  60_000,
)

/**
 * The labels of the cards in their order on the page. `hidden: true` counts cards outside the
 * accessibility tree too, such as those behind an open dialog.
 */
const cards = () => screen.queryAllByRole('group', { hidden: true }).map((card) => card.getAttribute('aria-label'))
const card = (name: string) => within(screen.getByRole('group', { name }))
const press = (name: string | RegExp) => userEvent.click(screen.getByRole('button', { name }))
/**
 * Sets the whole text in one change event instead of typing it key by key.
 */
const filter = (text: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: 'Filter by name' }), { target: { value: text } })

/** The badges of a tenant as an administrator looks after them. */
function open(tenant = createTenant()) {
  // The array itself, not a copy: the tests write to it to change what the tenant holds.
  const { badges } = tenant.data
  return { ...renderWithTenant(<BadgesView />, { tenant, userId: 3, start: '/badges' }), badges }
}

/** Begins to edit a badge, and gives it another name. */
async function rename(name: string, text: string) {
  await userEvent.click(await screen.findByRole('button', { name: `Edit: ${name}` }))
  const field = await card(name).findByRole('textbox', { name: 'Name' })
  // The field is returned so that a test can check later that this very element is still on the
  // page.
  fireEvent.change(field, { target: { value: text } })
  return field
}

test('a card tells how its badge shows and who holds it; a failed read is none without badges', async () => {
  const tenant = createTenant()
  // The gap skips the third badge, "Night owl", so `pilot` is the fourth one, "Harbour pilot".
  const [first, second, , pilot] = tenant.data.badges
  first!.meta = { profileHighlight: true, profileHighlightColor: '#1F7A6C' }
  // Highlighted but without a colour, so its card shows no swatch. That is why the text is
  // expected once and not twice.
  second!.meta = { profileHighlight: true }
  pilot!.meta = { attributeName: 'office', attributeValue: 'Pier 4' }
  // Fails the first read alone, so that "Try again" gets the badges.
  tenant.reply('GetAllBadges', { error: 'The sea is rough', times: 1 })
  open(tenant)
  await screen.findByRole('alert')
  await press('Try again')
  await screen.findByText(/office = "Pier 4"$/)
  expect(screen.getAllByText('Highlight color')).toHaveLength(1)
  // In capitals, as the filter has to ignore case.
  filter('PILOT')
  expect(cards()).toEqual(['Harbour pilot'])
})

test('cards that are edited keep what is written, whatever is filtered, saved beside them or deleted', async () => {
  const { tenant, badges } = open()
  const other = await rename('Night owl', 'half an hour of work')
  await rename('First aider', 'Nurse')
  filter('pilot')
  // Just the last of these matches "pilot". The other two stay because they are being edited, and
  // they keep their places in the list.
  expect(cards()).toEqual(['First aider', 'Night owl', 'Harbour pilot'])

  // While both forms are open, the first badge gets another description and the third, "Night
  // owl", is deleted. The first save is then refused once, to show that the form survives it and
  // can be saved again.
  badges[0]!.description = '<p>Meanwhile</p>'
  badges.splice(2, 1)
  tenant.reply('UpdateBadge', { error: 'The sea is rough', times: 1 })
  const save = card('First aider').getByRole('button', { name: 'Save' })
  await userEvent.click(save)
  await card('First aider').findByText('The sea is rough')
  await userEvent.click(save)
  // Saved and no longer edited, "First aider" falls to the filter. "Night owl" stays although the
  // tenant has lost it, since its form is still open.
  await expect.poll(cards).toEqual(['Night owl', 'Harbour pilot'])
  // The new name and the colleague's description are both there: saving one field hasn't put back
  // the old text of another.
  expect(badges[0]).toMatchObject({ name: 'Nurse', description: '<p>Meanwhile</p>' })

  await userEvent.click(card('Night owl').getByRole('button', { name: 'Save' }))
  await card('Night owl').findByText('This is gone, or not open to you.')
  // The same element with the same text, so the failed save hasn't drawn the form anew.
  expect([other.isConnected, other]).toMatchObject([true, { value: 'half an hour of work' }])
  await userEvent.click(card('Night owl').getByRole('button', { name: 'Cancel' }))
  expect(cards()).toEqual(['Harbour pilot'])
  await expect.poll(() => document.activeElement).toBe(screen.getByRole('group')) // the next one, not the top of the page

  await rename('Harbour pilot', 'Pilot')
  // Takes away the last badge, which is the one being edited. Once its form is cancelled, no card
  // is left to match the filter.
  badges.pop()
  await userEvent.click(card('Harbour pilot').getByRole('button', { name: 'Save' }))
  await card('Harbour pilot').findByText('This is gone, or not open to you.')
  await userEvent.click(card('Harbour pilot').getByRole('button', { name: 'Cancel' }))
  await expect.poll(cards).toEqual([])
})

test('a new badge is stored as it was written, with what its rule was; a refused one stays open', async () => {
  const { tenant, badges, sent } = open()
  await press('New badge')
  const dialog = within(await screen.findByRole('dialog', { name: 'New badge' }))
  fireEvent.change(dialog.getByRole('textbox', { name: 'Name' }), { target: { value: 'Diver' } })
  await userEvent.click(dialog.getByRole('radio', { name: 'Member attributes' }))
  // Written under the attribute rule, which is then given up for "Given by hand". The value has to
  // be among what is sent all the same.
  fireEvent.change(dialog.getByRole('textbox', { name: 'Value' }), { target: { value: 'Diver' } })
  await userEvent.click(dialog.getByRole('radio', { name: 'Given by hand' }))
  await userEvent.click(dialog.getByRole('checkbox'))
  const color = dialog.getByRole('textbox', { name: 'Color of the ring' })
  // Five digits are one too few for a colour, so saving stops at this field and moves the focus
  // there. The "C" typed later completes `#1F7A6C`.
  await userEvent.type(color, '#1F7A6')
  await userEvent.click(dialog.getByRole('button', { name: 'Save' }))
  await expect.poll(() => document.activeElement).toBe(color)
  expect(dialog.getAllByRole('alert')).toHaveLength(1) // at the field
  await userEvent.type(color, 'C')

  // The list can't be read again either, so the new card mustn't depend on that.
  tenant.reply('GetAllBadges', { error: 'The sea is rough' })
  // An answer without an error but also without a badge. `useBadgeForm` turns the null into false,
  // which counts as not saved, so the dialog stays for a second try.
  tenant.reply('CreateBadge', { body: { data: { createBadge: null } }, times: 1 })
  await userEvent.click(dialog.getByRole('button', { name: 'Save' }))
  await dialog.findByRole('alert')
  await userEvent.click(dialog.getByRole('button', { name: 'Save' }))
  await screen.findByRole('group', { name: 'Diver' })
  await expect.poll(() => screen.queryByRole('dialog')).toBeNull()
  // Two saves, but one badge: the refused try has left none behind.
  expect(badges.filter(({ name }) => name === 'Diver')).toHaveLength(1)
  const meta = { attributeValue: 'Diver', profileHighlight: true, profileHighlightColor: '#1F7A6C' }
  const input = { name: 'Diver', description: '', iconUrl: '', associationType: 'manual', meta }
  // `meta` has no `attributeName`, because none was chosen, and keeps `attributeValue` although
  // the badge is manual.
  expect(sent.findLast((operation) => 'CreateBadge' in operation)).toEqual({ CreateBadge: { input } })
})

test('who gives up on a badge before it is clear whether it was made finds it in the list', async () => {
  const { tenant } = open()
  await press('New badge')
  const dialog = within(await screen.findByRole('dialog', { name: 'New badge' }))
  fireEvent.change(dialog.getByRole('textbox', { name: 'Name' }), { target: { value: 'Diver' } })
  // Cut before saving and connected after the dialog has been cancelled, so the badge has to reach
  // the list with no form left to wait for it.
  const connect = cutLine(tenant, 'CreateBadge')
  await userEvent.click(dialog.getByRole('button', { name: 'Save' }))
  await dialog.findByText(/isn’t clear yet/)
  await userEvent.click(dialog.getByRole('button', { name: 'Cancel' }))
  connect()
  // Given more than the usual second of `findByRole`, as the answer comes after the line is back.
  await screen.findByRole('group', { name: 'Diver' }, { timeout: 5000 })
})

test('a refused deletion says so, and leaves the badge in its list', async () => {
  const { tenant } = open()
  await userEvent.click(await screen.findByRole('button', { name: 'Delete badge: Night owl' }))
  tenant.reply('DeleteBadge', { error: 'The tide is out', times: 1 })
  tenant.reply('GetAllBadges', { error: 'The sea is rough' })
  const confirm = await screen.findByRole('button', { name: 'Delete badge' })
  await userEvent.click(confirm)
  await screen.findByText('The tide is out')
  expect(cards()).toContain('Night owl')
  // The same button as before: the refused deletion has left the dialog open, and the second try
  // goes through.
  await userEvent.click(confirm)
  await screen.findByText('The badge has been deleted')
  await expect.poll(cards).not.toContain('Night owl')
})

test('a badge that a colleague has deleted goes once the server refuses to award it', async () => {
  const { badges } = open()
  const nightOwl = within(await screen.findByRole('group', { name: 'Night owl' }))
  await userEvent.click(nightOwl.getByRole('button', { name: 'View members' }))
  const dialog = within(await screen.findByRole('dialog'))
  await userEvent.click(await dialog.findByRole('button', { name: 'Add member' }))
  // "Night owl" is taken away after the dialog has opened, so the page learns of it from the
  // refused award.
  badges.splice(2, 1)
  await userEvent.click(await dialog.findByRole('button', { name: 'Award badge' }))
  await dialog.findByText('There is no such badge')
  await expect.poll(cards).not.toContain('Night owl')
})

/**
 * Overrides the badges' switch alone and passes on the other settings around it, so that a
 * rerender can turn the page off while it is in use.
 */
function SwitchedView({ enabled }: { enabled: boolean }) {
  const { settings } = useSettings()
  return (
    <StaticSettingsProvider settings={{ ...settings, app: { ...settings.app, badge_settings: { enabled } } }}>
      <BadgesView />
    </StaticSettingsProvider>
  )
}

test('a tenant without badges has no such page, but nobody who writes there loses it meanwhile', async () => {
  const opened = renderWithTenant(<SwitchedView enabled />, { userId: 3, start: '/badges' })
  const field = await rename('Night owl', 'Early bird')
  opened.rerender(<SwitchedView enabled={false} />)
  // `toBe` compares the element itself: a form drawn anew with the same text would fail here.
  expect(card('Night owl').getByRole('textbox', { name: 'Name' })).toBe(field)
  expect(field).toHaveProperty('value', 'Early bird')
  // The second half needs a page on which nobody is writing.
  opened.unmount()

  const { history } = renderWithTenant(<SwitchedView enabled={false} />, { userId: 3, start: '/badges' })
  await expect.poll(() => history.location.pathname).toBe('/')
})
