/*
 * Checks that a search survives the way from state to text and back, and that screen and address
 * stay in step. The first tests call the pure functions directly: they write a state, read the
 * text through the reducer and write it again. The later ones render the provider at an address
 * and drive it by dispatches and history moves. They then look at the state, at the address and at
 * what was asked of the server.
 */
import { act } from '@testing-library/react'
import type { AppHistory } from 'kits/router/history'
import { StrictMode } from 'react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test } from 'vitest'
import { type SearchAction, SearchActionType, SearchContextProvider, SearchSortType, useSearchContextState } from '.'
import { adoptOptions } from './fieldOptions'
import { getSearchValue, readSearchValue } from './getSearchValue'
import { DEFAULT_INITIAL_STATE, reducer, type SearchState } from './searchState'

/**
 * Options as they are stored. "Rough%20sea" holds an escape of its own, which must come back
 * unchanged, while "a&b" is written as "a%26b" so that it doesn't end the value.
 */
const options = new Map([['sea', ['Calm', 'Rough%20sea', '100% fog', 'a&b']]])
const recent = { sortType: SearchSortType.recent }

// Each text must match to the sign, since followed searches are found by it. In the row with
// "ship", the values 0, null and "[* TO *]" narrow nothing and so leave no trace in the text.
test.each<[searchValue: string, state: Partial<SearchState>]>([
  ['adv_sort_relevance=1&', {}],
  ['', recent],
  ['form_id_i=12&q=x%26&adv_sort_relevance=1&', { formId: 12, keyword: 'x&' }],
  ['q=#R%26D 100%25 c%2B%2B a=b&', { keyword: '#R&D 100% c++ a=b', ...recent }],
  [
    'q=budget&adv_has_image=1&ship=Polaris %26 Vega&range=[5 TO *]',
    {
      keyword: 'budget',
      fields: {
        adv_has_image: 1,
        adv_has_file: 0,
        ship: 'Polaris & Vega',
        any: '[* TO *]',
        range: '[5 TO *]',
        adv_end: null,
      },
      ...recent,
    },
  ],
  ['constructor=1', { fields: { constructor: '1' }, ...recent }],
  [
    'sea=Calm||Rough%20sea||100% fog||a%26b&adv_members=1 || 2',
    { fields: { sea: 'Calm||Rough%20sea||100% fog||a&b', adv_members: '1 || 2' }, ...recent },
  ],
])('"%s" is written for %j, and read back as the same search', (searchValue, given) => {
  const state = { ...DEFAULT_INITIAL_STATE, ...given }
  expect(getSearchValue(state, options)).toBe(searchValue)

  // Reading alone isn't enough: options come out of the text decoded, and adoptOptions has to turn
  // them into the stored ones before they are written again.
  const write = (text: string) => {
    const read = readSearchValue(text).reduce(reducer, DEFAULT_INITIAL_STATE)
    return getSearchValue({ ...read, fields: adoptOptions(read.fields, options) }, options)
  }
  expect(write(searchValue)).toBe(searchValue)
  expect(write(searchValue.replaceAll(' ', '%20'))).toBe(searchValue) // as browsers write it
})

test('a form takes the fields of the one before it away, with those of every search', () => {
  const given = {
    ...DEFAULT_INITIAL_STATE,
    keyword: 'ropes',
    fields: { ship: 'Vega', adv_has_file: 1 },
    extraFieldProps: { adv_members: [{ id: 'user-1' }] },
  }
  // Only the keyword outlasts the change here. "adv_has_file" belongs to no form, yet it goes as
  // well.
  expect(reducer(given, { type: SearchActionType.setFormId, formId: 3 })).toEqual({
    ...DEFAULT_INITIAL_STATE,
    keyword: 'ropes',
    formId: 3,
  })
})

type Search = ReturnType<typeof useSearchContextState>
function Reader({ onRead }: { onRead: (search: Search) => void }) {
  onRead(useSearchContextState())
  return null
}

/** Opens the client at an address, as members do by a link. */
function openAt(start: string) {
  // Replaced at each render of Reader, so the helpers below look it up when they are called and
  // don't keep an old state.
  let latest = {} as Search
  const { history, sent } = renderWithTenant(
    <StrictMode>
      <SearchContextProvider>
        <Reader onRead={(search) => (latest = search)} />
      </SearchContextProvider>
    </StrictMode>,
    { start },
  )
  // Requests that hold no GetSearchResults give an empty list, which flatMap drops.
  const asked = () => sent.flatMap((each) => (each.GetSearchResults as { input: { searchValue: string } })?.input ?? [])
  return {
    history,
    // Awaiting act lets the effects run, so that the address has followed by the next line.
    dispatch: (action: SearchAction) => act(async () => latest.dispatch(action)),
    state: () => latest.state,
    /** What the server was asked for, each search once. */
    searches: () => [...new Set(asked().map(({ searchValue }) => searchValue))],
  }
}
/** As others read it: decoded, and with what a raw "#" would cut off. */
const addressOf = ({ location }: AppHistory) => decodeURIComponent(location.pathname + location.search + location.hash)

test('a linked search is searched for as it stands, with the options of its form', async () => {
  const { id } = createTenant().data.forms.find(({ name }) => name === 'Inspection')!
  const query = `form_id_i=${id}&q=R%26D&adv_sort_relevance=1&weather=Rough%20sea`
  const { history, searches, state } = openAt(`/search/posts/5?${query}`)
  // A search sent before the form's options had come would stay in this list as a second entry,
  // and the poll would fail.
  await expect.poll(searches).toEqual([query])
  expect(state()).toMatchObject({ formId: id, keyword: 'R&D', fields: { weather: 'Rough%20sea' }, viewType: 'results' })
  expect(addressOf(history)).toBe(decodeURIComponent(`/search/posts/5?${query}`))
})

test('search and address follow each other', async () => {
  const { history, dispatch, searches, state } = openAt('/search?q=')
  // Waits for keyword and address together, as the one may settle before the other.
  const follow = async (change: () => unknown, keyword: string, address: string) => {
    await act(async () => change())
    await expect.poll(() => [state().keyword, addressOf(history)]).toEqual([keyword, address])
  }
  // "q=" has no value and counts as no search, so the address gets the default one.
  await expect.poll(() => addressOf(history)).toBe('/search?adv_sort_relevance=1&')
  // The filters are on show, not the results, and so nothing is asked for.
  expect(searches()).toEqual([])

  await dispatch({ type: SearchActionType.updateKeyword, keyword: 'a b' })
  expect(addressOf(history)).toBe('/search?q=a b&adv_sort_relevance=1&')
  // The raw "#" starts a hash; the keyword must still be read whole.
  await follow(
    () => history.push('/search?q=#winter&adv_sort_relevance=1&'),
    '#winter',
    '/search?q=#winter&adv_sort_relevance=1&',
  )
  // The dispatch above replaced its entry in the history, which is why one step back finds "a b".
  await follow(() => history.goBack(), 'a b', '/search?q=a b&adv_sort_relevance=1&')
  await follow(() => history.push('/search/members/7'), 'a b', '/search/members/7?q=a b&adv_sort_relevance=1&')
  await follow(() => history.replace('/search?adv_members=7', { reset: true }), '', '/search?adv_members=7')
  // The reset is dropped from the location once it is obeyed, or it would be obeyed again at the
  // next change.
  expect([history.location.state, state().fields]).toEqual([null, { adv_members: '7' }])
})
