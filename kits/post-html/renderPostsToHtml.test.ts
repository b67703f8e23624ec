/*
 * Turns sample posts into HTML with `renderPostsToHtml`, parses the text again and checks what a
 * reader would find in it. `postWith` completes partial posts, and `render` adds checks that hold
 * for each text it parses. Tests that compare several texts or expect a failure call
 * `renderPostsToHtml` themselves. Settings are handed in throughout, and a stub in place of
 * `fetch` proves after each test that nothing was requested.
 */
import { defaultTheme } from 'kits/settings-theme/themeIndex'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { DigestPost } from './DigestPost'
import { renderPostsToHtml } from './renderPostsToHtml'

const app = {
  vapp_id: 1,
  app_name: 'Acme',
  domain_name: 'acme.example',
  app_icon_url: 'https://acme.example/icon.png',
  cdn_url: 'https://cdn.example',
}
const settings = { app, theme: defaultTheme, isAuthenticatedVersion: true }

/**
 * `content` is merged one level deep: a case that gives only a title keeps the default text, but a
 * given `form` or `user` replaces the default whole. A `user` of null therefore stays null.
 */
const postWith = ({ content, ...rest }: Partial<DigestPost>): DigestPost => ({
  id: 5,
  user: { displayName: 'Ann Lee', avatarSrc: 'https://cdn.example/me.png' },
  ...rest,
  content: { title: 'Hello', form: { body: { value: '<p>Text</p>' } }, ...content },
})

/** The text as the reader's program takes it. */
async function render(...posts: Partial<DigestPost>[]) {
  const html = await renderPostsToHtml({ posts: posts.map(postWith), settings })
  expect(html).not.toMatch(/undefined|null|NaN/)
  const { body, head } = new DOMParser().parseFromString(html!, 'text/html')
  // The text has no head of its own. The parser puts the leading style elements into one, and
  // starts the body at the first element of the markup.
  expect(head.querySelectorAll('style')).toHaveLength(2)
  return body
}

const request = vi.fn()
beforeEach(() => vi.stubGlobal('fetch', request))
afterEach(() => expect(request).not.toHaveBeenCalled())

it('a post shows its title, author, text and files, which lead to it', async () => {
  const body = await render({
    content: {
      title: 'Salt &amp; <b>pepper',
      attachments: [
        { id: 1, url: 'https://cdn.example/in.png', inline: true },
        { id: 2, url: 'https://cdn.example/film.mp4', type: 'video', name: 'Film', size: '3 MB' },
        { id: 3, url: 'https://cdn.example/plan.pdf', type: 'file', name: 'Plan' },
      ],
      form: { body: { value: '<p>See <img src="INLINE_IMAGE:1" style="width: 30px"></p>' } },
    },
  })
  // The title is decoded once, so `&amp;` becomes '&' while `<b>` stays visible as text. File 1
  // adds no caption, because it is inline and stands in the body as an image.
  expect(body.textContent).toBe('Salt & <b>pepperAnn LeeSee Film - 3 MBPlan')
  expect([...body.querySelectorAll('img')].map(({ src }) => src)).toEqual([
    'https://cdn.example/me_80c80.png',
    'https://cdn.example/in.png',
    'https://cdn.example/film.mp4',
  ])
  // Both files that stand apart share a single link.
  expect([...body.querySelectorAll('a')].map(({ href }) => href)).toEqual(['https://acme.example/posts/5'])
  expect([...body.querySelectorAll('hr')].map((line) => line.style.borderTopStyle)).toEqual(['dashed', 'solid'])
})

// The last column is the code of the first initial modulo 12: 'U' is 85 and gives 1, 'z' is 122
// and gives 2. The alias stays small in the text, as only the style makes capitals.
it.each<[string, DigestPost['user'], string, number]>([
  ['two words', { displayName: 'Ann Lee' }, 'AL', 5],
  ['no name', { displayName: ' ' }, 'U', 1],
  ['an alias', { alias: 'zoe' }, 'z', 2],
])('an author with %s', async (_, user, initials, color) => {
  const disc = (await render({ user })).querySelector('td div') as HTMLElement
  expect(disc.textContent).toBe(initials)
  // A style may return a colour in another notation than it was set in, so the expected one goes
  // through an element too.
  const expected = document.createElement('i')
  expected.style.backgroundColor = defaultTheme.color.indexedBackgrounds[color]!
  expect(disc.style.backgroundColor).toBe(expected.style.backgroundColor)
})

it('stored HTML brings nothing that runs, and links of the tenant lead nowhere', async () => {
  const body = await render({
    user: { displayName: '</style><script>evil()</script>', avatarSrc: 'javascript:evil()' },
    content: {
      title: '&lt;img src=x onerror=evil()&gt;',
      attachments: [{ id: 1, url: 'javascript:evil()', type: 'image', name: '<img src=x onerror=evil()>' }],
      form: {
        body: {
          value: `<script>evil()</script><img src=x onerror="evil()"><a href="javascript:evil()">one</a>
            <iframe srcdoc="<script>evil()</script>"></iframe> https://acme.example/rooms/12-news https://other.example
            <a href="/rooms/1" style="color: white">two</a>`,
        },
      },
    },
  })
  expect(body.querySelector('script, [onerror], [srcdoc], [href^="javascript:evil"], [src^="javascript:evil"]')).toBe(
    null,
  )
  // `getAttribute` tells a missing `href` (null) from a present one; the property would give an
  // empty string.
  const links = [...body.querySelectorAll('a')].map((link) => [link.textContent, link.getAttribute('href')])
  expect(links).toContainEqual(['/rooms/12-news', null])
  expect(links).toContainEqual(['https://other.example', 'https://other.example'])
  expect(links).toContainEqual(['two', null])
  expect(body.querySelector('.fr-view a[style]')).toBeNull()
})

it('each text has the rules of its own classes, and none of the page', async () => {
  const plain = '<p>Text</p>'
  const [first, second] = await Promise.all(
    ['@ada', plain].map((value) =>
      renderPostsToHtml({ posts: [postWith({ content: { form: { body: { value } } } })], settings }),
    ),
  )
  for (const html of [first!, second!]) {
    const { body, head } = new DOMParser().parseFromString(html, 'text/html')
    // The list also holds other classes of the same elements, hence the second filter by prefix
    // below. The check on its length keeps that loop from passing with nothing to compare.
    const classes = [...body.querySelectorAll('[class*="post-"]')].flatMap((element) => [...element.classList])
    const rules = head.querySelectorAll('style')[1]!.textContent
    expect(classes.length).toBeGreaterThan(0)
    for (const name of classes.filter((each) => each.startsWith('post-'))) expect(rules).toContain(`.${name}`)
  }
  // `renderStatic` collects the rules in an array, so no style element with this key may turn up
  // in the page.
  expect(document.querySelector('style[data-emotion^="post"]')).toBeNull()
})

it('no posts make an empty list; one that cannot be drawn leaves nothing', async () => {
  expect((await render()).textContent).toBe('')
  const log = vi.spyOn(console, 'error').mockReturnValue()
  // The first post could be drawn, yet the one without an author makes the whole result undefined.
  // The error is logged once, by the `catch` of `renderPostsToHtml`.
  expect(await renderPostsToHtml({ posts: [postWith({}), postWith({ id: 6, user: null })], settings })).toBeUndefined()
  expect(log).toHaveBeenCalledOnce()
})
