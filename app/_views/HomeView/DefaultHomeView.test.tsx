/*
 * Checks which page greets the member on the home view, depending on the tenant's plugins. Each
 * test builds a tenant with just the plugins it names, renders DefaultHomeView and waits for the
 * outcome: the usual welcome, a framed page or its error, or a page composed of components.
 */
import { screen, waitFor } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { DefaultHomeView } from './DefaultHomeView'

/** Shows the home page of a tenant that has these plugins alone. */
function open(...plugins: [type: string, options: object][]) {
  // Ids count up from 1 in the order given, so a test sets the order of plugins by its arguments.
  // The name of the app holds a special letter and markup characters, which the heading must show
  // as they are.
  const tenant = createTenant()
  tenant.data.plugins = plugins.map(([type, options], index) => ({
    ...{ id: index + 1, type, label: type, typeSpecificProps: { ...options }, active: true, deleted: false },
  }))
  tenant.data.posts = []
  tenant.data.languageMap.home_intro_paragraph = '<p>Ours</p>'
  return renderWithTenant(<DefaultHomeView />, { tenant, appSettings: { app_name: 'Ærø <Labs> & Sons' } })
}
const page = 'https://page.example/a'

// A HomeBlurb replaces the tenant's own introduction even when its text is empty. Of two HomePage
// plugins the first counts, so the new design of the second changes nothing.
test.each<[plugins: Parameters<typeof open>, shown: string]>([
  [[], 'Ours'],
  [[['HomeBlurb', { html: '<p>Theirs</p>' }]], 'Theirs'],
  [[['HomeBlurb', { html: '' }]], ''],
  [
    [
      ['HomePage', {}],
      ['HomePage', { isNewDesign: true }],
    ],
    'Ours',
  ],
])('with %j, the home page welcomes with "%s"', async (plugins, introduction) => {
  open(...plugins)
  const heading = await screen.findByRole('heading', { name: 'Welcome to Ærø <Labs> & Sons' })
  // The whole text of the column is compared, so anything beside heading and introduction would
  // fail the test.
  const column = heading.parentElement!.parentElement!
  await waitFor(() => expect(column.textContent).toBe(`${heading.textContent}${introduction}`))
})

// The first HomeScreen wins, and a HomePage of the old design doesn't hold it back. The key joins
// the address only with sendSession; a missing url and one that isn't a web address both end in
// the alert.
test.each<[plugins: Parameters<typeof open>, shown: string]>([
  [
    [
      ['HomeScreen', { url: `${page}?b=2` }],
      ['HomeScreen', { url: 'https://another.example' }],
    ],
    `${page}?b=2`,
  ],
  [
    [
      ['HomePage', {}],
      ['HomeScreen', { url: page, sendSession: true }],
    ],
    `${page}?shared_key=its-key`,
  ],
  [[['HomeScreen', {}]], 'Invalid HomeScreen Url'],
  [[['HomeScreen', { url: 'javascript:alert(1)' }]], 'Invalid HomeScreen Url'],
])('with %j, "%s" takes the place of the home page', async (plugins, shown) => {
  localStorage.setItem('shared_key', 'its-key')
  open(...plugins)
  // Undefined until a frame or an alert appears, which keeps waitFor trying.
  const place = () =>
    screen.queryByTitle<HTMLIFrameElement>('HomeScreen')?.src ?? screen.queryByRole('alert')?.textContent
  await waitFor(() => expect(place()).toBe(shown))
  expect(screen.queryByRole('heading')).toBeNull()
})

test('a client that such a page shows has none itself', async () => {
  // Makes the client believe it runs inside a frame, where it must show its own welcome instead of
  // framing a page again.
  vi.spyOn(window, 'frameElement', 'get').mockReturnValue(document.createElement('iframe'))
  open(['HomeScreen', { url: 'www.page.example' }])
  await screen.findByRole('heading', { name: /^Welcome/ })
  expect(screen.queryByTitle('HomeScreen')).toBeNull()
})

test('a composed page shows its components in their order, and leaves out what the client doesn’t know', async () => {
  const text = (id: string) => ({ id, type: 'richTextContent', props: { textContent: `<p>${id}</p>` } })
  // The three entries between the texts must add no text: an unknown type, links whose target
  // doesn't exist, and featured posts for a tenant that has no posts.
  const content = [
    text('First'),
    { id: 'a', type: 'weather', props: { place: 'Kiel' } },
    { id: 'b', type: 'sidebarLinks', props: { links: [{ t: 'link', id: 'deleted' }] } },
    { id: 'c', type: 'featuredPosts', props: {} },
    text('Last'),
  ]
  const { container } = open(['HomePage', { isNewDesign: true, background: { color: '#102030' }, content }])
  await waitFor(() => expect(container.textContent).toBe('FirstLast'))
})
