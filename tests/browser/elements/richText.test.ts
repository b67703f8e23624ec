/*
 * Checks the editor and the display of rich text: that markup which tries to run scripts stays
 * without effect, that colours suit a dark page, and that saving keeps the last keystrokes. The
 * tests write through the editor or straight into the tenant's data, and compare what the server
 * holds with what the page shows. In the first test one member writes the text and another reads
 * it, in the article, the editor and the full screen.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { drawMember } from '../member'
import { signIn, signOut } from '../page'
import { forgiveProblems, test } from '../test'
import { openWorkbench } from '../workbench'

const textbox = (page: Page) => page.locator('[role=textbox][contenteditable]')
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Each would leave its name on the page's title if it ran. */
const traps = [
  '<script>top.document.title = "script"</script>',
  `<iframe srcdoc="<script>top.document.title = 'frame'</script>"></iframe>`,
  `<img src="/none.png" onerror="top.document.title = 'event'" alt="trap">`,
  `<p onmouseover="top.document.title = 'mouse'">over</p>`,
  `<a href="java&#9;script:top.document.title = 'link'">trap link</a>`,
  `<svg><a xlink:href="javascript:top.document.title = 'drawing'"><text y="9">trap text</text></a></svg>`,
].join('')

test('a text that tries to act does nothing to its readers, and shows all that it should', async ({
  page,
  look,
  random,
  problems,
  server: { tenant },
}) => {
  // The reader is drawn first, since the text mentions them by alias.
  const reader = drawMember(tenant, random)
  const word = `tide ${Math.floor(random() * 1e6)}`
  const body = `<p>@${reader.alias} ${word}</p>
    <table><tbody><tr><td style="background-color: rgb(247, 218, 100);">${word}</td></tr></tbody></table>
    <p><svg width="90" height="20"><a href="/left"><text y="15">linked drawing</text></a></svg></p>
    <p><img src="INLINE_IMAGE:7" class="fr-dii" style="width: 120px;"></p>
    <p><span class="fr-video"><iframe src="https://www.youtube.com/embed/abc123" width="320"></iframe></span></p>`
  // The player is answered here, so the test doesn't depend on the network.
  await page.route(/youtube/, (route) => route.fulfill({ contentType: 'text/html', body: 'player' }))

  // one half by the source view, the other straight on the server
  await openWorkbench(page, tenant, 'richtext')
  await press(page, 'Edit')
  await press(page, 'HTML code')
  const code = page.getByRole('textbox', { name: 'HTML code' })
  await code.fill(traps)
  await press(page, 'Save')
  // The traps are stored exactly as typed, so what makes them harmless has to happen where the
  // text is shown.
  await expect.poll(() => tenant.data.workbenchText.body).toBe(traps)
  tenant.data.workbenchText.body += body

  await page.goto('/')
  await signOut(page)
  await signIn(page, look, reader)
  // Taken before this reader sees the text; a trap that ran would change it to a word of its own.
  const title = await page.title()
  await page.goto('/workbench/richtext')

  const expectHarmless = async (place: string) => {
    const shown = page.locator(place)
    await shown.locator('td').waitFor()
    // A harmless style has to survive along with the table, the image, the video and the mention.
    expect(await shown.locator('td').evaluate((cell) => getComputedStyle(cell).backgroundColor)).toBe(
      'rgb(247, 218, 100)',
    )
    expect(await shown.locator('img.fr-dii').count()).toBe(1)
    expect(await shown.locator('iframe[src*="embed/abc123"]').count()).toBe(1)
    expect(await shown.getByText(`@${reader.alias}`).count()).toBe(1)
    expect(await shown.locator('script, iframe[srcdoc], [onerror], [onmouseover]').count()).toBe(0)
    // The words of the traps remain as text. Hovering and clicking them gives handlers and script
    // links their chance before the title is compared.
    await shown.getByText('over', { exact: true }).hover()
    await shown.getByText('trap link').click()
    await shown.getByText('trap text').click()
    expect(await page.title()).toBe(title)
  }
  await expectHarmless('article')
  await press(page, 'Edit')
  await expectHarmless('[contenteditable=true]')
  await textbox(page).getByText('linked drawing').click() // its readers may follow it
  await press(page, 'Full screen')
  await expectHarmless('[role=dialog] .fr-view:not([contenteditable])')
  forgiveProblems(problems, /none\.png|404|INLINE_IMAGE|ERR_UNKNOWN_URL_SCHEME/)
})

test('colours chosen on a white page can be read on a dark one', async ({ page, server: { tenant } }) => {
  tenant.data.workbenchText.body = '<p><i style="color: black">typed</i> <b style="background: yellow">marked</b></p>'
  await page.emulateMedia({ colorScheme: 'dark' })
  await openWorkbench(page, tenant, 'richtext')
  // Takes the first number of a computed oklch colour, such as 0.85 from "oklch(0.85 0 0)". A
  // colour in another notation gives NaN, which fails both comparisons below.
  const lightness = (text: string, property: 'color' | 'backgroundColor') =>
    page
      .getByRole('article')
      .getByText(text)
      .evaluate((element, name) => Number(/^oklch\(([\d.]+)/.exec(getComputedStyle(element)[name])?.[1]), property)
  // Black type has to become light, and the yellow behind the marked word dark.
  expect(await lightness('typed', 'color')).toBeGreaterThan(0.7)
  expect(await lightness('marked', 'backgroundColor')).toBeLessThan(0.4)
})

test('what is saved is what stood there, however quickly', async ({ page, random, server: { tenant } }) => {
  const sentence = `The pilot comes at ${Math.floor(random() * 1e6)}`
  const { data } = tenant
  data.workbenchText.body = ''
  await openWorkbench(page, tenant, 'richtext')

  await press(page, 'Edit')
  // Keys go to whatever has the focus, so typing has to wait until the editor has taken it.
  await page.locator('[role=textbox]:focus').waitFor()
  await page.keyboard.type(`${sentence}!`)
  // Save follows at once upon the deletion; were the text read with a delay, the exclamation mark
  // would still be in it.
  await page.keyboard.press('Backspace')
  await press(page, 'Save')
  await expect.poll(() => data.workbenchText.body).toBe(`<p>${sentence}</p>`)
  await page.getByRole('article').getByText(sentence).waitFor()

  await press(page, 'Edit')
  await press(page, 'Full screen')
  const inFullScreen = page.getByRole('dialog').locator('[contenteditable=true]:focus')
  await inFullScreen.waitFor()
  // Puts the caret behind the sentence, wherever the full screen has placed it.
  await page.keyboard.press('ControlOrMeta+End')
  await page.keyboard.type(' sharp!')
  await page.keyboard.press('Backspace')
  // Escape leaves the full screen but must not discard what was typed there, as Save is pressed in
  // the editor afterwards.
  await page.keyboard.press('Escape')
  await press(page, 'Save')
  await expect.poll(() => data.workbenchText.body).toBe(`<p>${sentence} sharp</p>`)
})
