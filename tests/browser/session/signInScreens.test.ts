/*
 * Walks through the screens shown before the sign-in, in both colour schemes and two window sizes,
 * and checks their accessibility and the position of their card. A long error then makes the card
 * outgrow a small window.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { expectSound } from '../accessibility'
import { sendSignIn } from '../page'
import { test } from '../test'

const sizes = [
  { width: 390, height: 500 },
  { width: 1280, height: 1000 },
]
/**
 * The card is found as the parent of the image, so it must stay the image's direct container.
 */
const card = (page: Page) => page.locator('main img').locator('..')

test('each screen before the sign-in is sound, and its card stands at two fifths of the free height', async ({
  page,
  look,
  server: { tenant },
}) => {
  const { appSettings } = tenant.data
  const screens = [
    ['/login', 1],
    ['/login', 2537],
    ['/main', 1],
    ['/about', 1],
  ] as const
  for (const [path, vapp_id] of screens)
    for (const colorScheme of ['light', 'dark'] as const) {
      appSettings.vapp_id = vapp_id
      await page.emulateMedia({ colorScheme })
      await page.goto(path, { waitUntil: 'networkidle' })
      for (const size of sizes) {
        await page.setViewportSize(size)
        await expectSound(page, page.locator('main'), `${path} of ${vapp_id}, ${colorScheme}, ${size.width}px`)
        const { y, height } = (await card(page).boundingBox())!
        // A card 300 high in a window of 500 starts at 0.4 * 200 = 80. One of 490 would give 4, so
        // the minimum of 8 applies. Zero digits allow a difference of less than half a pixel.
        expect.soft(y, path).toBeCloseTo(Math.max(8, 0.4 * (size.height - height)), 0)
      }
    }
  appSettings.vapp_id = 1
  tenant.data.languageMap.login_error_message = 'Nobody of that name works here. '.repeat(30)
  await page.setViewportSize(sizes[0]!)
  await page.goto('/login')
  await sendSignIn(page, look, { username: 'nobody', password: 'x' })
  await page.getByRole('alert').waitFor()
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe(look.phrases.log_in)
  await expectSound(page, page.locator('main'), 'a long error')
  await page.keyboard.press('Control+Home') // its reason has been scrolled to
  await expect.poll(async () => (await card(page).boundingBox())!.y).toBe(8)
})
