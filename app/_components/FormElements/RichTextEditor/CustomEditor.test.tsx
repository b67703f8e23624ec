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
  tenant.reply('GetEditorSettings', { error: 'Away', delay: 300 })
  renderWithTenant(<CustomEditor label="Text" value="<p>Low tide</p>" />, { tenant })
  await screen.findByText('Low tide')
  expect(screen.queryByRole('button')).toBeNull()
  expect(await screen.findByRole('button', { name: 'Full screen' }, { timeout: 4000 })).toBeTruthy()
})
