import type { Page } from 'playwright-core'
import { listOf } from './feed'

/** The search screen of a page. What it has found is a list like others. */
export function searchOf(page: Page) {
  const keyword = page.getByRole('search').getByRole('textbox')
  const filters = page.getByRole('tabpanel', { name: 'Filters' })
  const optionOf = (name: string) => page.getByRole('option', { name, exact: true }).click()
  return {
    filters,
    /** By key: on the way to the tab the header opens, and would move it away from the pointer. */
    show: (name: 'Filters' | 'Results') => page.getByRole('tab', { name }).press('Enter'),
    field: (name: string) => filters.getByRole('textbox', { name, exact: true }),
    /** One of few options, which are all on show. */
    async choose(name: string, option: string) {
      await filters.getByRole('combobox', { name, exact: true }).click()
      await optionOf(option)
    },
    /** One of many, found by its name. */
    async pick(name: string, option: string) {
      await filters.getByRole('combobox', { name, exact: true }).fill(option)
      await optionOf(option)
    },
    /** Every filter with its value. Buttons are left out: some are there only under the mouse. */
    held: async () => (await filters.ariaSnapshot()).replace(/^ *- button.*\n/gm, ''),
    /** What is searched for by text, and what that has found, in its order. */
    shown: async () => [await keyword.inputValue(), await listOf(page).titles()],
  }
}
