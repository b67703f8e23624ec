/*
 * Drives the search filters through the address. renderFilters opens the search that a query
 * describes, the tests then read and change the fields as a member would, and search() gives the
 * query that the context holds afterwards. Where the server's answers matter, a tenant is prepared
 * first: its forms are changed, or an answer is held back until the test releases it.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import { formOf } from 'tenant/src/data/forms'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { SearchContextProvider, useSearchContextState } from '~/_components/Search/SearchContext'
import { SearchViewContextProvider } from '~/_views/ListViews/Context/SearchViewContext'
import { SearchActiveFilters } from '../SearchActiveFilters'
import { AdditionalFilterOptions, SearchFields } from '.'
import { searchFormTypeMap } from './searchFormTypeMap'

/**
 * Stands first in the given addresses and in the expected searches alike, so a comparison also
 * shows that a change leaves the form alone.
 */
const inspections = `form_id_i=${formOf('inspection').id}`

/**
 * Writes the context's search out to the page, the only place where a test outside the providers
 * can read it.
 */
const SearchValue = () => <output>{useSearchContextState().searchValue}</output>

/** The filters of the search that an address describes; `search()` is the one that they have made of it. */
async function renderFilters(query: string, tenant = createTenant()) {
  const rendered = renderWithTenant(
    <SearchContextProvider>
      <SearchViewContextProvider>
        <SearchActiveFilters />
        <SearchFields />
        <AdditionalFilterOptions />
        <SearchValue />
      </SearchViewContextProvider>
    </SearchContextProvider>,
    { tenant },
  )
  // The address changes after the first render, so the filters have to take over a search that
  // arrives while they are mounted.
  act(() => rendered.history.push(`/search?${query}`))
  // A query whose filters show no combobox would fail here, so every search opened this way needs
  // one.
  await screen.findAllByRole('combobox')
  const search = () => rendered.container.querySelector('output')?.textContent
  return { ...rendered, search }
}

const box = (name: string) => screen.getByRole<HTMLInputElement>('checkbox', { name })
const group = (name: string) => within(screen.getByRole('group', { name }))
/**
 * Leaving the field reports the text at once; without the blur a debounced field would still be
 * waiting when the test reads the search.
 */
const type = (field: HTMLElement, value: string) => {
  fireEvent.change(field, { target: { value } })
  fireEvent.blur(field)
}
const textsIn = (fields: HTMLElement[]) => fields.map((field) => (field as HTMLInputElement).value)

interface Case {
  /** As it stands in the address. */
  given: string
  /**
   * Asked repeatedly until it equals `expected`, so it has to query the page anew each time.
   */
  shown: () => unknown
  expected: unknown
  change: () => unknown
  reported: string
}

test.each<Case>([
  {
    given: 'ship=MS Polaris',
    shown: () => textsIn([screen.getByLabelText('Ship')]),
    expected: ['MS Polaris'],
    // A bare "&" would end the parameter, so the text has to come back as R%26D.
    change: () => type(screen.getByLabelText('Ship'), 'R&D'),
    reported: 'ship=R%26D',
  },
  {
    given: 'seaworthy=true',
    shown: () => box('Seaworthy').checked,
    expected: true,
    // Unticked, the field leaves the search instead of staying there as false.
    change: () => fireEvent.click(box('Seaworthy')),
    reported: '',
  },
  {
    given: 'checked=Hull||Deep%20sea%20gear',
    shown: () =>
      group('Checked')
        .getAllByRole<HTMLInputElement>('checkbox')
        .map(({ checked }) => checked),
    expected: [true, true, false],
    // The new choice joins the two that stand, and its percent sign stays bare while the spaces of
    // the others are %20.
    change: () => fireEvent.click(box('100%')),
    reported: 'checked=Hull||Deep%20sea%20gear||100%',
  },
  {
    given: 'insured=1',
    shown: () => box('Insured').checked,
    expected: true,
    change: () => fireEvent.click(box('Insured')),
    reported: '',
  },
  {
    given: 'weather=Calm',
    shown: () => screen.getAllByRole<HTMLInputElement>('radio').map(({ checked }) => checked),
    expected: [true, false, false],
    change: () => fireEvent.click(screen.getByRole('radio', { name: 'Rough sea' })),
    reported: 'weather=Rough%20sea',
  },
  {
    given: 'berth=South quay',
    shown: () => screen.getByRole('combobox', { name: /^Berth/ }).textContent,
    expected: 'South quay',
    change: () => {
      // The select opens on mouse down, and only then are its options on the page.
      fireEvent.mouseDown(screen.getByRole('combobox', { name: /^Berth/ }))
      fireEvent.click(screen.getByRole('option', { name: 'North quay' }))
    },
    reported: 'berth=North quay',
  },
  {
    given: 'passengers=[5 TO 10]',
    shown: () => textsIn(group('Passengers').getAllByRole('textbox')),
    expected: ['5', '10'],
    // The spaces are cut, and the other end is kept: " 20 " turns "[5 TO 10]" into "[5 TO 20]".
    change: () => type(screen.getByLabelText('Max'), ' 20 '),
    reported: 'passengers=[5 TO 20]',
  },
  {
    given: 'passengers=[5 TO *]',
    shown: () => textsIn(group('Passengers').getAllByRole('textbox')),
    expected: ['5', ''],
    // The upper end is open already, so emptying Min leaves no limit at all, and the range goes
    // instead of staying as "[* TO *]".
    change: () => type(screen.getByLabelText('Min'), ''),
    reported: '',
  },
  {
    given: 'due_date=[* TO 2026-01-05]',
    shown: () => textsIn(group('Next inspection').getAllByRole('textbox')),
    expected: ['', '01/05/2026'],
    change: () => {
      const [from, to] = group('Next inspection').getAllByRole('textbox')
      type(from!, '01/03/2026')
      // A digit short and not left yet, this is no date: the search keeps 2026-01-05 as its end
      // while the start becomes 2026-01-03.
      fireEvent.change(to!, { target: { value: '01/05/202' } })
    },
    reported: 'due_date=[2026-01-03 TO 2026-01-05]',
  },
  {
    given: 'adv_start=2026-01-05',
    shown: () => textsIn(screen.getAllByRole('textbox', { name: 'From' })),
    expected: ['', '01/05/2026'],
    // Two fields are called From. The first stays empty throughout, and the second, at index 1,
    // belongs to adv_start.
    change: () => type(screen.getAllByRole('textbox', { name: 'From' })[1]!, ''),
    reported: '',
  },
])('$given shows in its field, which goes on from there', async ({ given, shown, expected, change, reported }) => {
  const { search } = await renderFilters(`${inspections}&${given}`)
  await waitFor(() => expect(shown()).toEqual(expected))
  change()
  // Where `reported` is empty the search still ends in "&", as it does once the only filter is
  // taken out.
  expect(search()).toBe(`${inspections}&${reported}`)
})

test('choices that are stored as records have their names, in the filter and in what is told of it', async () => {
  const tenant = createTenant()
  const form = tenant.data.forms.find(({ id }) => id === formOf('inspection').id)!
  const berth = form.fields.find(({ name }) => name === 'berth')!
  // The labels are records here instead of plain texts, and the first one is stored with its
  // ampersand escaped for HTML.
  Object.assign(berth, { values: [{ label: 'Bed &amp; Boat' }, { label: 'Pier' }] })
  // %26 keeps the ampersand of "&amp;" from ending the parameter, so the search holds the label as
  // stored, while the page shows "Bed & Boat".
  const { search } = await renderFilters(`${inspections}&berth=Bed %26amp; Boat`, tenant)
  await screen.findByText('Berth: Bed & Boat')
  fireEvent.mouseDown(screen.getByRole('combobox', { name: /^Berth/ }))
  fireEvent.click(screen.getByRole('option', { name: 'Pier' }))
  expect(search()).toBe(`${inspections}&berth=Pier`)
})

const picker = (name: string) => screen.findByRole<HTMLInputElement>('combobox', { name })
/**
 * Null as long as the picker shows nothing as chosen.
 */
const chosen = async (name: string) => (await picker(name)).getAttribute('aria-description')
/**
 * The arrow key opens the list. Its options may come later, so the wanted one is awaited.
 */
async function pick(name: string, option: string | RegExp) {
  const field = await picker(name)
  fireEvent.focus(field)
  fireEvent.keyDown(field, { key: 'ArrowDown' })
  fireEvent.click(await screen.findByRole('option', { name: option }))
}

// Columns: picker, address, names shown, next choice, search after it. Inspectors drop the unknown
// 999, so "3 || 999 || 2" goes on as "3 || 2 || 5", while Rooms keep it under its bare id. The
// next choice of the badge and of Written by replaces the former one, and with it goes the name in
// txt_adv_members.
test.each([
  ['Inspectors', 'inspectors=3 || 999 || 2', 'Chiara Rossi, Ben Okafor', 'Eva Brandt', 'inspectors=3 || 2 || 5'],
  ['Written by', 'adv_members=2&txt_adv_members=Ben', 'Ben Okafor', 'Eva Brandt', 'adv_members=5'],
  // of the second one Ada is no member
  ['Rooms', 'adv_loops=2,3,999', 'Safety first, Galley, 999', 'Handbook', 'adv_loops=2,3,999,13'],
  ['Badge of the inspector', 'badgeId=2', 'Ten years at sea', 'Night owl', 'badgeId=3'],
])('%s: what %s means is looked up, and kept by the next choice', async (name, given, shown, next, reported) => {
  const { search } = await renderFilters(`${inspections}&${given}`)
  // The names must be there before the next choice, since the picker is disabled until then.
  await waitFor(async () => expect(await chosen(name)).toBe(shown))
  await pick(name, next)
  expect(search()).toBe(`${inspections}&${reported}`)
})

test('a picker waits for the names of what is chosen, and shows ids when they cannot be had', async () => {
  const tenant = createTenant()
  const release = tenant.hold('GetUsersInfoByIds', { error: 'Try later' })
  const { search } = await renderFilters(`${inspections}&inspectors=3 || 2`, tenant)
  expect((await picker('Inspectors')).disabled).toBe(true)
  release()
  await waitFor(async () => expect(await chosen('Inspectors')).toBe('userId: 3, userId: 2'))
  expect((await picker('Inspectors')).disabled).toBe(false)
  // A failed request doesn't tell that the ids are unknown, so both stay in the search, although
  // this picker drops those that the server doesn't know.
  expect(search()).toBe(`${inspections}&inspectors=3 || 2`)
})

test('an answer for members who are no longer searched for changes nothing', async () => {
  const tenant = createTenant()
  const release = tenant.hold('GetUsersInfoByIds')
  const { search, history, sent } = await renderFilters(`${inspections}&inspectors=999`, tenant)
  // The request has to be on its way before the address changes, or no outdated answer could
  // arrive.
  await waitFor(() => expect(sent).toContainEqual({ GetUsersInfoByIds: { userIds: '999' } }))
  act(() => history.push(`/search?${inspections}&inspectors=3`))
  // Were the answer for 999 still heeded, it would find nobody and write a search without
  // inspectors over the new one.
  release()
  await waitFor(async () => expect(await chosen('Inspectors')).toBe('Chiara Rossi'))
  expect(search()).toBe(`${inspections}&inspectors=3`)
})

test('entries of a data set are searched for by their values, and those of an address keep to themselves', async () => {
  const { search } = await renderFilters(`${inspections}&harbours=21`)
  expect(await chosen('Harbours')).toBeNull()
  await pick('Harbours', 'Oslo')
  await pick('Harbours', 'Kiel')
  // Both choices go in by their values; the 21 of the address, which the picker didn't show as
  // chosen, is gone.
  expect(search()).toBe(`${inspections}&harbours=9 || 10`)
})

test.each([
  ['another form', `form_id_i=${formOf('profile').id}&`],
  ['another search by the same form', `${inspections}&ship=Aurora`],
])('what is still being typed does not get into %s', async (_, next) => {
  const { search, history } = await renderFilters(`${inspections}&ship=Polaris`)
  const field = screen.getByLabelText('Ship')
  // Without a blur the text is still pending when the address changes.
  fireEvent.change(field, { target: { value: 'Pol' } })
  act(() => history.push(`/search?${next}`))
  // Leaving the field would normally report "Pol", but that belongs to the search before.
  fireEvent.blur(field)
  expect(search()).toBe(next)
})

test('members are searched for with a box that keeps its focus', async () => {
  const { search } = await renderFilters(`form_id_i=${formOf('profile').id}`)
  box('Include disabled members').focus()
  fireEvent.click(document.activeElement!)
  expect(search()).toBe(`form_id_i=${formOf('profile').id}&adv_search_disabled=true`)
  // The box is looked up again: had the change mounted a new one, the focus would have gone with
  // the old.
  expect(document.activeElement).toBe(box('Include disabled members'))
})

test('posts are searched for by one kind of attachment, until the additional options are switched off', async () => {
  const { search } = await renderFilters('q=ship&adv_has_image=1&adv_include_archived=true')
  const field = screen.getByRole('combobox', { name: /^Attachments/ })
  expect(field.textContent).toBe('Images')
  fireEvent.mouseDown(field)
  fireEvent.click(screen.getByRole('option', { name: 'Videos' }))
  // The kinds exclude each other: adv_has_image goes, and adv_has_video is added at the end.
  expect(search()).toBe('q=ship&adv_include_archived=true&adv_has_video=1')
  fireEvent.click(screen.getByRole('switch', { name: 'More filters' }))
  // Switching off removes the archived option along with the attachment; only the query itself
  // stays.
  expect(search()).toBe('q=ship&')
  expect(screen.queryByRole('combobox')).toBeNull()
})

test('a filter without a caption has the name of its field', async () => {
  // Read from the map, so that a type added there is tested without a change here.
  const types = Object.keys(searchFormTypeMap)
  const given = { label: '', values: 'a,b', activeFields: {}, extraFieldProps: {}, onChange: () => {} }
  renderWithTenant(
    types.map((type) => {
      const Filter = searchFormTypeMap[type]!
      return <Filter key={type} {...given} name={`my ${type}`} />
    }),
  )
  // Collects the types whose filter can't be found by its field's name, so a failure says which
  // ones they are.
  await waitFor(() => expect(types.filter((type) => !screen.queryAllByLabelText(`my ${type}`).length)).toEqual([]))
})

// Every plain object inherits these names. Read without a check for own properties, an unset
// filter would yield a function, and its text would fill the field.
test.each(['constructor', 'toString'])('a field may go by the name "%s"', async (name) => {
  const tenant = createTenant()
  const form = tenant.data.forms.find(({ id }) => id === formOf('inspection').id)!
  form.fields.find((field) => field.name === 'ship')!.name = name
  const { search } = await renderFilters(inspections, tenant)
  const ship = await screen.findByLabelText('Ship')
  expect(textsIn([ship])).toEqual([''])
  type(ship, 'Polaris')
  expect(search()).toBe(`${inspections}&${name}=Polaris`)
})
