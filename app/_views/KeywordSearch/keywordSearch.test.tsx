import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { createPost } from 'tenant/src/data/createPost'
import { createTenant, type Tenant } from 'tenant/src/tenant'
import { publishPost } from 'tests/publishPost'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import './KeywordSearchModalBody' // so that the dialog doesn't wait for its code

const SEARCH = 'GetKeywordSearchResults'
const handleAdvancedSearch = vi.fn()

function Opener({ listItemType }: { listItemType: 'classic' | 'minimal' }) {
  const { openModal } = useModal()
  const open = () => openModal(ModalTypes.keywordSearch, {}, { handleAdvancedSearch, listItemType })
  return (
    <button type="button" onClick={open}>
      Open
    </button>
  )
}

async function openSearch(tenant: Tenant, listItemType: 'classic' | 'minimal' = 'minimal') {
  const drawn = renderWithTenant(<Opener listItemType={listItemType} />, { tenant })
  await userEvent.click(screen.getByText('Open'))
  return drawn
}
/** Puts the text into the field, and doesn't wait for the search to start by itself. */
async function look(text: string) {
  await userEvent.clear(await screen.findByRole('textbox'))
  await userEvent.paste(text)
  await userEvent.keyboard('{Enter}')
}
const emphasised = () => [...screen.getByRole('dialog').querySelectorAll('em')].map((each) => each.textContent)
const nothing = () => screen.queryByText(/Nothing was found/)

/** A page of hits as the server would send it. */
const page = (results: object[], hasMore: boolean) => ({
  body: {
    data: { getKeywordSearchResults: { __typename: 'KeywordSearchResponse', results, cursor: { page: 1, hasMore } } },
  },
  times: 1,
})
const collection = (id: number, value: string) => ({
  ...{ __typename: 'Collection', id, value, href: '/collection/a', iconUrl: null, svgIcon: null },
})

test('a hit of each kind leads to its place, and the dialog closes', async () => {
  const tenant = createTenant()
  const { members, rooms, collections, plugins, posts } = tenant.data
  members[6]!.displayName = rooms[6]!.name = collections[0]!.value = plugins[1]!.label = 'Quokka (1)'
  const facts = { userId: 2, createdTimestamp: 1 }
  posts.push(createPost({ ...facts, id: 9001, roomId: 1 }, 'A quokka (1) ashore'))
  posts.push(createPost({ ...facts, id: 9002, recipientIds: [1] }, '<i> Quokka (1) &amp; more'))
  const { history } = await openSearch(tenant)
  for (const [name, path] of [
    ['Quokka (1) Profile', `/members/${members[6]!.id}/profile`],
    ['Quokka (1) Room', `/rooms/${rooms[6]!.id}`],
    ['Quokka (1) Collection', '/collection/welcome'],
    ['Quokka (1) App', '/apps/modal'],
    ['A quokka (1) ashore Post', '/rooms/1/posts/9001'],
    ['<i> Quokka (1) & more Post', '/private_posts/9002'],
  ] as const) {
    await look('quOKKA (1)')
    const row = await screen.findByRole('button', { name })
    expect(emphasised().sort()).toEqual([...Array(5).fill('Quokka (1)'), 'quokka (1)'])
    await userEvent.click(row.parentElement!)
    expect(history.location.pathname).toBe(path)
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
    await userEvent.click(screen.getByText('Open'))
  }
})

test('an answer that comes late belongs to its own text, which is asked for again each time', async () => {
  const tenant = createTenant()
  await openSearch(tenant)
  await look('quokka')
  await waitFor(() => expect(nothing()).toBeTruthy())
  await publishPost(tenant, { title: 'A quokka' })
  await userEvent.keyboard('{Enter}')
  await screen.findByRole('button', { name: /^A quokka/ })

  await look('ben okafor')
  await screen.findByRole('button', { name: /^Ben Okafor/ })
  const answer = tenant.hold(SEARCH)
  await look('ben')
  tenant.reply(SEARCH, {})
  await look('quokka')
  await screen.findByRole('button', { name: /^A quokka/ })
  answer()
  await new Promise((done) => setTimeout(done))
  expect(emphasised()).toEqual(['quokka'])

  // Known hits show at once, and others stay until there is an answer.
  const answerAgain = tenant.hold(SEARCH)
  await look('ben okafor')
  expect(emphasised()).toEqual(['Ben Okafor'])
  await look('quokka')
  await look('quokkas')
  expect([screen.queryByRole('button', { name: /^A quokka/ }), nothing()]).toEqual([expect.anything(), null])
  answerAgain()
  await waitFor(() => expect(nothing()).toBeTruthy())
  expect(screen.queryByRole('button', { name: /^A quokka/ })).toBeNull()
})

test('screen readers say how many hits each text has, and nothing else', async () => {
  await openSearch(createTenant())
  await screen.findByText(/^Find people/)
  const said = () => screen.getAllByRole('status').map(({ textContent }) => textContent)
  await look('ben okafor')
  await expect.poll(said).toEqual(['1 result'])
  await look('quokka')
  await expect.poll(said).toEqual(['No results'])
  expect(nothing()).toBeTruthy()
})

test('a failed search says so, and not that there is nothing', async () => {
  const tenant = createTenant()
  await openSearch(tenant)
  await screen.findByText(/^Find people/)
  tenant.reply(SEARCH, { error: 'Away', times: 1 })
  await look('ben okafor')
  await screen.findByText('Away')
  expect(nothing()).toBeNull()
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  await screen.findByRole('button', { name: /^Ben Okafor/ })
})

test('classic rows leave out what they have no row for, and the next page comes where nothing is left', async () => {
  class Observer {
    constructor(private report: (reports: object[]) => void) {}
    observe = () => this.report([{ isIntersecting: true }])
    disconnect() {}
  }
  vi.stubGlobal('IntersectionObserver', Observer)
  const tenant = createTenant()
  const { sent } = await openSearch(tenant, 'classic')
  await screen.findByText(/^Find people/)
  tenant.reply(SEARCH, page([collection(2, 'Ben'), collection(3, 'Ben')], true))
  const wasNothing = vi.fn()
  const watch = new MutationObserver(() => nothing() && wasNothing())
  watch.observe(document.body, { childList: true, subtree: true })
  tenant.data.members = tenant.data.members.filter(({ id }) => id !== 2)
  await look('ben')
  await waitFor(() => expect(sent.at(-1)).toEqual({ [SEARCH]: { input: { keyword: 'ben', cursor: { page: 1 } } } }))
  await waitFor(() => expect(nothing()).toBeTruthy())
  watch.disconnect()
})

test('who finds nothing goes on with the same text on the search screen', async () => {
  await openSearch(createTenant())
  await look('R&D #5')
  await userEvent.click(await screen.findByRole('button', { name: 'Advanced Search' }))
  expect(handleAdvancedSearch).toHaveBeenCalledWith(expect.anything(), 'R&D #5')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
})
