/*
 * Sends private posts from one member to another and checks them in the tenant's data as well as
 * on the colleague's own page. The first test clicks Publish while uploads are held, in one round
 * where they all arrive and one where a picture fails. The second follows a draft into the list
 * and out to the colleague, begun as private in one round and switched over from a room in the
 * other. Both rounds share a page, so texts are drawn anew in each.
 */
import { expect } from 'vitest'
import { openAs, openElsewhere } from '../member'
import { pastePictures } from '../pastePictures'
import { expectProblems, test } from '../test'
import { drawWords, readElsewhere, writingOf } from '../writing'

test('a private post waits for its pictures and its file, and one click sends all that was written', async ({
  page,
  browser,
  random,
  problems,
  server: { tenant },
}) => {
  const [ada, ben] = tenant.data.members
  const { drawer, title, text, uploads, press, expectClosed } = writingOf(page)
  const ownDrafts = () =>
    tenant.data.posts.filter(({ userId, draft, deleted }) => userId === ada!.id && draft && !deleted)
  // The drafts there at the start. After each round the list must be the same again, so no sent
  // post may leave a draft behind.
  const before = ownDrafts()
  await openAs(page, tenant, ada!)

  for (const isOneLost of [false, true]) {
    const draw = () => drawWords(random, 1)
    const [heading, start, middle, end] = [draw(), draw(), draw(), draw()]
    const [first, second, file] = [`${draw()}.svg`, `${draw()}.svg`, `${draw()}.pdf`]
    // One function per file, which lets its answer go. In the second round the answer for the
    // second picture is a 500.
    const finish = [first, second, file].map((name) =>
      tenant.hold(name, isOneLost && name === second ? { status: 500 } : {}),
    )
    await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
    await drawer.getByRole('tab', { name: 'Private' }).click()
    await drawer.getByRole('combobox', { name: 'To' }).fill(ben!.displayName)
    await page.getByRole('option', { name: ben!.displayName }).click()
    await title.fill(heading)
    await text.click()
    await page.keyboard.type(start)
    await pastePictures(page, [first, second])
    await page.keyboard.type(middle)
    const input = drawer.locator('input[type=file]').last()
    await input.setInputFiles({ name: file, mimeType: 'application/pdf', buffer: Buffer.from(file) })
    // Three uploads are open, so this click sends nothing yet and the editor says what it waits
    // for.
    await press('Publish')
    await drawer.getByText('Some files are still being uploaded').waitFor()

    for (const answer of finish) answer()
    // A failed upload stays in the editor until it is cancelled, and the wait below needs the
    // count to reach 0.
    if (isOneLost) {
      await drawer.getByRole('button', { name: 'Cancel upload' }).click()
      await expectProblems(problems, /500/)
    }
    await expect.poll(() => uploads.count()).toBe(0)
    // The text can still be changed after the click that had to wait; what is added here must go
    // out with the next one.
    await text.press('ControlOrMeta+End')
    await page.keyboard.type(end)
    await press('Publish')
    await expectClosed()
    expect(ownDrafts()).toEqual(before)

    const sent = tenant.data.posts.filter(({ content }) => content.title === heading)
    expect(sent).toHaveLength(1)
    const post = await readElsewhere(browser, tenant, ben!, sent[0]!.id)
    await post.getByText(file).waitFor()
    // The paragraph reads as two lines, parted where the pictures stand: with a, b and c as the
    // texts, first a and then bc.
    expect(await post.getByRole('paragraph').innerText()).toBe([start, middle + end].join('\n'))
    const widths = () =>
      post.locator('img.inline-image').evaluateAll((all) => all.map((each) => (each as HTMLImageElement).naturalWidth))
    // A picture that has not loaded has a natural width of 0, so 40 shows that the colleague's
    // browser got it. One is left in the round with the lost picture.
    await expect.poll(widths).toEqual(isOneLost ? [40] : [40, 40])
  }
})

test('the list of drafts has a new private post at once, which goes out with the colleagues and tags of its text alone', async ({
  page,
  browser,
  random,
  server: { tenant },
}) => {
  const [ada, ben, chiara] = tenant.data.members
  const [tag, other] = [drawWords(random, 1), drawWords(random, 1)]
  // The drawn tags are put on an existing post, as the lists could not offer them otherwise.
  tenant.data.posts[0]!.content.tags = [tag, other]
  await openAs(page, tenant, ada!)
  // Opened before anything is sent and not reloaded afterwards, so the mention has to reach this
  // page by itself.
  const elsewhere = await openElsewhere(browser, tenant, ben!)
  const { drawer, title, text, begin, press, expectClosed } = writingOf(page)
  const take = (name: string) => page.getByRole('option', { name }).click()
  const choose = async (field: string, name: string) => {
    await drawer.getByRole('combobox', { name: field }).fill(name)
    await take(name)
  }

  for (const wasForRoom of [false, true]) {
    await page.goto('/posts?status=draft')
    const heading = drawWords(random)
    const row = page.getByRole('main').getByText(heading)
    // The colleague and the tag chosen in the fields of the room's post must not go along into the
    // private one; what is expected below names neither.
    if (wasForRoom) {
      await begin('Lost and found')
      await title.fill(heading)
      await choose('Mention colleagues', chiara!.displayName)
      await choose('Hashtags', other)
      await row.waitFor()
      await drawer.getByRole('tab', { name: 'Private' }).click()
      await page.getByRole('button', { name: 'Confirm' }).click()
    } else {
      await page.getByRole('banner').getByRole('button', { name: 'New post' }).click()
      await drawer.getByRole('tab', { name: 'Private' }).click()
    }
    await choose('To', ben!.displayName)
    await title.fill(heading)
    await text.click()
    await page.keyboard.type(`Ask @${ben!.alias}`)
    await take(ben!.displayName)
    await page.keyboard.type(`about #${tag}`)
    await take(tag)
    // The row has to appear in the list behind the editor while the post is still a draft, hence
    // the wait before publishing.
    await row.waitFor()
    await press('Publish')
    await expectClosed()
    // `toMatchObject` compares arrays in full length, so one mention or tag too many would fail
    // here.
    expect(tenant.data.posts.at(-1)).toMatchObject({
      recipientIds: [ben!.id],
      content: { title: heading, mentions: [{ user_id: ben!.id }], tags: [tag] },
    })
    await elsewhere.getByRole('button', { name: `mentioned you: ${heading}` }).waitFor()
  }
})
