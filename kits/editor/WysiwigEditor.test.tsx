import { EditorView } from '@codemirror/view'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test, vi } from 'vitest'
import { WysiwigEditor, type WysiwigEditorProps } from './WysiwigEditor'

const draw = (props: WysiwigEditorProps) => (
  <ThemeProvider theme={defaultTheme}>
    <WysiwigEditor {...props} />
  </ThemeProvider>
)

test('the HTML code goes back with the owner to a text that stood there before', async () => {
  const page = '<htmlcode>one</htmlcode>'
  const { rerender } = render(draw({ value: page }))
  const code = await screen.findByRole('textbox', { name: 'HTML code' })
  const type = (insert: string) => act(() => EditorView.findFromDOM(code)!.dispatch({ changes: { from: 0, insert } }))
  type('typed')
  rerender(draw({ value: `typed${page}` }))
  rerender(draw({ value: page }))
  expect(code.textContent).toBe(page)
})

test('a message leaves the field also while its owner still has it emptied for the last one', async () => {
  vi.spyOn(window, 'focus').mockReturnValue() // this window has none
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(600)
  const sent: string[] = []
  render(draw({ value: '', resetModel: true, disableEnter: true, onEnterPress: (_, html) => sent.push(html) }))
  const area = await screen.findByRole('textbox')
  for (const word of ['one', 'two']) {
    area.append(word)
    fireEvent.keyDown(area, { key: 'Enter' })
  }
  expect(sent).toEqual(['one', 'two'])
})
