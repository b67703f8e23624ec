import type { Page } from 'playwright-core'
import type { Tenant } from 'tenant/src/tenant'
import { rememberMember } from './member'
import { showIn } from './page'

/** Opens a section of the workbench, or all without a name, for the tenant's first member. */
export async function openWorkbench(page: Page, tenant: Tenant, section = '') {
  await rememberMember(page, tenant, tenant.data.members[0]!)
  await page.goto(`/workbench/${section}`)
  await page.locator('section').first().waitFor()
}

/** Repeats something on the reloaded page in light and in dark, on a phone and on a desk. */
export async function inEveryLook(page: Page, tenant: Tenant, act: (place: string, width: number) => Promise<void>) {
  for (const colorScheme of ['light', 'dark'] as const)
    for (const width of [390, 1280]) {
      await showIn(page, tenant, colorScheme)
      await page.setViewportSize({ width, height: 800 })
      await page.reload({ waitUntil: 'networkidle' })
      await act(`${colorScheme}, ${width} px`, width)
    }
}
