import type { Page } from 'playwright-core'

/** The menu editor as it stands beside the sidebar, and its dialogs. */
export function editorOf(page: Page) {
  const main = page.getByRole('main')
  const dialog = page.getByRole('dialog')
  const press = (name: string) => dialog.getByRole('button', { name, exact: true }).click()
  return {
    main,
    dialog,
    press,
    /** Opens the dialog of an entry. */
    edit: (name: string) => main.getByRole('button', { name: `Edit: ${name}`, exact: true }).click(),
    async choose(field: string, option: string) {
      await dialog.getByRole('combobox', { name: field }).click()
      await page.getByRole('option', { name: option }).click()
    },
    /** Takes over what the dialog says. */
    async save() {
      await press('Save')
      await dialog.waitFor({ state: 'detached' })
    },
  }
}
