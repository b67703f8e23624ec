import { screen } from '@testing-library/react'
import { createTenant } from 'tenant/src/tenant'
import { renderWithTenant } from 'tests/renderWithTenant'
import { beforeAll, expect, test } from 'vitest'
import { CustomEditor } from './customEditorIndex'

beforeAll(() => import('~/_components/Wysiwyg'), 60_000) // much code, which is fetched when first drawn

test('the editor waits for the settings of the tenant, and does without them where they are refused', async () => {
  const tenant = createTenant()
  tenant.reply('GetEditorSettings', { error: 'Away', delay: 300 })
  renderWithTenant(<CustomEditor label="Text" />, { tenant })
  expect(screen.getByRole('status', { name: 'Loading...' })).toBeTruthy()
  expect(screen.queryByText('Text')).toBeNull()
  expect(await screen.findByText('Text', undefined, { timeout: 4000 })).toBeTruthy()
})
