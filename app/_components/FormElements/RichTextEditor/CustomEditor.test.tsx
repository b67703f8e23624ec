/*
 * Checks that the field shows its text while the editor settings are held back, and becomes the
 * editor even when they end in an error. The missing button has to be checked before `answer()`,
 * since the editor may come at any moment after it.
 */
import { screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { CustomEditor } from './customEditorIndex'

// much code, which is fetched when first drawn
beforeAll(
  () => Promise.all([import('~/_components/Wysiwyg'), import('~/_components/HTMLContent/WebParsedContent')]),
  60_000,
)

test('the text can be read until the settings of the tenant come, and written without them', async () => {
  const tenant = createTenant()
  const answer = tenant.hold('GetEditorSettings', { error: 'Away' })
  renderWithTenant(<CustomEditor label="Text" value="<p>Low tide</p>" />, { tenant })
  await screen.findByText('Low tide')
  expect(screen.queryByRole('button')).toBeNull()
  answer()
  expect(await screen.findByRole('button', { name: 'Full screen' })).toBeTruthy()
})
