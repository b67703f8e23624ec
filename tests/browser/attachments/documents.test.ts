import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { openAs } from '../member'
import { expectProblems, test } from '../test'
import { drawWords } from '../writing'

const paper = '/cdn/papers/life-jackets.pdf'

/** A document whose one page stands in it again and again: at each level so often. */
function repeatPage(...levels: number[]) {
  const nodes = levels.map((times, level) => {
    const count = levels.slice(level).reduce((product, each) => product * each)
    return `/Type /Pages /Count ${count} /Kids [${`${level + 3} 0 R `.repeat(times)}]`
  })
  const records = ['/Type /Catalog /Pages 2 0 R', ...nodes, '/Type /Page /MediaBox [0 0 300 200]']
  let file = '%PDF-1.4\n'
  let places = `0000000000 65535 f \n`
  for (const [index, record] of records.entries()) {
    places += `${`${file.length}`.padStart(10, '0')} 00000 n \n`
    file += `${index + 1} 0 obj << ${record} >> endobj\n`
  }
  const size = records.length + 1
  return `${file}xref\n0 ${size}\n${places}trailer << /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF`
}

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

test('a document of 2,000 pages can be read, and one that claims 100,000 is a link', async ({
  page,
  server: { tenant },
}) => {
  const post = tenant.data.posts.find(({ content }) => content.form.body)!
  const documents = { long: repeatPage(20, 10, 10), endless: repeatPage(10, 10, 10, 10, 10) }
  const frames = Object.entries(documents).map(([name, body]) => {
    tenant.reply(`GET /cdn/papers/${name}.pdf`, { type: 'application/pdf', body })
    return `<iframe src="/cdn/papers/${name}.pdf" title="${name}"></iframe>`
  })
  post.content.form.body = { name: 'body', value: frames.join('') }
  await openAs(page, tenant, tenant.data.members[0]!, `/posts/${post.id}`)
  await page.getByRole('link', { name: 'endless' }).waitFor()
  const pages = page.getByRole('region', { name: 'long' }).getByRole('group')
  await pages.first().waitFor()
  expect(await pages.count()).toBe(2000)
})
