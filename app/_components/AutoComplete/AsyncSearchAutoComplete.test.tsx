import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { sortBy } from 'es-toolkit'
import { HeldBack } from 'kits/react-tools/HeldBack'
import { settleUnsavedWork } from 'kits/session-native/unsavedWork'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, onTestFinished, test, vi } from 'vitest'
import { getSearchUserEntity, type SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { AsyncSearchAutoComplete } from './AsyncSearchAutoComplete'

const options = () => screen.queryAllByRole('option').map(({ textContent }) => textContent)

test('what the last search found is offered, however late the answers to earlier ones come', async () => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(
    <AsyncSearchAutoComplete
      label="Members"
      type={SearchEntityType.user}
      roomOwnersOnly
      suppressionList={['user-1']}
    />,
    { tenant },
  )
  const field = await screen.findByRole('combobox', { name: 'Members' })
  tenant.reply('SearchWithPagination', { delay: 700, times: 1 })
  fireEvent.focus(field)
  fireEvent.change(field, { target: { value: 'ben' } })
  expect(options()).toEqual(['Searching...'])
  await waitFor(() => expect(options()).toContain('Ben Okafor'), { timeout: 2000 })
  const found = options()
  fireEvent.change(field, { target: { value: 'ben ' } }) // as phones do
  await new Promise((done) => setTimeout(done, 600))
  expect(options()).toEqual(found)
  expect(sent).toMatchObject([
    { SearchWithPagination: { input: { searchText: '' } } },
    { SearchWithPagination: { input: { searchText: 'ben' } } },
  ])
})

test('who or what is found without the properties that its row shows is left out', async () => {
  const tenant = createTenant()
  const kinds = ['user', 'group', 'room', 'badge', 'hashtag']
  const found = kinds.map((type, place) => ({ type, label: type, typeSpecificProps: place % 2 ? 'null' : null }))
  const ben = getSearchUserEntity(tenant.data.members[1]!)
  const results = [...found.map((each) => ({ id: `${each.type}-7`, ...each })), ben]
  const searchWithPagination = {
    results: results.map((each) => ({ __typename: 'SearchEntity', ...each })),
    cursor: { page: 1, hasMore: false },
  }
  tenant.reply('SearchWithPagination', { body: { data: { searchWithPagination } } })
  renderWithTenant(<AsyncSearchAutoComplete label="Anything" type={SearchEntityType.user} />, { tenant })
  const field = await screen.findByRole('combobox', { name: 'Anything' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  await waitFor(() => expect(options()).toEqual(['# hashtag', 'Ben Okafor']))
})

test('a list whose first page is chosen already goes on with the next', async () => {
  const tenant = createTenant()
  const firstPage = tenant.data.members.slice(0, 20).map(getSearchUserEntity)
  renderWithTenant(
    <AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple defaultValue={firstPage} />,
    { tenant },
  )
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  await waitFor(() => expect(options()[0]).toBe(tenant.data.members[20]?.displayName))
})

test('a list that is sorted here is whole before it shows', async () => {
  const tenant = createTenant()
  const byLabel = (found: SearchEntity[]) => sortBy(found, ['label'])
  const { sent } = renderWithTenant(
    <AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} orderFunction={byLabel} />,
    { tenant },
  )
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  expect(options()).toEqual(['Searching...'])
  const names = tenant.data.members.map(({ displayName }) => displayName)
  await waitFor(() => expect(options()).toHaveLength(names.length))
  expect(options()).toEqual(sortBy(names, [String]))
  expect(sent).toHaveLength(Math.ceil(names.length / 20))
})

test('by keyboard the list goes on from its last row into the next page', async () => {
  const { tenant } = renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} />)
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  await waitFor(() => expect(options()).toHaveLength(20))
  for (let row = 0; row < 25; row++) fireEvent.keyDown(field, { key: 'ArrowDown' })
  fireEvent.scroll(screen.getByRole('listbox'))
  await waitFor(() => expect(options()).toHaveLength(40))
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  fireEvent.keyDown(field, { key: 'Enter' })
  expect(options()).toEqual([])
  expect(screen.getByText(tenant.data.members[20]!.displayName)).toBeTruthy()
})

test('who types faster than the search never chooses what the text does not name', async () => {
  const { tenant } = renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} />)
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  await waitFor(() => expect(options()).toHaveLength(20))
  const { displayName } = tenant.data.members[3]!
  fireEvent.change(field, { target: { value: displayName.toLowerCase() } })
  expect(options()).toEqual(['Searching...', displayName])
  fireEvent.change(field, { target: { value: 'nobody' } })
  expect(options()).toEqual(['Searching...'])
})

test('a row that is about to be pressed stays while the server searches, and still when its answer comes', async () => {
  const { tenant, sent } = renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} />)
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  const named = 'Ben Okafor'
  await screen.findByRole('option', { name: named })
  const answer = tenant.hold('SearchWithPagination')
  fireEvent.change(field, { target: { value: 'ben' } })
  await waitFor(() => expect(sent).toHaveLength(2))
  const shown = options()
  expect(shown).toEqual(expect.arrayContaining(['Searching...', named]))
  fireEvent.pointerDown(screen.getByRole('option', { name: named }))
  answer()
  await act(() => new Promise((done) => setTimeout(done, 50)))
  expect(options()).toEqual(shown)
  fireEvent.pointerUp(screen.getByRole('option', { name: named }))
  await waitFor(() => expect(options()).not.toContain('Searching...'))
  fireEvent.click(screen.getByRole('option', { name: named }))
  expect(field.getAttribute('aria-description')).toBe(named)
})

test('the list that opens once its field has slid in stays closed for whoever has chosen by then', async () => {
  let rest!: () => void
  const finished = new Promise<void>((done) => (rest = done))
  const slide = { transitionProperty: 'transform', effect: { target: document.body }, finished }
  Object.assign(document, { getAnimations: () => [slide] })
  onTestFinished(() => void Reflect.deleteProperty(document, 'getAnimations'))
  renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} startsOpen />)
  const field = await screen.findByRole('combobox', { name: 'Members' })
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  fireEvent.click(await screen.findByRole('option', { name: 'Ben Okafor' }))
  expect(options()).toEqual([])
  rest()
  await act(() => new Promise((done) => setTimeout(done)))
  expect(options()).toEqual([])
})

test('Enter sends the form around only from an empty field: a typed name is not chosen yet', async () => {
  const send = vi.fn((event) => event.preventDefault())
  renderWithTenant(
    <form onSubmit={send}>
      <AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple />
      <button type="submit">Send</button>
    </form>,
  )
  const field = await screen.findByRole('combobox', { name: 'Members' })
  await userEvent.type(field, 'Ben{Enter}')
  expect(send).not.toHaveBeenCalled()
  await userEvent.clear(field)
  await userEvent.type(field, '{Enter}')
  expect(send).toHaveBeenCalledOnce()
  await userEvent.type(field, 'eva brandt')
  await waitFor(() => expect(options()).toEqual(['Eva Brandt']))
  await userEvent.keyboard('{Enter}')
  expect(send).toHaveBeenCalledOnce()
  await userEvent.keyboard('{ArrowDown}{Enter}') // the list has no rows until the next search
  expect(send).toHaveBeenCalledTimes(2)
})

test('a save waits for whom Enter was pressed, until the answer is there', async () => {
  const tenant = createTenant()
  const heldBack = new Set<() => unknown>()
  const isWaitedFor = () => [...heldBack].some((report) => report() instanceof Promise)
  renderWithTenant(
    <HeldBack value={heldBack}>
      <AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple />
    </HeldBack>,
    { tenant },
  )
  const field = await screen.findByRole('combobox', { name: 'Members' })
  const answer = tenant.hold('SearchWithPagination')
  await userEvent.type(field, 'ben okafor')
  expect(isWaitedFor()).toBe(false)
  await userEvent.keyboard('{Enter}')
  expect(isWaitedFor()).toBe(true)
  answer()
  await waitFor(() => expect(isWaitedFor()).toBe(false))
  expect(field.getAttribute('aria-description')).toBe('Ben Okafor')
})

test.each([
  ['typed on', () => userEvent.keyboard('x{Backspace}')],
  ['closed the list', () => userEvent.keyboard('{Escape}')],
  ['gone to a row', () => userEvent.keyboard('{ArrowDown}')],
])('an Enter that came before the answer counts no more for whoever has %s', async (_, goOn) => {
  const tenant = createTenant()
  const { sent } = renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} />, {
    tenant,
  })
  const field = await screen.findByRole('combobox', { name: 'Members' })
  await userEvent.click(field)
  await waitFor(() => expect(options()).toContain('Ben Okafor'))
  const answer = tenant.hold('SearchWithPagination')
  await userEvent.type(field, 'ben okafor{Enter}')
  await waitFor(() => expect(sent).toHaveLength(2))
  await goOn()
  answer()
  await act(() => new Promise((done) => setTimeout(done, 100)))
  expect(field).toMatchObject({ value: 'ben okafor', ariaDescription: null })
})

test('an Enter that ends a word, or is held down, chooses nobody', async () => {
  renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple />)
  const field = await screen.findByRole('combobox', { name: 'Members' })
  await userEvent.type(field, 'ben okafor')
  await waitFor(() => expect(options()).toEqual(['Ben Okafor']))
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 229 })
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 13, repeat: true })
  expect(field.getAttribute('aria-description')).toBeNull()
  fireEvent.keyDown(field, { key: 'Enter', keyCode: 13 })
  expect(field.getAttribute('aria-description')).toBe('Ben Okafor')
})

test('a search that fails says so, and is tried again by the same text', async () => {
  const tenant = createTenant()
  const recover = tenant.reply('SearchWithPagination', { error: 'Down' })
  renderWithTenant(<AsyncSearchAutoComplete label="Members" type={SearchEntityType.user} multiple />, { tenant })
  const field = await screen.findByRole<HTMLInputElement>('combobox', { name: 'Members' })
  await userEvent.type(field, 'ben')
  await waitFor(() => expect(options()).toEqual(['The search has failed. Try again']))
  recover()
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await waitFor(() => expect(options()).toContain('Ben Okafor'))
  expect(field.value).toBe('ben')
})

test.each([
  ['the page', (_unmount: () => void) => fireEvent(window, new Event('beforeunload'))],
  ['the session', () => act(settleUnsavedWork)],
  ['the field', (unmount: () => void) => unmount()],
])('a typed text waits while another window is used, and is chosen when %s ends', async (_, leave) => {
  const choose = vi.fn()
  const picker = { label: 'Tags', type: SearchEntityType.hashtag, multiple: true, allowCreateOption: true } as const
  const { unmount } = renderWithTenant(<AsyncSearchAutoComplete {...picker} onStateChange={choose} />)
  const field = await screen.findByRole('combobox')
  await userEvent.type(field, 'tides')
  fireEvent.blur(field) // it stays the active element
  expect(choose).not.toHaveBeenCalled()
  await userEvent.type(field, ' and winds')
  await leave(unmount)
  expect(choose.mock.calls).toEqual([[[expect.objectContaining({ label: 'tides and winds' })]]])
})
