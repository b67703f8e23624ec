import { act, fireEvent, screen } from '@testing-library/react'
import { createPlugin } from 'tenant/src/data/plugins'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { expect, test, vi } from 'vitest'
import { AlternateSearchLink } from './AlternateSearchLink'

/** Shows the link of a tenant with these plugins. */
function open(path: string, ...linkUrls: (string | undefined)[]) {
  const tenant = createTenant()
  tenant.data.plugins = linkUrls.map((linkUrl, index) =>
    createPlugin(index + 1, 'AlternateSearchLink', { linkText: `Archive ${index + 1}`, linkUrl }),
  )
  const { history } = renderWithTenant(<AlternateSearchLink />, { tenant })
  act(() => history.push(path))
}

test.each([
  ['/search?q=C%23%20R%26D&adv_sort_relevance=1&', 'C%23%20R%26D'],
  ['/search?q=#tag', '%23tag'],
  ['/search?form_id_i=2&', ''],
])('from %s the search goes on elsewhere for "%s"', async (path, text) => {
  const openWindow = vi.spyOn(window, 'open').mockReturnValue(null)
  open(path, 'https://archive.example/?find=', 'https://another.example')
  fireEvent.click(await screen.findByRole('link', { name: 'Archive 1' }))
  expect(openWindow.mock.calls).toEqual([[`https://archive.example/?find=${text}`, '_blank', 'noopener']])
  expect(screen.queryByText('Archive 2')).toBeNull()
  openWindow.mockRestore()
})
