import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const paper = '/cdn/papers/life-jackets.pdf'

test("a document shows in a text and in the preview, and no link in it takes the reader's page", async ({
  page,
  context,
  random,
  problems,
  server: { tenant },
}) => {
  const name = drawWords(random)
  const post = tenant.data.posts.find(({ content }) => content.attachments.some(({ url }) => url.endsWith(paper)))!
  const frame = (src: string) => `<p><iframe src="${src}" title="${name}" width="400" height="300"></iframe></p>`
  post.content.form.body = { name: 'body', value: frame(paper) + frame('/cdn/papers/lost.pdf') }
  await context.route('https://safety.example/**', (route) => route.fulfill({ contentType: 'text/html', body: 'Safe' }))
  await openAs(page, tenant, tenant.data.members[0]!, `/posts/${post.id}`)
  const address = page.url()
  const text = page.getByRole('region', { name })
  await text.getByText('On deck everybody wears one').waitFor()
  const isPrinted = (canvas: HTMLCanvasElement) =>
    canvas
      .getContext('2d')!
      .getImageData(0, 0, canvas.width, canvas.height)
      .data.some((part) => part < 100)
  await expect.poll(() => text.locator('canvas').first().evaluate(isPrinted)).toBe(true)
  expect(await text.boundingBox()).toMatchObject({ width: 400, height: 300 })
  await expectSound(page, text, 'a document')
  const [read] = tenant.received(`GET ${paper}`)
  expect(Object.keys(read!.headers).join()).not.toMatch(/session|shared/)

  const leads = async (act: () => Promise<void>) => {
    const [opened] = await Promise.all([context.waitForEvent('page'), act()])
    await opened.waitForURL('https://safety.example/at-sea')
    await opened.close()
    expect(page.url()).toBe(address)
  }
  const outside = text.getByRole('link', { name: 'More on safety at sea' })
  await leads(() => outside.click())
  await leads(() => outside.click({ modifiers: ['Meta'] }))
  await leads(() => outside.press('Enter'))
  await text.getByRole('link', { name: 'How to check the cylinder' }).press('Enter')
  await expect.poll(() => text.evaluate((element) => element.scrollTop)).toBeGreaterThan(300)

  // What can't be read is a link.
  await page.getByRole('link', { name }).waitFor()
  await page.getByRole('button', { name: 'Preview' }).click()
  const dialog = page.getByRole('dialog', { name: 'Life jackets.pdf' })
  await dialog.getByText('On deck everybody wears one').waitFor()
  await page.keyboard.press('Escape')
  tenant.reply(`GET ${paper}`, { status: 404 })
  const [outsideWindow] = await Promise.all([
    context.waitForEvent('page'),
    page.getByRole('button', { name: 'Preview' }).click(),
  ])
  await expect.poll(() => outsideWindow.url()).toContain(paper)
  await dialog.waitFor({ state: 'detached' })
  await expectProblems(problems, /status of 404/)
})
