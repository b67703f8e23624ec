/*
 * Renders the editor inside the theme and checks what its owner notices: the text in the field and
 * the calls of its callbacks. Each test waits with findByRole until the field is there, and then
 * acts through CodeMirror's view or through DOM events.
 */
import { EditorView } from '@codemirror/view'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { stripTags } from 'kits/content/stripTags'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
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
  // This value equals that of the first render but not the owner's last one, so it counts as a
  // change: the text that begins with `typed` has to give way.
  rerender(draw({ value: page }))
  expect(code.textContent).toBe(page)
})

function Messages({ onSend }: { onSend: (html: string) => void }) {
  const [count, setCount] = useState(0)
  const send = (_: unknown, html: string) => {
    onSend(html)
    setCount(count + 1)
  }
  // The value stays empty from message to message, so the count, 0, 1, 2, is what tells the editor
  // to clear its field. Each render also passes a new `send` with its own count; calling the first
  // one again would set 1 twice and change nothing.
  return draw({ value: '', resetModel: count, disableEnter: true, onEnterPress: send })
}

test('two messages in a row both leave the field, none when Enter only confirms a word', async () => {
  vi.spyOn(window, 'focus').mockReturnValue() // this window has none
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(600)
  const sent: string[] = []
  render(<Messages onSend={(html) => sent.push(stripTags(html))} />)
  const area = await screen.findByRole('textbox')
  for (const word of ['one', 'two']) {
    area.append(word)
    // Browsers report key code 229 while an input method handles the key, so this Enter mustn't
    // send. The next one, with 13, does.
    fireEvent.keyDown(area, { key: 'Enter', keyCode: 229 })
    fireEvent.keyDown(area, { key: 'Enter', keyCode: 13 })
  }
  expect(sent).toEqual(['one', 'two'])
  expect(area.textContent).toBe('')
})

test('members are offered while a name is typed, not to whoever deletes on the way back to it', async () => {
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(600)
  const searchUser = vi.fn(async (_: string) => [])
  render(draw({ value: '<p>hi @be</p>', searchUser, searchHashtag: searchUser }))
  const area = await screen.findByRole('textbox')
  document.getSelection()!.selectAllChildren(area.querySelector('p')!)
  document.getSelection()!.collapseToEnd()
  fireEvent.input(area, { inputType: 'deleteContentBackward' })
  expect(searchUser).not.toHaveBeenCalled()
  fireEvent.input(area, { inputType: 'insertText' })
  expect(searchUser.mock.calls).toEqual([['be']])
})
