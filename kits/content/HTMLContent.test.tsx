/*
 * Draws stored HTML through HTMLContent and checks what a reader sees and what a click sets off.
 * In the tables a row holds the HTML and its outcome, and the body below them draws it. For the
 * first table, sketch turns the drawn page into a short string, so that one comparison covers
 * chips, links, breaks and players. Clicks are judged by spies on window.open, by the callbacks
 * and by what reaches the window.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { StaticSettingsProvider } from 'kits/settings-theme/settingsIndex'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { installNativeShell } from 'tests/nativeShell'
import { expect, it, vi } from 'vitest'
import type { ContentRendererOptions } from './ContentRendererOptions'
import { HTMLContent } from './HTMLContent'

const show = (options: ContentRendererOptions) =>
  render(<HTMLContent {...options} />, {
    // As a wrapper, the theme also surrounds what rerender draws, so tests can hand that a bare
    // HTMLContent.
    wrapper: ({ children }) => <ThemeProvider theme={defaultTheme}>{children}</ThemeProvider>,
  })

/** What is drawn, in short: `[@ada]` is a chip, `[address]` a link, `|` a line break, `[…]` a box for a long word. */
function sketch(node: Node): string {
  if (!(node instanceof Element)) return node.textContent ?? ''
  const inside = Array.from(node.childNodes, sketch).join('')
  if (node.localName === 'br') return '|'
  if (node.localName === 'textarea') return '[…]'
  // A player is told by the last part of its path: an address ending in /abc?x=1 gives [player
  // abc]. A frame without src would throw here and fail the test.
  if (node.localName === 'iframe') return `[player ${node.getAttribute('src')!.split('?')[0]!.split('/').at(-1)}]`
  return node.localName === 'a' || node.matches('.mention-chip, .hashtag-chip') ? `[${inside}]` : inside
}

const player = '[player abc]'
// Blanks count exactly. In the rows on lines, a text without blocks gets a break for each line
// end; among paragraphs, line ends stay and only br breaks. A word of 1000 letters stays text, one
// of 1001 becomes a box. Two addresses of one film, even written differently, share one appended
// player.
it.each<[html: string, sketch: string, options?: ContentRendererOptions]>([
  ['two  blanks', 'two  blanks'],
  ['to @ada: #tide, a#b and a@b', 'to [@ada:] [# tide,] a#b and a@b'],
  ['# and @', '[# ] and [@]'],
  // as the editor stores them, and with the blanks that browsers write
  ['Hi <span class="fr-deletable fr-tribute">\n\t\t@ada\n\t</span>&nbsp;there', 'Hi [\n\t\t@ada\n\t]\u00A0there'],
  ['😀&nbsp;#tide&nbsp;now', '😀\u00A0[# tide]\u00A0now'],
  // lines
  ['one\ntwo\n\n#tide\n@ada\nthree', 'one|two||[# tide]|[@ada]|three'],
  ['<b>one</b>\ntwo', 'one|two'],
  ['<div>\n  <p>\n    one<br>\n    two\n  </p>\n</div>', '\n  \n    one|\n    two\n  \n'],
  // long words
  [`a ${'x'.repeat(1000)}`, `a ${'x'.repeat(1000)}`],
  [`a ${'x'.repeat(1001)} b`, 'a […] b'],
  // addresses
  ['at https://a.example', 'at https://a.example', { shouldEmbedLinks: undefined }],
  ['at (https://a.example/x), or', 'at [https://a.example/x] or'],
  ['at:https://a.example/x\nb', 'at:[https://a.example/x]|b'],
  ['https://a.example,www.b.org', '[https://a.example][www.b.org]'],
  ['ada@a.example a.Do #next.io v1.2', '[ada@a.example] a.Do [# next.io] v1.2'],
  ['www.Firma.berlin: (www.firma.berlin/kontakt).', '[www.Firma.berlin] [www.firma.berlin/kontakt]'],
  ['www.firma firma.cloud #www.firma.de #www.a.berlin', 'www.firma firma.cloud [# www.firma.de] [# www.a.berlin]'],
  ['my.www.a.berlin srv/www.a.berlin @www.a.berlin', 'my.www.a.berlin srv/www.a.berlin [@www.a.berlin]'],
  ['<a href="https://a.example">to @ada</a>', '[to @ada]'],
  // videos
  ['https://youtu.be/abc https://youtu.be/abc', `[https://youtu.be/abc] [https://youtu.be/abc]${player}`],
  ['<a href="https://youtu.be/abc">film</a> youtube.com/watch?v=abc', `[film] [youtube.com/watch?v=abc]${player}`],
  ['see https://youtu.be/abc now', `see ${player} now`, { shouldEmbedLinks: 'inline' }],
  ['https://vimeo.com/123', '[https://vimeo.com/123][player 123]'],
  ['at https://vimeo.com/123', 'at [https://vimeo.com/123]', { hideVimeoEmbeds: true }],
  // code
  ['<code>#a</code><pre><code>#b\n\n<i>c</i>\n@d https://a.example</code></pre>', '[# a]#b\n\nc\n@d https://a.example'],
])('%j shows %j', (textContent, expected, options) => {
  // The row's options come last and win, even as undefined: that row takes 'append' away, and its
  // address stays plain text.
  const { container } = show({ textContent, shouldEmbedLinks: 'append', ssr: true, ...options })
  expect(sketch(container)).toBe(expected)
})

it('hands over what was clicked', () => {
  const onInlineMentionClick = vi.fn()
  const onHashtagClick = vi.fn()
  show({ textContent: '<i>\n\t@ada\n</i> #tide', onInlineMentionClick, onHashtagClick })
  // Chips are buttons only with a handler. They are found by names without outer blanks, yet the
  // handler gets the mention with its line ends and tab, and the tag without the sign drawn before
  // it.
  fireEvent.click(screen.getByRole('button', { name: '@ada' }))
  fireEvent.click(screen.getByRole('button', { name: '# tide' }))
  expect(onInlineMentionClick).toHaveBeenCalledExactlyOnceWith('\n\t@ada\n')
  expect(onHashtagClick).toHaveBeenCalledExactlyOnceWith('tide')
})

it('reads a text once for each place of its videos, and shows those of the present text alone', () => {
  const textContent = 'kept https://youtu.be/abc'
  const { container, rerender } = show({ textContent, shouldEmbedLinks: 'append' })
  // Without this option, the address in a text not read before stays plain, as a row above shows.
  // This text has been read with 'append', and that result is expected again.
  rerender(<HTMLContent textContent={textContent} />)
  expect(sketch(container)).toBe(`kept [https://youtu.be/abc]${player}`)
  rerender(<HTMLContent textContent={textContent} shouldEmbedLinks="inline" />)
  expect(sketch(container)).toBe(`kept ${player}`)
  rerender(<HTMLContent textContent="another" shouldEmbedLinks="append" />)
  expect(sketch(container)).toBe('another')
})

// React takes ref, key, children and dangerouslySetInnerHTML as its own, and throws when given
// both of the last two.
it('keeps styles that are hard to read, and shows a text with names that mean something to React', () => {
  show({
    textContent: `<p style="height: 3px !important; nonsense; width: 5px">#a</p>
      <p ref="a" key="b" children="c" dangerouslysetinnerhtml="d">#e</p>`,
  })
  // The declaration that can't be read goes alone, and so does the mark of importance.
  expect(screen.getByText('# a').parentElement!.style.cssText).toBe('height: 3px; width: 5px;')
  expect(screen.getByText('# e')).toBeTruthy()
})

const ship = { id: 7, url: 'https://cdn.example/ship.png', typeSpecificProps: { width: 1200, height: 800 } }
// A width in px gets its height from the attachment's proportions: 300 × 800 / 1200 = 200. A width
// in percent sets neither attribute. A reference that fits no attachment, or stands in pre, stays
// as stored, and a click on it opens nothing. Within a link, the click opens the link's address
// instead of the picture.
it.each([
  { html: '<img src="INLINE_IMAGE:7" style="width: 300px" class="fr-dii">', src: ship.url, size: ['300', '200'] },
  { html: '<img src="INLINE_IMAGE:7" style="width: 50%">', src: ship.url },
  { html: '<img src="INLINE_IMAGE:7">', src: ship.url },
  { html: '<img src="INLINE_IMAGE:8" style="width: 300px">', src: 'INLINE_IMAGE:8' },
  { html: '<img src="INLINE_IMAGE:">', src: 'INLINE_IMAGE:' },
  { html: '<pre><img src="INLINE_IMAGE:7"></pre>', src: 'INLINE_IMAGE:7' },
  { html: '<a href="https://a.example"><img src="INLINE_IMAGE:7"></a>', src: ship.url, opened: ['https://a.example'] },
])('$html shows $src', ({ html, src, size = [null, null], opened = src === ship.url ? [src] : [] }) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const { container } = show({ textContent: html, inlineAttachments: [ship] })
  const image = container.querySelector('img')!
  expect(image.getAttribute('src')).toBe(src)
  expect([image.getAttribute('width'), image.getAttribute('height')]).toEqual(size)
  fireEvent.click(image)
  expect(open.mock.calls.map(([address]) => address)).toEqual(opened)
})

// The text stays the same and just the attachment changes: a result kept by the text alone would
// go on showing blob:1.
it('follows a picture to its new address', () => {
  const textContent = '<img src="INLINE_IMAGE:7">'
  const { container, rerender } = show({ textContent, inlineAttachments: [{ id: 7, url: 'blob:1' }] })
  rerender(<HTMLContent textContent={textContent} inlineAttachments={[ship]} />)
  expect(container.querySelector('img')!.src).toBe(ship.url)
})

it.each([
  ['/rooms/5?folder=7', 'client'],
  ['https://acme.example/rooms/5?folder=7', 'client'],
  ['https://elsewhere.example/rooms/5', 'new window'],
  ['tel:+4940123', 'browser'],
])('a click on %s is one for the %s, in code too', (address, taker) => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null)
  const onInternalLinkClick = vi.fn()
  show({
    textContent: `<a href="${address}"><b>there</b></a><pre><a href="${address}">there</a></pre>`,
    appDomainName: 'acme.example',
    onInternalLinkClick,
  })
  // Two hits: the b inside the first link, whose click has to bubble up to it, and the link in
  // pre.
  for (const link of screen.getAllByText('there')) {
    let isForBrowser = false
    const handleRest = (event: Event) => {
      isForBrowser = !event.defaultPrevented
      event.preventDefault() // this page has no browser around it
    }
    // The window hears a click after the handlers within the page, so defaultPrevented tells
    // whether one of them took it. Listening once leaves the next click to its own listener.
    window.addEventListener('click', handleRest, { once: true })
    fireEvent.click(link)
    expect(isForBrowser).toBe(taker === 'browser')
  }
  const inside = [{ pathName: '/rooms/5', queryString: '?folder=7' }]
  expect(onInternalLinkClick.mock.calls).toEqual(taker === 'client' ? [inside, inside] : [])
  const outside = [address, '_blank', 'noopener']
  expect(open.mock.calls).toEqual(taker === 'new window' ? [outside, outside] : [])
})

const settings = {
  app: { vapp_id: 1, app_name: 'Acme', domain_name: 'acme.example', cdn_url: 'https://files.example/cdn' },
  theme: defaultTheme,
  isAuthenticatedVersion: true,
}
// The whole host decides whether a document is the tenant's own: a longer one that just starts
// with acme.example doesn't count. With ssr even an own document is a link.
it.each<[address: string, role: string, options?: ContentRendererOptions]>([
  ['/cdn/plan.pdf', 'region'],
  ['https://acme.example/plan.PDF?page=2', 'region'],
  ['https://files.example/plan.pdf', 'region'],
  ['https://files.example/plan.pdf', 'link', { ssr: true }],
  ['https://elsewhere.example/plan.pdf', 'link'],
  ['https://acme.example.evil.example/plan.pdf', 'link'],
])('the document in the frame of %s is a %s', (src, role, options) => {
  const textContent = `<p>At <b><iframe src="${src}" width="640" height="50%"></iframe></b></p>`
  const { container } = render(
    <StaticSettingsProvider settings={settings}>
      <ThemeProvider theme={defaultTheme}>
        <HTMLContent textContent={textContent} {...options} />
      </ThemeProvider>
    </StaticSettingsProvider>,
  )
  const place = screen.getByRole(role, { name: /^plan.pdf$/i })
  // A bare number becomes px, so 640 gives 640px, while 50% passes unchanged.
  if (role === 'region') expect(place.style.cssText).toBe('--frame-width: 640px; --frame-height: 50%;')
  else expect(place).toMatchObject({ href: src, target: '_blank' })
  expect(container.querySelector('iframe')).toBeNull()
})

it("has the phone shell dial, whose page can't", () => {
  const { requests } = installNativeShell()
  show({ textContent: '<a href="tel:+4940123">call</a>' })
  fireEvent.click(screen.getByText('call'))
  expect(requests).toEqual([expect.arrayContaining(['open', 'tel:+4940123', '_system'])])
})

it('a long text comes whole, each part once', async () => {
  // With its tags the text has 65,890 characters, more than the 50,000 above which HTMLContent
  // draws the start first and defers the rest.
  const lines = Array.from({ length: 1000 }, (_, at) => `line ${at} ${'tide '.repeat(10)}`)
  const { container } = show({ textContent: lines.map((line) => `<p>${line}</p>`).join('') })
  // The rest may come in a later render, hence the polling. Comparing whole lists also catches
  // parts that are doubled or out of order.
  await expect.poll(() => Array.from(container.querySelectorAll('p'), (part) => part.textContent)).toEqual(lines)
})
