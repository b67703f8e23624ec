/*
 * Follows a member's badge and picture from a post to the profile and back, and then to another
 * member's page. The badge is hidden and a picture uploaded twice, where the first attempt is
 * refused. The stored avatarSrc tells when the second has arrived, and its file name is what the
 * pages are searched for.
 */
import { readFile } from 'node:fs/promises'
import { expect } from 'vitest'
import { drawMember, openAs, openElsewhere } from '../member'
import { chooseInProfileMenu, profileButton } from '../page'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

test('a hidden badge and a new picture show wherever the member does, and a refused one is told', async ({
  browser,
  page,
  random,
  problems,
  server: { tenant },
}) => {
  const member = drawMember(tenant, random, { id: 15 })
  const { badge } = member.badges[0]!
  badge.name = drawWords(random)
  const post = tenant.data.posts[0]!
  // The post becomes the member's own, so that badge and picture stand beside it.
  post.userId = member.id
  const photo = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await readFile('tenant/photos/fog.jpg') }

  await openAs(page, tenant, member, `/posts/${post.id}`)
  const main = page.getByRole('main')
  const atPost = main.getByRole('img', { name: badge.name })
  await atPost.first().waitFor()

  await chooseInProfileMenu(page, 'Profile')
  await main.getByRole('listitem').filter({ hasText: badge.name }).getByRole('button', { name: 'Don’t show' }).click()
  await main.getByRole('button', { name: 'Edit' }).click()
  const pick = async () => {
    // The wait for the file chooser must begin before the click that opens it.
    const [chooser] = await Promise.all([
      page.waitForEvent('filechooser'),
      main.getByRole('button', { name: 'Choose picture' }).click(),
    ])
    await chooser.setFiles(photo)
  }
  // Answered once in the browser itself, so the second attempt goes on to the server.
  await page.route('**/members/15.json*', (route) => route.fulfill({ status: 413 }), { times: 1 })
  await pick()
  await page.getByRole('alert').filter({ hasText: 'could not be uploaded' }).waitFor()
  await expectProblems(problems, /413/)
  const before = member.avatarSrc
  await pick()
  await expect.poll(() => member.avatarSrc).not.toBe(before)

  // An address ending in /fog1.jpg gives fog1, which is then looked for anywhere in the src of an
  // image.
  const file = member.avatarSrc.split('/').at(-1)!.replace('.jpg', '')
  const picture = `img[src*="${file}"]`
  await profileButton(page, member).locator(picture).waitFor()
  await page.goBack()
  await main.locator(picture).first().waitFor()
  // The new picture is awaited first, because a count of nothing would also be right on a page
  // still loading.
  expect(await atPost.count()).toBe(0)

  const other = await openElsewhere(browser, tenant, tenant.data.members[1]!, `/posts/${post.id}`)
  await other.getByRole('main').locator(picture).first().waitFor()
  expect(await other.getByRole('img', { name: badge.name }).count()).toBe(0)
})
