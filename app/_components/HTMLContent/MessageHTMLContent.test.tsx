/*
 * Renders message HTML with a simulated tenant and checks what leaves the client: requests in
 * `sent`, navigation in `history`, and messages posted to frames. Plain text goes through the
 * content bindings, while text with an `htmlcode` element goes into a sandboxed frame. `frames`
 * wraps each such frame, so that a test can speak as its page and read the resulting box. Sizes
 * and resizes are simulated through `clientWidth` and `ResizeObserver`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, it, vi } from 'vitest'
import { ModalBodies } from '~/_components/Modals/ModalBodies'
import { RootContextProvider } from '~/Root/RootContext'
import { MessageHTMLContent } from './MessageHTMLContent'

const bodies = { UserProfileModalBody: (props: object) => `profile ${(props as { userId: number }).userId}` }

it('leads to members, tags and pages, and tells what rooms and posts are called', async () => {
  // The line breaks and tabs matter: the search gets them as they are, while the comparison of
  // aliases trims them.
  const mention = (alias: string) => `<span class="fr-deletable fr-tribute">\n\t\t@${alias}\n\t</span>&nbsp;`
  const tenant = createTenant()
  // Ruben stands first and his alias contains "ben", so taking the first hit would open profile
  // 999 instead of 2. The capital in "Ben" needs a comparison that ignores case.
  tenant.data.members.unshift({ ...tenant.data.members[1]!, id: 999, displayName: 'Ruben Okafor', alias: 'ruben' })
  tenant.data.members[2]!.alias = 'Ben'
  const { history, sent } = renderWithTenant(
    <ModalBodies value={bodies}>
      <MessageHTMLContent
        textContent={`<p>${mention('nobody')}${mention('ben')} #R&amp;D+50%#1 <a href="/rooms/1?folder=2">When?</a>
          http://localhost/rooms/2 /posts/1 http://localhost/posts/1 http://localhost/rooms/new</p>`}
      />
    </ModalBodies>,
    { tenant },
  )
  await screen.findByText(tenant.data.rooms[1]!.name)
  await screen.findByText(tenant.data.posts[0]!.content.title)
  // Post 1 is named twice but requested once. The link with words of its own and `/rooms/new`
  // cause no request.
  expect(sent).toEqual([{ GetRoomWithoutMembers: { roomId: 2 } }, { GetPost: { postId: 1 } }])

  fireEvent.click(screen.getByText('# R&D+50%#1'))
  // Unless encoded, the `#` would begin the hash and the `&` another parameter, cutting the tag
  // short.
  expect(history.location).toMatchObject({ pathname: '/search', search: '?q=%23R%26D%2B50%25%231', hash: '' })
  fireEvent.click(screen.getByText('When?'))
  expect(history.location).toMatchObject({ pathname: '/rooms/1', search: '?folder=2' })

  sent.length = 0
  const refuse = tenant.reply('SearchWithPagination', { error: 'Refused' })
  fireEvent.click(screen.getByText('@ben'))
  await waitFor(() => expect(sent).toHaveLength(1))
  refuse()
  await act(async () => fireEvent.click(screen.getByText('@nobody')))
  fireEvent.click(screen.getByText('@ben'))
  await screen.findByText('profile 2')
  expect(sent.at(-1)).toMatchObject({ SearchWithPagination: { input: { searchText: '\n\t\t@ben\n\t', type: 'user' } } })
  // One profile in all: the refused search opens nothing and raises no alert.
  expect([screen.queryAllByText(/^profile/).length, screen.queryByRole('alert')]).toEqual([1, null])
})

const ORIGIN = 'http://localhost:8080'
const code = (text: string) => `<p>Before <htmlcode><b>${text}</b></htmlcode></p>`

/** The frames on the screen, each with what its page hears and a way to speak for it. */
const frames = () =>
  screen.getAllByTitle<HTMLIFrameElement>('Embedded page').map((frame) => {
    // The mock keeps messages from being delivered. Its `calls` array goes on filling, so `heard`
    // also shows what is posted later.
    const page = frame.contentWindow!
    const heard = vi.spyOn(page, 'postMessage').mockImplementation(() => {}).mock.calls
    const id = frame.src.split('/').at(-1)
    // A sandboxed page without `allow-same-origin` has an opaque origin, which messages give as
    // the string "null". `message` is spread after `id`, so a test can claim another id.
    const say = (message: object, { origin = 'null', source = page as Window } = {}) =>
      act(() => void window.dispatchEvent(new MessageEvent('message', { source, origin, data: { id, ...message } })))
    const box = frame.parentElement!
    return { frame, id, heard, say, look: () => [box.parentElement!.style.height, box.style.width, box.style.opacity] }
  })

it('runs HTML code in a frame apart from the client, at the scale that fits', async () => {
  vi.spyOn(Element.prototype, 'clientWidth', 'get').mockReturnValue(600)
  const { rerender, tenant } = renderWithTenant(
    <>
      <MessageHTMLContent textContent={code('one')} />
      <MessageHTMLContent textContent={code('two')} />
    </>,
  )
  await screen.findAllByTitle('Embedded page')
  const [first, second] = frames() as [ReturnType<typeof frames>[0], ReturnType<typeof frames>[0]]
  expect(first.frame.src).toBe(`${ORIGIN}/${tenant.data.appSettings.vapp_id}/views/iframe/${first.id}`)
  expect(first.frame.getAttribute('sandbox')).not.toContain('allow-same-origin')
  expect(screen.queryByText(/Before/)).toBeNull()

  first.say({ action: 'ready' })
  const name = tenant.data.members[0]!.displayName
  // An opaque origin can't be named as a target, hence the "*".
  expect(first.heard).toEqual([[{ content: code('one'), name, id: first.id }, '*']])
  expect(second.heard).toEqual([])

  const size = { action: 'size', width: 1200, height: 500 }
  const unseen = ['100%', '100%', '0']
  // Each of these breaks one condition: the id, the sending window, the origin, or a width that is
  // a finite positive number. Both frames must stay unseen.
  first.say({ ...size, id: second.id })
  first.say(size, { source: window })
  first.say(size, { source: second.frame.contentWindow! })
  first.say(size, { origin: 'https://elsewhere.example' })
  for (const width of [0, -5, Number.NaN, Number.POSITIVE_INFINITY, '600', undefined]) first.say({ ...size, width })
  expect([first.look(), second.look()]).toEqual([unseen, unseen])

  first.say(size)
  second.say({ ...size, width: 600 }, { origin: ORIGIN })
  // 1200 into 600 gives a ratio of 0.5: the box keeps its 1200px and takes up 500 * 0.5 = 250px of
  // height. A width of 600 fits as it is.
  expect([first.look(), second.look()]).toEqual([
    ['250px', '1200px', '1'],
    ['500px', '100%', '1'],
  ])

  rerender(<MessageHTMLContent textContent={code('three')} />)
  await waitFor(() => expect(first.frame.isConnected).toBe(false))
  const [next] = frames()
  next!.say({ action: 'ready' })
  expect(next!.heard[0]).toMatchObject([{ content: code('three') }, '*'])
})

it('comes to rest with a page that tells its size late', async () => {
  let available = 1000
  vi.spyOn(Element.prototype, 'clientWidth', 'get').mockImplementation(() => available)
  let resize = () => {}
  class Watch extends ResizeObserver {
    constructor(report: ResizeObserverCallback) {
      super(report)
      // Reports a resize on demand, with the width as the only part of the entry that
      // `usePageScale` reads.
      resize = () => report([{ contentRect: { width: available } } as ResizeObserverEntry], this)
    }
  }
  vi.stubGlobal('ResizeObserver', Watch)
  renderWithTenant(<MessageHTMLContent textContent={code('one')} />)
  await screen.findByTitle('Embedded page')
  const [{ say, look }] = frames() as [ReturnType<typeof frames>[0]]
  say({ action: 'size', width: available, height: 100 })

  // Only now, since finding the frame above waits in real time.
  vi.useFakeTimers()
  available = 300
  act(resize)
  let known = 1000
  const news: { width: number; at: number }[] = []
  // Plays a page that tells each new frame width 400 ms late. The frame swings between 300 and
  // 1000 at first, and each swing doubles the pause: 100, 200, then 400 ms. The stale 1000 told at
  // 1100 would count at 1500, but the 300 told at 1300 cancels it, and the frame stays at 300.
  for (let time = 0; time < 5000; time += 50) {
    // "100%" stands for the container's width, and "1000px" parses to 1000.
    const width = Number.parseFloat(look()[1]!.replace('100%', `${available}`))
    if (width !== known) news.push({ width, at: time + 400 })
    known = width
    if (news[0]?.at === time) say({ action: 'size', height: 100, ...news.shift() })
    act(() => void vi.advanceTimersByTime(50))
  }
  // No news under way means that the width has stopped changing, here at full width and unscaled.
  expect([news, look()]).toEqual([[], ['100px', '100%', '1']])
})

it('asks the server nothing for visitors', async () => {
  const { sent } = renderWithTenant(
    <RootContextProvider>
      <MessageHTMLContent textContent={code('one')} />
      <MessageHTMLContent textContent="http://localhost/rooms/2 http://localhost/posts/1 @ben" />
    </RootContextProvider>,
  )
  await screen.findByTitle('Embedded page')
  // Without a session the mention has no click handler, so this must not start a search.
  fireEvent.click(await screen.findByText('@ben'))
  const [{ heard, say }] = frames() as [ReturnType<typeof frames>[0]]
  say({ action: 'ready' })
  expect(heard[0]).toMatchObject([{ name: undefined }, '*'])
  expect(sent).toEqual([])
})
