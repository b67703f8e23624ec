/*
 * Measures contrast in the rendered page for tenant colours that are hard to read. The first test
 * covers a link in a text and the focus rings of a button and a field, under a pale and a dark
 * colour in both schemes. The second compares unread with read titles over random colours and
 * three neutral palettes. Both rely on contrastOf, which runs in the browser and works from
 * computed styles, and both change the tenant's data before each page load.
 */
import type { Locator } from 'playwright-core'
import { createTheme } from 'tenant/src/data/theme'
import { expect } from 'vitest'
import { getHueNeutralPalette } from '~/_views/BrandingView/ThemeSettings/neutralPalettes'
import { rememberMember } from '../member'
import { test } from '../test'

/** How well a colour of an element shows on what lies behind it, as WCAG counts it. */
const contrastOf = (element: Locator, property: 'color' | 'borderTopColor' | 'boxShadow') =>
  element.evaluate((start, name) => {
    // Defined inside the callback because evaluate sends the function to the browser, where
    // nothing from the module around it exists.
    const luminanceOf = (color: string) => {
      // Painting one pixel turns whatever notation the browser reports into plain bytes from 0 to
      // 255.
      const paper = new OffscreenCanvas(1, 1).getContext('2d')!
      paper.fillStyle = color
      paper.fillRect(0, 0, 1, 1)
      // Undoes the sRGB curve, which is linear near black: 10 / 255 is about 0.039 and takes the
      // first branch, 11 / 255 about 0.043 the second. The fourth byte, alpha, is dropped by the
      // destructuring.
      const [red, green, blue] = [...paper.getImageData(0, 0, 1, 1).data].map((part) =>
        part < 11 ? part / 255 / 12.92 : ((part / 255 + 0.055) / 1.055) ** 2.4,
      )
      return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!
    }
    let behind = start.parentElement!
    // Climbs past transparent ancestors to the one that paints the background. Some ancestor must
    // have a colour, or the climb ends at null and throws.
    while (getComputedStyle(behind).backgroundColor === 'rgba(0, 0, 0, 0)') behind = behind.parentElement!
    // "rgb(1, 2, 3) 0px 0px 0px 2px" becomes "rgb(1, 2, 3)"; a plain colour passes unchanged.
    const color = getComputedStyle(start)[name].replace(/\) 0px.*/, ')') // a shadow begins with its colour
    // Sorted by luminance so that the ratio is at least 1 whichever is lighter: white and black
    // give 1.05 / 0.05 = 21.
    const [dark, light] = [color, getComputedStyle(behind).backgroundColor].map(luminanceOf).toSorted((a, b) => a - b)
    return (light! + 0.05) / (dark! + 0.05)
  }, property)

test('links in texts and the ring around the focus show, however pale or dark the colour of the tenant is', async ({
  page,
  server: { tenant },
}) => {
  const [post] = tenant.data.posts
  post!.content.form.body!.value = '<p>All about it: <a href="https://nordlicht.example/winter">winter</a></p>'
  await rememberMember(page, tenant, tenant.data.members[0]!)
  for (const color of ['#fff6c9', '#0b1633'])
    for (const colorScheme of ['light', 'dark'] as const) {
      const place = `${color}, ${colorScheme}`
      tenant.data.appSettings.theme_color_a = color
      await page.emulateMedia({ colorScheme })
      await page.goto(`/posts/${post!.id}`)
      const link = page.getByRole('article').getByRole('link', { name: 'winter' })
      // WCAG asks for 4.5 for text and 3 for parts of controls. The soft checks let the remaining
      // combinations run after a failure.
      expect.soft(await contrastOf(link, 'color'), `link, ${place}`).toBeGreaterThan(4.5)
      const button = page.getByRole('button', { name: 'Subscribe' }).first()
      await button.focus()
      expect
        .soft(await contrastOf(button.locator('.focus-ring'), 'borderTopColor'), `button, ${place}`)
        .toBeGreaterThan(3)
      const field = page.getByRole('textbox', { name: 'Filter' })
      await field.focus()
      // The field's ring is a shadow on its parent, hence the step up.
      expect.soft(await contrastOf(field.locator('..'), 'boxShadow'), `field, ${place}`).toBeGreaterThan(3)
    }
})

test('what is unread stands out from what is read, whatever colours the tenant has chosen', async ({
  page,
  random,
  server: { tenant },
}) => {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  for (const colorScheme of ['light', 'dark'] as const)
    for (const greys of ['default', 'grey', 'deepPurple']) {
      // Padding keeps small numbers valid: 255 is "ff" and becomes #0000ff.
      const secondary = `#${Math.floor(random() * 0x1000000)
        .toString(16)
        .padStart(6, '0')}`
      const neutral = getHueNeutralPalette(greys)
      tenant.data.themeSettings = { color: { ...createTheme().color, secondary, neutral } }
      await page.emulateMedia({ colorScheme })
      await page.goto('/rooms/1')
      const contrastOfTitle = (state: string) =>
        contrastOf(page.locator(`[data-state=${state}] .row-title`).first(), 'color')
      const [unread, read] = [await contrastOfTitle('unread'), await contrastOfTitle('read')]
      // Contrasts of 12 and 8 give 1.5 and pass; equal ones give 1 and fail.
      expect.soft(unread / read, `${secondary}, ${greys}, ${colorScheme}`).toBeGreaterThan(1.1)
    }
})
