/*
 * Opens the workbench once and checks it in two passes: first the frames drawn under forced
 * colours, then the accessibility of the main region and of six kinds of layer, repeated for the
 * looks that inEveryLook goes through. A layer is opened by key in its own section, checked,
 * closed by Escape, and must hand the focus back to its opener. Both passes share one page, so
 * each puts back what it changed: the colour emulation or the section shown.
 */
import type { Locator, Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { backgroundOf } from '../page'
import { test } from '../test'
import { inEveryLook, openWorkbench } from '../workbench'

/** What opens each kind of layer by which key, the layer, and the section of the workbench that has it. */
const layers = (page: Page): Record<string, [section: string, opener: Locator, key: string, layer: Locator]> => {
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  const field = (name: string) => page.getByRole('combobox', { name, exact: true })
  const layer = (role: 'menu' | 'listbox' | 'dialog' | 'tooltip') => page.getByRole(role)
  return {
    menu: ['menus', button('More').and(page.locator('[aria-haspopup=menu]')).first(), 'Enter', layer('menu')],
    select: ['choices', field('Room'), 'ArrowDown', layer('listbox')],
    picker: ['autocomplete', field('Members'), 'ArrowDown', layer('listbox')],
    calendar: ['dates', button('Open calendar').first(), 'Enter', layer('dialog')],
    dialog: ['modals', button('Ask for confirmation').first(), 'Enter', layer('dialog')],
    tooltip: ['fields', page.getByLabel('More information'), 'Shift', layer('tooltip')],
  }
}

/** Shows a section alone, or all, without loading the page anew. */
const showSection = (page: Page, section = '') =>
  page.evaluate((path) => {
    // pushState fires no popstate by itself, so the event is sent by hand for the client to notice
    // the new path. The other keys of the state are kept, and idx grows by one as in a step
    // forward.
    history.pushState({ ...history.state, idx: history.state.idx + 1 }, '', path)
    dispatchEvent(new PopStateEvent('popstate', { state: history.state }))
  }, `/workbench/${section}`)

async function expectLayersSound(page: Page, place: string) {
  // Locators are resolved when they are used, so the table can be built before the section with an
  // opener is shown.
  for (const [name, [section, opener, key, layer]] of Object.entries(layers(page))) {
    await showSection(page, section) // alone, since each check reads the whole page
    await opener.focus()
    await page.keyboard.press(key)
    await layer.waitFor()
    await expectSound(page, layer, `${name}, ${place}`)
    await page.keyboard.press('Escape')
    await layer.waitFor({ state: 'hidden' })
    // A soft expectation, so that one layer that loses the focus doesn't hide the results of those
    // after it.
    const hasFocus = await opener.evaluate((element) => element === document.activeElement)
    expect.soft(hasFocus, `focus after ${name}, ${place}`).toBe(true)
  }
  // With no name the path is /workbench/, which brings back all sections for the next look's check
  // of the main region.
  await showSection(page)
}

/** In the contrast themes of systems, frames tell what backgrounds and shadows do elsewhere. */
async function expectFrames(page: Page) {
  await page.emulateMedia({ forcedColors: 'active' })
  const frameOf = (element: Locator) =>
    element.first().evaluate((each) => {
      const { outlineStyle, outlineWidth } = getComputedStyle(each)
      return `${outlineStyle} ${outlineWidth}`
    })
  expect(await frameOf(page.getByRole('tab', { selected: true }))).toBe('solid 3px')
  expect(await frameOf(page.getByRole('tab', { selected: false }))).toBe('solid 1px')
  const field = page.getByLabel('Reported after a pause')
  // The frame is drawn by the parent of the input, hence the step up with '..'.
  expect(await frameOf(field.locator('..'))).toBe('solid 1px')
  await field.focus()
  expect(await frameOf(field.locator('..'))).toBe('dashed 3px')
  expect(await page.locator('.focus-ring').first().isVisible()).toBe(false) // each button would seem to have the focus
  const progress = page.getByRole('progressbar').first()
  // The bar must still stand out from its track once the system has replaced the colours.
  expect(await backgroundOf(progress.locator('> *').first())).not.toBe(await backgroundOf(progress))
  await page.emulateMedia({ forcedColors: null })
}

test('the elements can be read and used by all, narrow and wide, light and dark', { timeout: 180_000 }, async ({
  page,
  server: { tenant },
}) => {
  await openWorkbench(page, tenant)
  await expectFrames(page)
  await inEveryLook(page, tenant, async (place) => {
    await expectSound(page, page.getByRole('main'), place)
    await expectLayersSound(page, place)
  })
})
