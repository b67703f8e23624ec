import type { Page } from 'playwright-core'

/** The search screen of a page. */
export function searchOf(page: Page) {
  const keyword = page.getByRole('search').getByRole('textbox')
  const filters = page.getByRole('tabpanel', { name: 'Filters' })
  const results = page.getByRole('tabpanel', { name: 'Results' })
  const optionOf = (name: string) => page.getByRole('option', { name, exact: true }).click()
  const titles = () => results.locator('.row-title').allTextContents()
  return {
    filters,
    show: (name: 'Filters' | 'Results') => page.getByRole('tab', { name }).click(),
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
    row: (title: string) => results.locator('[data-rows] > *').filter({ hasText: title }),
    titles,
    /** What is searched for by text, and what that has found, in its order. */
    shown: async () => [await keyword.inputValue(), await titles()],
  }
}
