import { EditorView } from '@codemirror/view'
import { act, render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test } from 'vitest'
import { WysiwigEditor } from './WysiwigEditor'

test('the HTML code goes back with the owner to a text that stood there before', async () => {
  const draw = (value: string) => (
    <ThemeProvider theme={defaultTheme}>
      <WysiwigEditor value={value} />
    </ThemeProvider>
  )
  const page = '<htmlcode>one</htmlcode>'
  const { rerender } = render(draw(page))
  const code = await screen.findByRole('textbox', { name: 'HTML code' })
  const type = (insert: string) => act(() => EditorView.findFromDOM(code)!.dispatch({ changes: { from: 0, insert } }))
  type('typed')
  rerender(draw(`typed${page}`))
  rerender(draw(page))
  expect(code.textContent).toBe(page)
})
