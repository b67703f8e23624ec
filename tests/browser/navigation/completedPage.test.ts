/*
 * Lets pictures and view counts fail, restores the line, and checks that the page completes itself
 * without a reload. Two lists record which pictures failed and which were answered. Dropping the
 * sockets makes the client connect anew once the routes are open again, and the lists then tell
 * what had to come and what must not be fetched twice.
 */
import { difference, uniq } from 'es-toolkit'
import { expect } from 'vitest'
import { openAs } from '../member'
import { forgiveProblems, test, UNREACHABLE } from '../test'

test('pictures and numbers of readers that failed come once the line is back, and the others are not fetched again', async ({
  page,
  problems,
  server: { tenant },
}) => {
  const failed: string[] = []
  page.on('requestfailed', (request) => request.resourceType() === 'image' && failed.push(request.url()))
  const fetched: string[] = []
  page.on('response', (answer) => answer.request().resourceType() === 'image' && fetched.push(answer.url()))

  // Some come before the line breaks off.
  await page.route(/\/cdn\//, (route) => (/members\/1_/.test(route.request().url()) ? route.continue() : route.abort()))
  await page.route(/op=GetPostViews/, (route) => route.abort())
  const post = tenant.data.posts.find(({ content }) => content.attachments[0]?.name === 'fog.jpg')!
  await openAs(page, tenant, tenant.data.members[0]!, `/posts/${post.id}`)
  // One failure of each kind must have happened before the line is restored, or the test would
  // prove nothing for that kind.
  for (const kind of [/members/, /fog_128c128/, /fog\.jpg/])
    await expect.poll(() => failed.join(), { message: `${kind}` }).toMatch(kind)
  const views = page.getByRole('article').first().getByRole('button', { name: 'Views' })
  await expect.poll(() => views.textContent()).toBe('')
  // Takes out what has come so far and empties the list, which from here on holds only later
  // answers.
  const fine = fetched.splice(0)
  expect(fine).not.toEqual([])

  await page.unrouteAll({ behavior: 'ignoreErrors' })
  tenant.dropSockets()
  // A picture that hasn't loaded has a natural width of 0 and yields an empty string, so its
  // address still counts as wanted.
  const shown = () =>
    page.evaluate(() => Array.from(document.images, ({ naturalWidth, src }) => (naturalWidth ? src : '')))
  // The tenant's icon has only stood in for others.
  const wanted = uniq(failed).filter((address) => !address.includes('/icon'))
  await expect.poll(async () => difference(wanted, await shown())).toEqual([])
  expect(fetched.filter((address) => fine.includes(address))).toEqual([])
  await expect.poll(() => views.textContent()).toMatch(/^\d+$/)
  forgiveProblems(problems, UNREACHABLE)
})
