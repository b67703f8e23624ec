/*
 * Leads members with different rights to many addresses, compares address, heading and focus, and
 * goes back. The tables pair each path with the address and heading that belong to it; the big
 * test turns the permitted paths into the same triples, and the forbidden and unknown ones into
 * pairs of path and notice. Each visit has to return to /calendar, so that the next starts from a
 * known place. The last test looks at a reload, where requests must go out side by side.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { openAs } from '../member'
import { follow, profileButton } from '../page'
import { expectProblems, forgiveProblems, test } from '../test'

const emptySearch = '/search?adv_sort_relevance=1&'

/** What older addresses lead to; their queries stay. */
const legacy: [from: string, to: string, screen: string][] = [
  ['/loops/1/posts/1?filter=x', '/rooms/1/posts/1?filter=x', 'Harbour news'],
  ['/loops/1/members', '/rooms/1/members', 'Harbour news'],
  ['/loops/1/posts', '/rooms/1', 'Harbour news'],
  ['/loops/1-harbour-news', '/rooms/1', 'Harbour news'],
  ['/folders/3/posts', '/', "What's new"],
  ['/tickets/1/posts', '/rooms/1', 'Harbour news'],
  ['/events/1/posts', '/rooms/1', 'Harbour news'],
  ['/loops/1/search', emptySearch, 'Search'],
  ['/loops/1/anything/else', '/rooms/1', 'Harbour news'],
  ['/users/0/search?q=ship', '/search?q=ship', 'Search'],
  ['/archived/1', '/rooms/1/archived', 'Harbour news'],
  ['/members/8-aino/profiles', '/members/8/profile', 'Aino Costa\u00a0 \u00a0(Cook)'],
  ['/platform', '/miniappmanagement', 'Mini app management'],
  ['/notifications/posts', '/notifications', "What's new"],
  ['/rooms/', '/', "What's new"],
  ['/rooms/new?folder=7', '/?folder=7', "What's new"],
  ['/search/posts', emptySearch, 'Search'],
  ['/prerequisites/course-1/posts', '/prerequisites/course-1', 'Prerequisites'],
]
/** Paths that begin alike, and whose place in the order decides. */
const near: typeof legacy = [
  ['/rooms/101/chat', '/rooms/101/chat', 'Football on Thursdays'],
  ['/Rooms/1/Edit', '/Rooms/1/Edit', 'Harbour news'],
  ['/members/8-aino/profile', '/members/8-aino/profile', 'Aino Costa\u00a0 \u00a0(Cook)'],
  ['/notifications/posts/1', '/notifications/posts/1', "What's new"],
  ['/posts?status=draft', '/posts?status=draft', 'Drafts'],
  ['/bookmarks/0/posts/1', '/bookmarks/0/posts/1', 'Bookmarks'],
  ['/membermanagement', '/membermanagement', 'Member management'],
]
const forAppAdmins = {
  '/forms': 'Forms',
  '/forms/5': 'Task',
  '/badges': 'Badges',
  '/collections': 'Collections',
  '/engagementanalytics': 'Engagement',
}
const forSuperAdmins = { '/auditlog': 'Audit log', '/languages': 'Language Admin' }
const unknown = [
  ['/nothing-here?a=1', 'Route not found: "/nothing-here?a=1." Redirected home.'],
  ['/room', 'Route not found: "/room." Redirected home.'],
]
const refused = 'You are unauthorized to view this route. Redirected home...'

/**
 * Cuts off the origin and keeps path, query and hash, so that a lost query shows up as a
 * difference.
 */
const address = (page: Page) => page.url().slice(new URL(page.url()).origin.length)

test.for([
  ['ada', { ...forAppAdmins, ...forSuperAdmins }, {}],
  ['chiara', forAppAdmins, forSuperAdmins],
  ['dmitri', {}, { ...forAppAdmins, ...forSuperAdmins }],
  ['ben', {}, { ...forAppAdmins, ...forSuperAdmins }],
] as const)(
  'every path shows its screen to %s, or leads home and says why',
  async ([name, open, closed], { page, server: { tenant }, problems }) => {
    await openAs(page, tenant, tenant.data.members.find(({ username }) => username === name)!, '/calendar')
    const title = page.getByRole('main').getByRole('heading').first()
    // A permitted path is its own target, as nothing may redirect it.
    const opened = Object.entries(open).map(([path, screen]) => [path, path, screen])
    const home = [...Object.keys(closed).map((path) => [path, refused]), ...unknown]
    // The long tables are walked as ben alone, who has none of the administrators' screens, so
    // they don't hang on such rights.
    for (const [from, to, screen] of name === 'ben' ? [...legacy, ...near, ...opened] : opened) {
      await follow(page, from!)
      await expect.poll(() => address(page), { message: from }).toBe(to)
      await expect.poll(() => title.textContent(), { message: from }).toBe(screen)
      const start = to!.includes('/posts/') ? 'DIV' : 'MAIN' // of the post beside the list, or of the screen
      // Two screens put the focus into a field; elsewhere the container gets it. For
      // /rooms/1/posts/1?filter=x that is DIV, while /posts?status=draft has no "/posts/" in it
      // and expects MAIN.
      const focused = { Search: 'INPUT', 'Football on Thursdays': 'TEXTAREA' }[screen!] ?? start
      const focus = () => page.evaluate(() => document.activeElement?.tagName)
      await expect.poll(focus, { message: `where the keyboard goes on in ${to}` }).toBe(focused)
      // One step back must be enough: a redirect that added an entry of its own would leave the
      // old address in between.
      await page.goBack()
      await expect.poll(() => address(page), { message: `back from ${from}` }).toBe('/calendar')
    }
    for (const [path, toast] of home) {
      await follow(page, path!)
      await page.getByText(toast!).waitFor()
      expect(address(page)).toBe('/')
      await expect.poll(() => title.textContent()).toBe("What's new")
      // Dismisses the notice, as the forbidden paths share one text and an old notice would pass
      // for the next.
      await page.getByRole('alert').getByRole('button').first().click()
      await page.goBack()
      await expect.poll(() => address(page), { message: `back from ${path}` }).toBe('/calendar')
    }
    await expectProblems(problems, /appRouter.navigate/)
    forgiveProblems(problems, /Only administrators can do this/) // the answer may be quicker than the way back
  },
)

test('a reload fetches the frame, its screen and its data beside the member', async ({ page, server: { tenant } }) => {
  const ben = tenant.data.members[1]!
  await openAs(page, tenant, ben, '/calendar')

  const parts = [/assets\/home-.*js/, /CalendarView-/, /op=GetMyMenu/, /op=GetPlugins/]
  // Waiting begins before the reload, or quick requests would be missed.
  const requests = Promise.all(parts.map((part) => page.waitForRequest(part)))
  await page.route(/op=GetMySettings/, async (route) => {
    // The settings are held until all four requests have gone out. If one of them waited for the
    // settings, neither would go on and the test would time out.
    await requests
    await route.continue()
  })
  await page.reload()
  await profileButton(page, ben).waitFor()
})
