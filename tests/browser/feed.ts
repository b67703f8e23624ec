import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'

/** Gives every post a title that no other post and no other run has, and returns what all of them begin with. */
export function drawTitles({ data }: Tenant, random: () => number) {
  const start = `Note ${Math.floor(random() * 1e6)}`
  for (const { id, content } of data.posts) content.title = `${start}-${id}.`
  return start
}

/** The titles that a member's home feed begins with, or that of a room, as the server has them now. */
export async function feedOf(tenant: Tenant, { id }: { id: number }, pageSize = 30, roomId?: number) {
  const query = 'query ($input: GetListInput!) { list: getPostList(input: $input) { postList { content { title } } } }'
  const variables = { input: { type: roomId ? 'rooms' : 'home', id: roomId, pageSize } }
  const { data } = (await tenant.execute({ query, variables }, id)) as {
    data: { list: { postList: { content: { title: string } }[] } }
  }
  return data.list.postList.map(({ content }) => content.title)
}

/** Makes a post one that nobody but its author has read. */
export function makeUnread({ data }: Tenant, title: string) {
  Object.assign(data.posts.find(({ content }) => content.title === title)!, { userId: 2, views: [] })
}

/** How often the home feed was asked for, further pages included. */
export const requestsOfFeed = (tenant: Tenant) =>
  tenant
    .received('GetPostList')
    .filter(({ body }) => (body as { variables: { input: { type: string } } }).variables.input.type === 'home').length

/** The list of a page, and how it is read. */
export function listOf(page: Page) {
  const panel = page.getByRole('tabpanel').first().locator('..')
  const rows = panel.locator('[data-rows] > *')
  const titles = () => panel.locator('.row-title').allTextContents()
  const place = () => panel.evaluate((element) => Math.round(element.scrollTop))
  return {
    panel,
    rows,
    titles,
    row: (title: string) => rows.filter({ hasText: title }),
    /** Whether the rows of these titles are unread, read or selected. */
    states: (...wanted: string[]) =>
      Promise.all(
        wanted.map((title) => rows.filter({ hasText: title }).locator('[data-state]').getAttribute('data-state')),
      ),
    /** Whether all of a row can be seen. */
    isInView: (title: string) =>
      rows.filter({ hasText: title }).evaluate((row) => {
        const [{ left, top, bottom }, view] = [row, row.closest('[tabindex="0"]')!].map((each) =>
          each.getBoundingClientRect(),
        ) as [DOMRect, DOMRect]
        return left >= 0 && top >= view.top && bottom <= view.bottom
      }),
    place,
    /** Without a pause for the pages to come, until the list lies still. */
    async scrollTo(count: number) {
      await panel.hover()
      while ((await titles()).length < count) {
        await page.mouse.wheel(0, 2000)
        await page.waitForTimeout(20)
      }
      for (let last = -1, next = await place(); next !== last; next = await place()) {
        last = next
        await page.waitForTimeout(100)
      }
    },
  }
}

/** The unread counts of the menu. */
export const countsOf = (page: Page, link?: string) => {
  const menu = page.getByRole('navigation', { name: 'Menu' })
  return (link ? menu.getByRole('link', { name: link }).first() : menu).getByRole('img', { name: 'unread' })
}
