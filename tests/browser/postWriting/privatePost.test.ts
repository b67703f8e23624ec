import { expect } from 'vitest'
import { openAs } from '../member'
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
  const before = ownDrafts()
  await openAs(page, tenant, ada!)

  for (const isOneLost of [false, true]) {
    const draw = () => drawWords(random, 1)
    const [heading, start, middle, end] = [draw(), draw(), draw(), draw()]
    const [first, second, file] = [`${draw()}.svg`, `${draw()}.svg`, `${draw()}.pdf`]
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
    await press('Publish')
    await drawer.getByText('Some files are still being uploaded').waitFor()

    for (const answer of finish) answer()
    if (isOneLost) {
      await drawer.getByRole('button', { name: 'Cancel upload' }).click()
      await expectProblems(problems, /500/)
    }
    await expect.poll(() => uploads.count()).toBe(0)
    await text.press('ControlOrMeta+End')
    await page.keyboard.type(end)
    await press('Publish')
    await expectClosed()
    expect(ownDrafts()).toEqual(before)

    const sent = tenant.data.posts.filter(({ content }) => content.title === heading)
    expect(sent).toHaveLength(1)
    const post = await readElsewhere(browser, tenant, ben!, sent[0]!.id)
    await post.getByText(file).waitFor()
    expect(await post.getByRole('paragraph').innerText()).toBe([start, middle + end].join('\n'))
    const widths = () =>
      post.locator('img.inline-image').evaluateAll((all) => all.map((each) => (each as HTMLImageElement).naturalWidth))
    await expect.poll(widths).toEqual(isOneLost ? [40] : [40, 40])
  }
})
