/*
 * Drives the whole editor as a user would, by the names of buttons, fields and options, against a
 * tenant made anew for each test. The tests make, move, hide and remove items, change the menu
 * from elsewhere while a dialog is open, and leave the editor by a save or a cancel, with failing
 * answers too. Most steps wait for a toast or for the dialog to go before the rows are read, since
 * both come some time after the click.
 */
import { screen, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { setMainDomain } from 'kits/session-native/mainDomain'
import { createTenant } from 'tenant/src/tenant'
import { changeUnanswered } from 'tests/changeUnanswered'
import { renderWithTenant } from 'tests/renderWithTenant'
import { afterEach, expect, test, vi } from 'vitest'
import { MenuProvider } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import MenuEditor from '.'

// The stubbed fetch and the stored session entries would otherwise reach the next test.
afterEach(() => {
  vi.unstubAllGlobals()
  localStorage.clear()
})

const CHIARA = 3
/**
 * Looked up anew at each call, and it throws unless exactly one dialog is open.
 */
const dialog = () => within(screen.getByRole('dialog'))
const press = async (name: string) => userEvent.click(await screen.findByRole('button', { name }))
const findName = () => screen.findByRole('textbox', { name: 'Name' })
const choices = () => screen.getAllByRole('option').map(({ textContent }) => textContent?.trim())
const openChoices = (field: string) => userEvent.click(dialog().getByRole('combobox', { name: new RegExp(field) }))
async function choose(field: string, option: string) {
  await openChoices(field)
  await userEvent.click(screen.getByRole('option', { name: option }))
}
/**
 * Polls, as a dialog may stay in the page for a while after the press that closes it.
 */
const closed = () => expect.poll(() => screen.queryByRole('dialog')).toBeNull()
const rows = () => screen.getAllByRole('listitem').map(({ textContent }) => textContent)

function open({ userId = 1, tenant = createTenant() } = {}) {
  return renderWithTenant(<MenuEditor />, { tenant, userId, start: '/menuEditor' })
}

test('a category is made, moved and removed, and each dialog offers only what is possible', async () => {
  open()
  await press('New category')
  const name = await findName()
  expect(dialog().queryByRole('button', { name: 'Save' })).toBeNull()
  await userEvent.type(name, 'Harbours{Enter}')
  await closed()
  // It reads 'updated' because a new category starts at the top: with no other parent chosen, old
  // and new parent are the same.
  await screen.findByText('Harbours has been updated')
  expect(rows()[0]).toBe('Harbours')

  await press('Edit: Harbours')
  await findName()
  await openChoices('Parent')
  const isOffered = (name: string) => !screen.getByRole('option', { name }).getAttribute('aria-disabled')
  // A category can't go into itself, nor here into one that is nested already, while Fleet at the
  // top takes it.
  expect(['Harbours', 'North Sea *', 'Fleet'].map(isOffered)).toEqual([false, false, true])
  await userEvent.keyboard('{Escape}')
  // This choice is lost on purpose: picking Fleet next sets the order back to Top, which is why
  // Harbours ends directly below Fleet.
  await choose('Sort After', 'Rooms')
  await choose('Parent', 'Fleet')
  await openChoices('Sort After')
  expect(choices()).toEqual(['Top', 'North Sea', 'Ashore', 'Retired ships'])
  await userEvent.keyboard('{Escape}')
  await press('Save')
  await screen.findByText('Harbours has been moved')
  expect(rows()[rows().indexOf('Fleet') + 1]).toBe('Harbours')

  await press('Edit: Rooms')
  await userEvent.clear(await findName())
  await press('Save')
  await press('Edit: No name')
  expect(await findName()).toHaveProperty('value', '')
  await openChoices('Parent')
  expect(choices()).toContain('No name')
  // The first Escape closes the list of options, the second the dialog.
  await userEvent.keyboard('{Escape}{Escape}')
  await closed()

  await press('Edit: Fleet')
  await press('Delete')
  await screen.findByText('Fleet has been removed')
  expect(rows()).not.toContain('Fleet')
  // Removing a category keeps what lay in it: Harbours had been moved into Fleet.
  expect(rows()).toContain('Harbours')
})

test('links are hidden, fixed categories stay, and neither gets another name', async () => {
  open()
  await press('Bookmarks')
  expect(await findName()).toHaveProperty('disabled', true)
  await press('Hide From Menu')
  await screen.findByText('Bookmarks has been hidden')
  await closed()
  expect(rows()[rows().indexOf('Hidden') + 1]).toBe('Bookmarks')

  await press('Edit: Hidden')
  expect(await findName()).toHaveProperty('disabled', true)
  expect(dialog().queryByRole('combobox', { name: /Parent/ })).toBeNull()
  expect(dialog().queryByRole('button', { name: 'Delete' })).toBeNull()
})

test('a dialog follows what others change beneath it, and never tells of a change that wasn’t made', async () => {
  const tenant = createTenant()
  const { appSettings, menu } = tenant.data
  // Alters the tenant's data directly and then publishes the news, as if another member had saved.
  const changeElsewhere = (change: (menuItems: typeof menu.menuItems) => void) => {
    change(menu.menuItems)
    tenant.events.publish('menuUpdates', { appId: appSettings.vapp_id, userId: 0 })
  }
  renderWithTenant(
    <MenuProvider>
      <MenuEditor />
    </MenuProvider>,
    { tenant },
  )
  await press('Bookmarks')
  await findName()
  const parent = () => dialog().getByRole('combobox', { name: /Parent/ }).textContent
  await choose('Parent', 'Retired ships *')
  expect(parent()).toContain('Retired ships')
  changeElsewhere((items) => {
    items.fleetSection!.children = items.fleetSection!.children!.filter((id) => id !== 'archiveSection')
    delete items.archiveSection
  })
  // The chosen parent no longer exists, so the dialog falls back to where the item lies. The save
  // then moves nothing and has to say 'updated'.
  await expect.poll(parent).toContain('My posts')
  await press('Save')
  await screen.findByText('Bookmarks has been updated')

  await press('Bookmarks')
  await findName()
  changeElsewhere((items) => {
    items.mineSection!.children = items.mineSection!.children!.filter((id) => id !== 'bookmarks')
    delete items.bookmarks
  })
  await dialog().findByText(/This is gone/)
  expect(dialog().queryByRole('button', { name: 'Hide From Menu' })).toBeNull()
})

test('an administrator without a super account reads so once the list has come, and is led home', async () => {
  const tenant = createTenant()
  // Members are numbered from 1 and the array from 0, so member 3 is at index 2.
  tenant.data.members[CHIARA - 1]!.actsAsIds = []
  tenant.reply('GetManagers', { error: 'The sea is rough', times: 1 })
  const { history } = open({ userId: CHIARA, tenant })
  await screen.findByText('The sea is rough')
  // A list that failed to load must not be taken for an empty one.
  expect(screen.queryByText(/You are not managing/)).toBeNull()
  await press('Try again')
  await screen.findByText('You are not managing a super admin :(')
  // Escape leaves this dialog open; its one button is the way out.
  await userEvent.keyboard('{Escape}')
  expect(dialog().getAllByRole('button')).toHaveLength(1)
  await press('Cancel')
  await closed()
  expect(history.location.pathname).toBe('/')
})

test('a failed change of accounts is told in the prompt, which stays', async () => {
  await setMainDomain('https://tenant.example')
  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }))
  open({ userId: CHIARA })
  await press('Switch account')
  await dialog().findByText(/could not be changed/)
})

test('a failed way back is told, and leaves unsaved changes in their place', async () => {
  // With these entries the session counts as one begun from member 3's account, so leaving tries
  // to switch back.
  for (const name of ['original_session_key', 'original_shared_key', 'original_user_id'])
    localStorage.setItem(name, '3')
  await setMainDomain('https://tenant.example')
  vi.stubGlobal('fetch', async () => new Response('', { status: 503 }))
  const { history, tenant } = open()
  await press('Bookmarks')
  await press('Hide From Menu')
  await closed()
  await press('Cancel')
  await screen.findByText(/could not be changed/)
  // Cancel drops the changes before it switches accounts, and has to put them back when the switch
  // fails.
  await expect.poll(() => rows()[rows().indexOf('Hidden') + 1]).toBe('Bookmarks')
  expect(history.location.pathname).toBe('/menuEditor')

  await press('Save Changes')
  await press('Confirm and switch back')
  // Here the save went through and only the switch failed, so the editor is left all the same.
  await expect.poll(() => history.location.pathname).toBe('/')
  expect(tenant.data.menu.menuItems.hiddenSection!.children).toContain('bookmarks')
})

test.each([
  ['up', false],
  ['down for a while', true],
])(
  'a save without an answer leaves the editor once it is clear that all have the menu: the line is %s',
  async (_, isDown) => {
    const { history, tenant, sent } = open()
    await press('Bookmarks')
    await press('Hide From Menu')
    await closed()
    await press('Save Changes')
    await changeUnanswered(tenant, 'UpdateMenuFromEdit', isDown, () => press('Confirm'))
    // The success is told only once the outcome is known, which can take longer than the usual
    // second of waiting.
    await screen.findByText('The menu has been saved for everybody.', {}, { timeout: 3000 })
    await expect.poll(() => history.location.pathname).toBe('/')
    // The lost answer must not lead to a second save.
    expect(sent.filter((each) => 'UpdateMenuFromEdit' in each)).toHaveLength(1)
  },
)
