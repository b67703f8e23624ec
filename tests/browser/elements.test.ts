import { expectSound } from './accessibility'
import { signIn } from './page'
import { test } from './test'

test('the elements can be read and used by all, narrow and wide, light and dark', async ({
  page,
  look,
  server: { tenant },
}) => {
  // the sample tenant's own colour: a drawn one may be as pale as the page
  tenant.data.appSettings.theme_color_a = '#1F7A6C'
  await page.goto('/')
  await signIn(page, look, tenant.data.members[0]!)
  for (const colorScheme of ['light', 'dark'] as const)
    for (const width of [390, 1280]) {
      await page.emulateMedia({ colorScheme, reducedMotion: 'reduce' })
      await page.setViewportSize({ width, height: 800 })
      await page.goto('/workbench', { waitUntil: 'networkidle' })
      await expectSound(page, page.getByRole('main'), `${colorScheme}, ${width} px`)
    }
})
