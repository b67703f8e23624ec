/*
 * Puts longer German words into the tenant's phrases and checks on a narrow screen that none of
 * them reaches past the right edge. The table of paths and phrases drives both the set-up and the
 * checks, so another screen needs one more entry there.
 */
import { expect } from 'vitest'
import { openAs } from '../member'
import { test } from '../test'

/** What stands in a row on each screen, in words that are longer than the sample tenant's. */
const rows: Record<string, Record<string, string>> = {
  '/': { show_only_unread: 'Nur ungelesene anzeigen', mark_all_read: 'Alle als gelesen markieren' },
  '/badges': { create_badge: 'Neues Abzeichen erstellen' },
}

test('on a phone, a row whose words don’t fit beside one another wraps', async ({ page, server: { tenant } }) => {
  const { members, languageMap } = tenant.data
  // Lays the phrases of both screens over the tenant's own in one go, before the first page reads
  // them.
  Object.assign(languageMap, ...Object.values(rows))
  await page.setViewportSize({ width: 390, height: 800 })
  const main = page.getByRole('main')
  for (const [path, phrases] of Object.entries(rows)) {
    await openAs(page, tenant, members[0]!, path)
    for (const words of Object.values(phrases)) {
      const text = main.getByText(words, { exact: true })
      await text.waitFor()
      // Inside a button, the edge of the button counts, as its padding reaches further than the
      // words. One that ends at 402 would stick out of the 390 pixels.
      const ends = () => text.evaluate((each) => (each.closest('button') ?? each).getBoundingClientRect().right)
      await expect.poll(ends, { message: words }).toBeLessThan(390)
    }
  }
})
