/*
 * Renders the search pane at an address against a tenant made for the test, and checks what shows,
 * what is asked of the server and where the address leads. `open` does the setup where the pane
 * alone is enough; tests that need more around it call `renderWithTenant` themselves. Replies are
 * steered through the tenant: `reply` sets an answer or an error, `hold` keeps one back until the
 * returned function is called, and `cutLine` breaks an operation until it is mended. Requests go
 * out some time after an action, so they are polled for.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { Route, Switch } from 'kits/router/Switch'
import type { Post } from 'tenant/src/data/posts'
import { createTenant } from 'tenant/src/tenant'
import { commentAs } from 'tests/commentAs'
import { cutLine } from 'tests/cutLine'
import { renderWithTenant } from 'tests/renderWithTenant'
import { watchViews } from 'tests/watchViews'
import { beforeAll, expect, test } from 'vitest'
import { LazyOpenPost } from '~/_views/PostViews/PostDetails/LazyOpenPost'
import { PostDetailsComponent } from '~/_views/PostViews/PostDetails/PostDetailsComponent'
import { GET_POST_LIST } from '~/graphql/gql/src/posts/query/getPostList'
import { postListInput } from '~/graphql/hooks/posts/query/usePostList'
import { routes } from '~/navigation/routes'
import { SplitPaneContextProvider, useSplitPaneContext } from '~/navigation/SplitPane'
import { SearchPostList } from './SearchPostList'

// The code of an open post is loaded lazily. Fetching it beforehand, with up to 30 seconds for it,
// keeps that time out of the tests' own limits.
beforeAll(LazyOpenPost.fetchCode, 30_000)

/**
 * The default tenant is made at each call. A test that has to change data or replies before the
 * first request passes its own.
 */
function open(start: string, tenant = createTenant()) {
  const { sent, history } = renderWithTenant(
    <Switch>
      <Route path={[routes.searchPost, routes.searchMember, routes.search]}>
        <SearchPostList />
      </Route>
    </Switch>,
    { start, tenant },
  )
  // Gathers the inputs of one operation in the order sent. Requests for other operations add
  // nothing, so an empty array means that it wasn't asked at all.
  const inputsOf = (operation: string) =>
    sent.flatMap((each) => (each[operation] as { input: Record<string, unknown> } | undefined)?.input ?? [])
  return { tenant, history, inputsOf }
}
const keyword = () => screen.findByPlaceholderText<HTMLInputElement>('Enter a keyword')
/**
 * A name given as a string has to match in full, so 'Subscribe' doesn't find 'Subscribed'. The
 * button may be there more than once; the first is taken.
 */
const follow = async (name: 'Subscribe' | 'Subscribed') => (await screen.findAllByRole('button', { name }))[0]!

test('Enter searches for the text that is shown', async () => {
  const { inputsOf } = open('/search')
  await userEvent.type(await keyword(), 'R&D{Enter}')
  await screen.findByText('R&D')
  // The ampersand goes out as `%26`, or it would end the keyword after "R". Comparing the whole
  // array also shows that typing sent no searches of its own.
  await expect.poll(() => inputsOf('GetSearchResults')).toEqual([{ searchValue: 'q=R%26D&adv_sort_relevance=1&' }])
})

test('hits of all kinds stand in the order given, and open beside the list with the search', async () => {
  const tenant = createTenant()
  // The hits share the id 7 on purpose: rows told apart by id alone would get mixed up.
  const hit = (listItemType: string | undefined, more: object) => ({
    id: 7,
    typeSpecificProps: { listItemType },
    ...more,
  })
  // The last hit has no type and stands for a post. The group is of a kind that the list leaves
  // out.
  const results = [
    hit('room', { name: 'Galley' }),
    hit('group', { name: 'Cooks' }),
    hit('user', { displayName: 'Greta Holm' }),
    hit(undefined, { content: { title: 'Soup' } }),
  ]
  const cursor = { page: 1, lastId: 7, hasMore: false }
  tenant.reply('GetSearchResults', { body: { data: { getSearchResults: { results, cursor } } } })
  const { history } = open('/search?q=a%26b', tenant)
  await screen.findByText('Soup')
  const rows = screen.getAllByText(/Galley|Cooks|Greta Holm|Soup/)
  // The matches come in document order, so this checks the order too. "Cooks" is searched for
  // above, and its absence here shows that the group has no row.
  expect(rows.map(({ textContent }) => textContent)).toEqual(['Galley', 'Greta Holm', 'Soup'])

  for (const [name, path] of [
    ['Greta Holm', '/search/members/7'],
    ['Soup', '/search/posts/7'],
  ] as const) {
    // The second round starts with the member still open: the path changes from one kind to the
    // other, the encoded keyword stays, and just the clicked row is marked as current.
    await userEvent.click(screen.getByText(name))
    expect([history.location.pathname, history.location.search]).toEqual([path, '?q=a%26b'])
    expect(screen.getAllByRole('button', { current: true })).toEqual([
      screen.getByRole('button', { name: new RegExp(name) }),
    ])
  }
})

test('the row of a found post follows it once that is open, and all others stay as they were found', async () => {
  const tenant = createTenant()
  const isEvent = ({ roomId, content }: Post) => roomId === 4 && !!content.form.event_datetime
  // Two posts of the same room are needed, both with an event date; the assertion takes for
  // granted that the data has them.
  const [oar, sail] = tenant.data.posts.filter(isEvent) as [Post, Post]
  // The times are in seconds, so 86,400 more is a day from now. The event is still ahead when its
  // answer is chosen below.
  const tomorrow = { start_datetime: Date.now() / 1000 + 86_400, end_datetime: null }
  Object.assign(oar.content.form.event_datetime!.value as object, tomorrow)
  // Renames both posts in the tenant's data, past any mutation, so the client hears nothing of it.
  // That is how the cache and the search come to hold different titles.
  const name = (start: string) => {
    oar.content.title = `${start} oar`
    sail.content.title = `${start} sail`
  }
  const { client, history, sent } = renderWithTenant(
    <Switch>
      <Route path={[routes.searchPost, routes.search]}>
        <SearchPostList />
        <Switch>
          <Route path={routes.searchPost}>
            <PostDetailsComponent />
          </Route>
        </Switch>
      </Route>
    </Switch>,
    { tenant, userId: 2 },
  )
  name('Dull')
  const input = postListInput({ type: 'rooms', id: 4, searchValue: 'Dull' })
  // Reading the room's list puts the "Dull" titles into the client's cache before the search finds
  // the "Shiny" ones.
  await client.query({ query: GET_POST_LIST, variables: { input } })
  name('Shiny')
  act(() => history.push('/search?q=shiny'))
  await screen.findByText('Shiny oar')
  const titles = () => [...document.querySelectorAll('.row-title')].map(({ textContent }) => textContent)

  // With the answer held back, the open post can show just its cached title, "Dull oar". The rows
  // must keep what the search found and not fall back to the cache.
  const answer = tenant.hold('GetPost')
  await userEvent.click(screen.getByText('Shiny oar'))
  await screen.findByText('Dull oar')
  expect(titles()).toEqual(['Shiny sail', 'Shiny oar'])
  answer()
  await userEvent.click(await screen.findByText('Attending'))
  await commentAs(tenant, 2, oar.id, 'See you there')
  const query = 'mutation ($input: UpdatePostInput!) { publishPost(input: $input) { id } }'
  // The title is changed by user 1 while user 2 looks on, so the new one has to reach the row from
  // the server.
  await tenant.execute({ query, variables: { input: { postId: oar.id, content: { title: 'Shiny rudder' } } } }, 1)
  await expect.poll(titles).toEqual(['Shiny sail', 'Shiny rudder'])
  await userEvent.click(screen.getByText('Shiny sail'))
  await screen.findByText('Shiny sail', { selector: 'h1 *, h1' })
  // Opening the other post doesn't take the first row back to its found title: it keeps the last
  // state it followed.
  expect(titles()).toEqual(['Shiny sail', 'Shiny rudder'])
  const row = screen.getByText('Shiny rudder').closest('[data-rows] > *')!
  // The texts of the row run together without spaces: the time, the number 1 and the chosen
  // answer.
  expect(row.textContent).toMatch(/a few seconds ago1Attending/)

  // The focus is put on the row that is about to vanish. Afterwards it must be within the
  // remaining row, or keyboard users would lose their place.
  screen.getByRole('button', { name: /Shiny sail/ }).focus()
  await tenant.execute({ query: `mutation { deletePost(postId: ${sail.id}) { id } }` }, 1)
  await expect.poll(titles).toEqual(['Shiny rudder'])
  expect(row.contains(document.activeElement)).toBe(true)
  // Changes and deletion reached the rows without the search being asked a second time.
  expect(sent.filter((operation) => 'GetSearchResults' in operation)).toHaveLength(1)
})

/** As an open post does whose change its list may show. */
function ChangedPost() {
  const { setShouldRefetchList } = useSplitPaneContext()
  return (
    <button type="button" onClick={() => setShouldRefetchList(true)}>
      Change
    </button>
  )
}

test('a search that is asked again, since a found post has changed, keeps its further pages', async () => {
  // Set up before rendering, so that the list's watching of its end is under the test's control;
  // `reach(true)` then brings that end into view.
  const reach = watchViews()
  const { sent } = renderWithTenant(
    <SplitPaneContextProvider>
      <SearchPostList />
      <ChangedPost />
    </SplitPaneContextProvider>,
    { start: '/search?q=e' },
  )
  const rows = () => document.querySelectorAll('[data-rows] > *').length
  await waitFor(() => expect(rows()).toBe(30))
  reach(true)
  // The second page adds 30 rows to the first 30.
  await waitFor(() => expect(rows()).toBe(60))
  const before = sent.length
  await userEvent.click(screen.getByText('Change'))
  // Two requests, one for each page held. A refetch of the first page alone would send one and
  // leave 30 rows.
  await waitFor(() => expect(sent.slice(before)).toHaveLength(2))
  expect(rows()).toBe(60)
})

test('chips name the filters, and take them off', async () => {
  // This tenant isn't the one that `open` makes, so the test relies on the form having the same id
  // in both.
  const { id } = createTenant().data.forms.find(({ name }) => name === 'Inspection')!
  // In the address `||` parts alternatives, `%25` is a percent sign, and `[* TO *]` is a range
  // open at both ends.
  const { inputsOf } = open(
    `/search?form_id_i=${id}&q=50%25&weather=Rough%20sea&checked=Hull||100%25&passengers=[* TO *]&badgeId=1`,
  )
  expect(await screen.findByText('Weather: Rough sea')).toBeTruthy()
  expect(screen.getByText('Badge of the inspector: 1')).toBeTruthy()
  const chip = screen.getByText('Checked: Hull OR 100%').parentElement!
  expect(screen.queryByText(/Passengers/)).toBeNull() // neither end is set
  await userEvent.click(within(chip).getByRole('button', { name: 'Remove' }))
  // With the removed filter the open range is gone as well, since it narrows nothing. The others
  // keep their encoding.
  await expect
    .poll(() => inputsOf('GetSearchResults').at(-1))
    .toEqual({ searchValue: `form_id_i=${id}&q=50%25&weather=Rough%20sea&badgeId=1` })
  // The keyword's chip leads to the field where it can be changed.
  await userEvent.click(screen.getByRole('button', { name: '50%' }))
  expect(document.activeElement).toBe(await keyword())
  // Taking off the form takes its fields along: "Weather" belongs to the form and means nothing
  // without it.
  await userEvent.click(within(screen.getByText(/: Inspection/).parentElement!).getByRole('button'))
  await screen.findByText(/: All/)
  expect(screen.queryByText(/Weather/)).toBeNull()
})

test('chips explain what a link searches for, and take the explanation along', async () => {
  const room = 'adv_loops=5&txt_adv_loops=Action%20Required'
  // A `txt_` parameter holds the words for the one named after it: `cc=3` shows as "R&D #12",
  // decoded from `txt_cc`.
  const { inputsOf } = open(`/search?q=&cc=3&txt_cc=R%26D%20%2312&adv_members=2&txt_adv_members=Ben&${room}`)
  const chip = (await screen.findByText('Mentions: R&D #12')).parentElement!
  expect(screen.getByText('Members: Ben')).toBeTruthy()
  // This chip shows the number although a text came with it, and the next check makes sure that
  // neither that text nor a `txt_` name appears.
  expect(screen.getByText('Rooms: 5')).toBeTruthy()
  expect(screen.queryByText(/txt_|Action/)).toBeNull()
  await userEvent.click(within(chip).getByRole('button', { name: 'Remove' }))
  // `cc` and `txt_cc` go together, as an explanation without its filter would be left over. The
  // empty `q` is gone too.
  await expect
    .poll(() => inputsOf('GetSearchResults').at(-1))
    .toEqual({ searchValue: 'adv_members=2&txt_adv_members=Ben&adv_loops=5&txt_adv_loops=Action Required' })
})

test('a date that can’t be read holds the search back, and loses no other filter', async () => {
  const { inputsOf } = open('/search')
  await userEvent.click(await screen.findByRole('switch', { name: 'More filters' }))
  await userEvent.click(screen.getByRole('checkbox', { name: 'Include archived posts' }))
  const from = screen.getByRole<HTMLInputElement>('textbox', { name: 'From' })
  // Four ways to set off or save a search: the button, Enter in the keyword, the results tab and
  // the subscribe button. Each must end at the unreadable field. Within the loop, `act` is the
  // step and hides the imported function of that name.
  for (const act of [
    async () => userEvent.click(screen.getByRole('button', { name: 'Search' })),
    async () => userEvent.type(await keyword(), 'ferry{Enter}'),
    async () => userEvent.click(screen.getByRole('tab', { name: 'Results' })),
    async () => userEvent.click(await follow('Subscribe')),
  ]) {
    // The date is typed anew for each way, so that every round starts from the same unreadable
    // text. Dates are read month first here, and there is no month 31.
    await userEvent.clear(from)
    await userEvent.type(from, '31/12/2026')
    await act()
    expect(document.activeElement).toBe(from)
    expect(from.value).toBe('31/12/2026')
    await screen.findByText(/This date can’t be read/)
  }
  // After all four ways no search has gone out and no dialog for saving has opened.
  expect([inputsOf('GetSearchResults'), screen.queryByRole('dialog')]).toEqual([[], null])
  await userEvent.clear(from)
  await userEvent.type(from, '12/31/2026')
  await userEvent.click(screen.getByRole('tab', { name: 'Results' }))
  // The same day written month first is read as 2026-12-31. The keyword and the checkbox, both set
  // while the date was unreadable, are still there.
  await expect
    .poll(() => inputsOf('GetSearchResults'))
    .toEqual([{ searchValue: 'q=ferry&adv_sort_relevance=1&adv_include_archived=true&adv_start=2026-12-31' }])
})

test('forms that could not be read are asked for again', async () => {
  const tenant = createTenant()
  // Fails just once, so that "Try again" gets the real forms.
  tenant.reply('GetForms', { error: 'No forms today', times: 1 })
  const { id } = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  const { inputsOf } = open(`/search?form_id_i=${id}&weather=Rough%20sea`, tenant)
  await userEvent.click(await screen.findByRole('tab', { name: 'Filters' }))
  await screen.findByText('No forms today')
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  // The choice from the address outlasts the failure: as soon as the form is known, its option is
  // checked.
  expect((await screen.findByRole<HTMLInputElement>('radio', { name: 'Rough sea' })).checked).toBe(true)
  await userEvent.click(screen.getByRole('tab', { name: 'Results' }))
  await expect
    .poll(() => inputsOf('GetSearchResults').at(-1))
    .toEqual({ searchValue: `form_id_i=${id}&weather=Rough%20sea` })
})

test('a search waits for the form whose options it names, also while the line is down', async () => {
  const tenant = createTenant()
  // Cuts the reading of the single form, which is needed to make sense of `weather`.
  const mend = cutLine(tenant, 'GetForm')
  const { id } = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  const { inputsOf } = open(`/search?form_id_i=${id}&weather=Rough%20sea`, tenant)
  await screen.findByText(/can’t be reached/)
  // Checked once the failure shows, so the search had its chance to go out and didn't.
  expect(inputsOf('GetSearchResults')).toEqual([])
  mend()
  // The line is mended, but the answer is held to look at the moment between: no chip for the
  // weather may show until the form is known.
  const release = tenant.hold('GetForm')
  await userEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(screen.queryByText(/weather/i)).toBeNull()
  release()
  await screen.findByText('Weather: Rough sea')
  // The search follows the form, and goes out once in spite of the failed attempt before it.
  await expect
    .poll(() => inputsOf('GetSearchResults'))
    .toEqual([{ searchValue: `form_id_i=${id}&weather=Rough%20sea` }])
})

test('a search has the fields that its form has by now, and leads on from one that is gone', async () => {
  const tenant = createTenant()
  const form = tenant.data.forms.find(({ name }) => name === 'Inspection')!
  const address = `/search?form_id_i=${form.id}&ship=Vega`
  const { history } = open(address, tenant)
  // No route matches '/', so leaving for it unmounts the pane, and coming back mounts it anew.
  // That is what lets a change of the form on the server be noticed.
  const comeBack = async () => {
    act(() => history.push('/'))
    act(() => history.push(address))
    await userEvent.click(await screen.findByRole('tab', { name: 'Filters' }))
  }
  await screen.findByText('Ship: Vega')
  // Changed in the tenant's data after the first reading, so the client still holds the label
  // "Ship" when the pane is left.
  form.fields.find(({ name }) => name === 'ship')!.label.search = 'Vessel'
  await comeBack()
  await screen.findByLabelText('Vessel')

  form.deleted = true
  await comeBack()
  await screen.findByText('No such form')
  expect(screen.queryByLabelText('Vessel')).toBeNull()
  // The options open on the press of the mouse button, so that event is fired directly.
  fireEvent.mouseDown(screen.getByRole('combobox', { name: /Filter options/ }))
  expect(screen.queryByRole('option', { name: 'Inspection' })).toBeNull()
  // The deleted form is no longer offered, yet the select still leads out of the dead end:
  // choosing "All" removes the notice.
  await userEvent.click(screen.getByRole('option', { name: 'All' }))
  await waitFor(() => expect(screen.queryByText('No such form')).toBeNull())
})

test('a search that has failed says so', async () => {
  const tenant = createTenant()
  // An error in the answer must come up in the list with its own text and a way to retry, and not
  // pass for an empty result.
  tenant.reply('GetSearchResults', { error: 'The index is away' })
  open('/search?q=ferry', tenant)
  await screen.findByText('The index is away')
  expect(screen.getByRole('button', { name: 'Try again' })).toBeTruthy()
})

test('the follow button waits for the lookup, and claims nothing that the server has refused', async () => {
  const { tenant, inputsOf } = open('/search?q=ferry')
  // Counts the subscribed searches of user 1 and reads the tenant afresh at each call, so it shows
  // what the server has really kept.
  const saved = () => tenant.data.savedSearches.filter(({ userId, subscribed }) => subscribed && userId === 1)
  const before = saved().length
  // The button is marked as disabled by ARIA while the lookup runs; once the attribute is gone,
  // the state of the search is known.
  await waitFor(async () => expect((await follow('Subscribe')).ariaDisabled).toBeNull())
  const release = tenant.hold('GetSavedSearch')
  await userEvent.type(await keyword(), ' oslo{Enter}')
  // The new keyword needs a lookup of its own, which is held back. A click in the meantime must
  // not open the dialog, as the search might be saved already.
  await userEvent.click(await follow('Subscribe'))
  expect(screen.queryByRole('dialog')).toBeNull()
  release()
  await waitFor(async () => expect((await follow('Subscribe')).ariaDisabled).toBeNull())

  tenant.reply('SubscribeToSearch', { error: 'Too many searches', times: 1 })
  await userEvent.click(await follow('Subscribe'))
  const name = await screen.findByPlaceholderText<HTMLInputElement>('Enter name for saved search')
  await userEvent.type(name, 'Oslo{Enter}')
  await screen.findByText('Too many searches')
  // After the refusal the name is still in the field and no success is claimed, so Enter alone is
  // enough to try again.
  expect([name.value, screen.queryByText(/You are/)]).toEqual(['Oslo', null])
  await userEvent.type(name, '{Enter}')
  await screen.findByText('Subscribed to “Oslo”')
  // The text saved is that of the changed search, with both words.
  expect(inputsOf('SubscribeToSearch').at(-1)).toEqual({ name: 'Oslo', searchValue: 'q=ferry oslo&' })

  tenant.reply('UnsubscribeFromSearch', { error: 'Not today', times: 1 })
  await userEvent.click(await follow('Subscribed'))
  await screen.findByText('Not today')
  // The refused attempt to unsubscribe leaves the saved search in place, and the button goes on
  // saying "Subscribed".
  expect(saved()).toHaveLength(before + 1)
  await userEvent.click(await follow('Subscribed'))
  await screen.findByText('No longer subscribed to “Oslo”')
  await follow('Subscribe')
  // Back to the count from the start: one was added and that one is gone.
  expect(saved()).toHaveLength(before)
})

test('a search that was saved without an answer shows that, also to who has given up', async () => {
  const { tenant, inputsOf } = open('/search?q=ferry')
  await waitFor(async () => expect((await follow('Subscribe')).ariaDisabled).toBeNull())
  // Cut after the lookup has come through, so the saving itself is what gets no answer.
  const mend = cutLine(tenant, 'SubscribeToSearch')
  await userEvent.click(await follow('Subscribe'))
  await userEvent.type(await screen.findByPlaceholderText('Enter name for saved search'), 'Ferries{Enter}')
  await screen.findByText(/isn’t clear yet/)
  // Closing the dialog is giving up: what comes later has to show in the button alone.
  await userEvent.keyboard('{Escape}')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  mend()
  // The outcome is found out some time after the line is mended, hence the longer wait.
  await waitFor(() => follow('Subscribed'), { timeout: 5000 })
  // One request to save was sent in all, so the button didn't get to "Subscribed" by saving the
  // search a second time.
  expect(inputsOf('SubscribeToSearch')).toHaveLength(1)
})
