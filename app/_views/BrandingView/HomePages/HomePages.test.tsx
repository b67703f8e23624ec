/*
 * Tests the tab of the home pages against a tenant whose plugins each test lists itself. Changes
 * from elsewhere are made in the tenant's data and then published as an event, so the mounted tab
 * learns of them as it would in use. The tests follow which page stays in the editor, what a save
 * writes, and which question precedes a new page.
 */
import { act, fireEvent, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPlugin } from 'tenant/src/data/plugins'
import { createDesigner } from 'tenant/src/mailDesigner'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, onTestFinished, test } from 'vitest'
import HomePages from './HomePages'

/** The tab of a tenant with these home pages, their ids from 1. */
function open(pages: object[]) {
  const tenant = createTenant()
  tenant.data.plugins = pages.map((page, index) => ({ ...createPlugin(index + 1, 'HomePage', {}), ...page }))
  const { plugins, appSettings } = tenant.data
  return {
    plugins,
    ...renderWithTenant(<HomePages />, { tenant, userId: 3 }),
    /** As by a colleague. */
    change(id: number, change: object) {
      // Ids start from 1 and the list from 0, so page 3 is at index 2. The data has to change
      // before the event, or the tab could read the old state.
      Object.assign(plugins[id - 1]!, change)
      act(() => tenant.events.publish('pluginUpdated', { id, appId: appSettings.vapp_id }))
    },
  }
}
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const label = () => screen.getByLabelText<HTMLInputElement>('Custom label')
async function findLabel(value: string) {
  await screen.findByDisplayValue(value)
  // The value can be there while the form is still inert, so both are awaited before a test writes
  // into it.
  await expect.poll(() => label().closest('[inert]')).toBeNull()
}
async function choose(name: string) {
  await userEvent.click(screen.getByRole('combobox', { name: /^Multiple HomePages/ }))
  await userEvent.click(await screen.findByRole('option', { name }))
}

test('a page that is no longer active makes room, but not while something in it is unsaved', async () => {
  // The active ones are A, C and D. Once A is deleted, C is the first of them and takes its place.
  const { plugins, change } = open([{ label: 'A' }, { label: 'off', active: false }, { label: 'C' }, { label: 'D' }])
  await findLabel('A')
  change(1, { deleted: true })
  await findLabel('C')
  fireEvent.change(label(), { target: { value: 'C!' } })
  change(3, { active: false })
  // C is now inactive but unsaved, so it is listed after the active pages: D is the first and C
  // the second.
  await expect.poll(() => screen.getByRole('combobox', { name: /^Multiple/ }).textContent).toMatch('Homepage 2')
  expect(label().value).toBe('C!')

  await choose('Homepage 1 (All members)')
  // Cancelling the question keeps both the page and its unsaved text.
  await press('Cancel')
  expect(label().value).toBe('C!')
  await press('Save')
  // With the save nothing is unsaved any more, so C makes room for D, the only active page left.
  await findLabel('D')
  expect(plugins.map(({ label }) => label)).toEqual(['A', 'off', 'C!', 'D'])
})

test('nor while a dialog is open, which may hold a design for it', async () => {
  const { change } = open([{ label: 'A' }, { label: 'B' }, { label: 'C' }])
  await findLabel('A')
  await press('Create new Homepage')
  await screen.findByRole('dialog')
  change(1, { active: false })
  // B and C are the active ones, and A is kept as the third though nothing in it was edited: the
  // open dialog is enough.
  await expect.poll(() => screen.getByLabelText(/^Multiple/).textContent).toMatch('Homepage 3')
  expect(label().value).toBe('A')
})

test('the page that was chosen is the one that is saved', async () => {
  // Without an acl the option has no audience in brackets, hence the plain "Homepage 2" chosen
  // below.
  const { plugins } = open([{ label: 'A' }, { label: 'B', acl: null }])
  await findLabel('A')
  fireEvent.change(label(), { target: { value: 'A!' } })
  await choose('Homepage 2')
  await press('Confirm')
  await findLabel('B')
  fireEvent.change(label(), { target: { value: 'B!' } })
  await press('Save')
  // The edit of A was given up with the confirmation, so only B is written.
  await expect.poll(() => plugins.map(({ label }) => label)).toEqual(['A', 'B!'])
  await expect.poll(() => screen.queryByRole('button', { name: 'Save' })).toBeNull()
  // The button that had the focus is gone, and the focus must not fall back to the body with it.
  await expect.poll(() => document.activeElement).not.toBe(document.body)
})

test.each([
  [[], 'Do you want to create new homepage from scratch or design template'],
  [[{}], 'Do you want to create new homepage from scratch or design template'],
  [[{}, {}, { active: false }], 'Your already have 2 active homepages and 1 inactive homepage.'],
])('who makes one more page reads which there are: %j', async (pages, question) => {
  open(pages)
  await press('Create new Homepage')
  await screen.findByText(question)
})

test('a page from the template is no work of the administrator’s: it is left without a question', async () => {
  const page = window as { mailDesigner?: ReturnType<typeof createDesigner> }
  page.mailDesigner = createDesigner()
  // The designer sits on the window, which other tests of this file share, so it is removed when
  // this one ends.
  onTestFinished(() => {
    delete page.mailDesigner
  })
  open([])
  await press('Create new Homepage')
  await press('Create from template')
  await screen.findByTitle('HomeScreen')
  await userEvent.keyboard('{Escape}')
  // An empty list means that the designer has closed and that no question has opened in its place.
  await expect.poll(() => screen.queryAllByRole('dialog')).toEqual([])
})
