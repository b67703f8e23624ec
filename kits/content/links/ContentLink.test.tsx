/*
 * Renders `ContentLink` inside a theme and a content context, then checks what it shows, which
 * lookups it makes and who handles a click. `show` draws a link from bare props, as for an address
 * found in text, while `showStored` parses HTML first and passes its anchor along as `node`.
 * `lookups` supplies fixed rooms and posts in place of the context's hooks, and `clickFor` tells
 * whether the link left a click to the browser.
 */
import { createEvent, fireEvent, render, screen } from '@testing-library/react'
import parse, { Element } from 'html-react-parser'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { installNativeShell } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import type { ContentClicks, ContentLookups } from '../ContentRendererOptions'
import { HTMLContentContextProvider } from '../HTMLContentContext'
import { ContentLink, type ContentLinkProps } from './ContentLink'

const show = (link: ContentLinkProps, options: ContentClicks & ContentLookups = {}) =>
  render(
    <ThemeProvider theme={defaultTheme}>
      <HTMLContentContextProvider appDomainName="acme.example" {...options}>
        <ContentLink {...link} />
      </HTMLContentContextProvider>
    </ThemeProvider>,
  ).container

/** A link for each anchor of a stored text. */
const showStored = (html: string, options?: ContentClicks & ContentLookups) => {
  // The parser offers a parent to `replace` before its children, so `??=` keeps the outermost
  // element: for `<a><b>` that is the anchor. Nothing is returned from `replace`, so parsing just
  // goes on.
  let node: Element | undefined
  parse(html, {
    replace: (each) => {
      if (each instanceof Element) node ??= each
    },
  })
  return show({ url: node?.attribs.href, node }, options)
}

/** Whether the browser still acts on the click; here there is none that could. */
const clickFor = (element: HTMLElement, keys?: MouseEventInit) => {
  const click = createEvent.click(element, keys)
  let isLeft = false
  // React listens at its root container, below the window, so this listener runs after the link's
  // own handler and sees what that decided.
  window.addEventListener(
    'click',
    (event) => {
      // Must be read before the next line prevents the default itself, or every click would look
      // taken.
      isLeft = !event.defaultPrevented
      event.preventDefault()
    },
    { once: true },
  )
  fireEvent(element, click)
  return isLeft
}

const lookups = () => {
  // Room 12 and post 345 exist, and id 99 stays loading. Other ids get an empty object as a room
  // and undefined as a post, so the chips have to cope with both.
  const rooms: Record<number, object> = { 12: { name: 'Harbour', folders: [{ id: 7, name: 'Plans' }] } }
  const posts: Record<number, object> = { 345: { content: { title: 'Ropes &amp; <knots>' } } }
  return {
    useRoomHook: vi.fn(({ roomId }: { roomId: number }) => ({ loading: roomId === 99, data: rooms[roomId] ?? {} })),
    usePostHook: vi.fn(({ postId }: { postId: number }) => ({ loading: postId === 99, data: posts[postId] })),
  }
}

it.each([
  ['/rooms/12-harbour', 'Harbour'],
  ['/loops/12', 'Harbour'],
  ['/rooms/12?folder=7', 'Plans'],
  ['/rooms/12/posts/345', 'Ropes & <knots>'],
  // on its way
  ['/rooms/99', '/rooms/99'],
  ['/posts/99', 'Loading post...'],
  // not there, or not for this member
  ['/rooms/5?tab=files', '/rooms/5'],
  ['/rooms/12?folder=8', '/rooms/12?folder=8'],
  ['/posts/5', '/posts/5'],
  // pages of another kind
  ['/constructor/5', '/constructor/5'],
  ['/', '/'],
])('an address like %s shows as %s', (url, text) => {
  // No `node` is given, so the chip is chosen by kind. A room without a name falls back to its
  // path and drops the query, whereas an unknown folder shows path and query. "constructor" is a
  // name that plain objects inherit, and it must not be taken for a kind in the chip map.
  expect(show({ url, text: url }, lookups()).textContent).toBe(text)
})

it.each(['/rooms/new', '/rooms/0', '/posts', '/rooms/new?folder=7', '/rooms/12?folder=x'])(
  'nothing is asked about %s',
  (url) => {
    // An id has to start with a number above zero. "new" and "x" give NaN, "/posts" has an empty
    // id and 0 is not above zero. In the last address room 12 would pass, but without a usable
    // folder id the room isn't looked up either.
    const { useRoomHook, usePostHook } = lookups()
    expect(show({ url }, { useRoomHook, usePostHook }).textContent).toBe(url)
    expect([...useRoomHook.mock.calls, ...usePostHook.mock.calls]).toEqual([])
  },
)

it('a page of the tenant opens in the client, or where the browser is told to open it', () => {
  const onInternalLinkClick = vi.fn()
  showStored('<a href="https://acme.example/rooms/12?folder=7" class="fr-strong">the <b>plans</b></a>', {
    ...lookups(),
    onInternalLinkClick,
  })
  const link = screen.getByRole('link', { name: 'the plans' })
  // The chip's address is path and query alone, so the browser resolves it against the page's own
  // origin, not against acme.example.
  expect(link).toMatchObject({ href: `${location.origin}/rooms/12?folder=7` })
  expect(link.classList).toContain('fr-strong')
  // With a key held the handler returns before `preventDefault`, and the client isn't told.
  expect(clickFor(link, { ctrlKey: true })).toBe(true)
  expect(onInternalLinkClick).not.toHaveBeenCalled()
  // The click lands on the nested `<b>` and bubbles up to the anchor's handler.
  expect(clickFor(screen.getByText('plans'))).toBe(false)
  expect(onInternalLinkClick).toHaveBeenCalledExactlyOnceWith({ pathName: '/rooms/12', queryString: '?folder=7' })
})

it.each([
  ['https://elsewhere.example/rooms/5', 'new window'],
  ['blob:https://acme.example/1', 'new window'],
  ['tel:+4940123', 'browser'],
  ['webcal://acme.example/team', 'browser'],
])('a click on %s is one for the %s', (url, taker) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  showStored(`<a href="${url}" style="color: red"><b>there</b></a>`)
  expect(screen.getByRole('link').style.color).toBe('red')
  // For `tel:` and `webcal:` the link gets an `href` but no click handler, so the default action
  // stays. `blob:` counts as a page, like http, and is opened by script.
  expect(clickFor(screen.getByText('there'))).toBe(taker === 'browser')
  expect(open.mock.calls).toEqual(taker === 'browser' ? [] : [[url, '_blank', 'noopener']])
})

it("has the phone shell dial, whose page can't", () => {
  const { requests } = installNativeShell()
  show({ url: 'tel:+4940123', text: 'call' })
  expect(clickFor(screen.getByText('call'))).toBe(false)
  expect(requests).toEqual([expect.arrayContaining(['open', 'tel:+4940123', '_system'])])
})

it.each(['java\nscript:alert(1)', ' JavaScript:alert(1)', 'data:text/html,hi', 'https://['])(
  '%j leads nowhere',
  (url) => {
    const open = vi.spyOn(window, 'open')
    show({ url, text: 'there' })
    // The URL parser drops the line break, trims the leading blank and lowercases the scheme, so
    // the first two both end up as `javascript:`. Such an anchor gets no `href`, and without one
    // it doesn't have the link role.
    expect(screen.queryByRole('link')).toBeNull()
    clickFor(screen.getByText('there'))
    expect(open).not.toHaveBeenCalled()
  },
)

it('markup for elsewhere has outside addresses only, and no marks', () => {
  expect(show({ url: 'https://elsewhere.example', text: 'there', ssr: true }).querySelector('svg')).toBeNull()
  expect(screen.getByRole('link', { name: 'there' })).toMatchObject({ href: 'https://elsewhere.example/' })
  // The query looks into the container of this second rendering, so the outside link drawn above
  // doesn't count.
  expect(show({ url: '/rooms/12', ssr: true }).querySelector('a[href]')).toBeNull()
})
