/*
 * Draws a focusable main around a button and a field, and checks where simulated clicks leave the
 * focus.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { useFocusOnPress } from './useFocusOnPress'

function Page() {
  useFocusOnPress()
  return (
    <main tabIndex={-1}>
      <button type="button">
        <b>Open</b>
      </button>
      <input />
    </main>
  )
}

test('a pressed button has the focus that the browser left around it, but takes none from a field', () => {
  render(<Page />)
  const [main, button, field] = [screen.getByRole('main'), screen.getByRole('button'), screen.getByRole('textbox')]
  const focusAfterPress = (before: HTMLElement) => {
    before.focus()
    // `detail` would else be 0, and the hook passes over such a click.
    fireEvent.click(screen.getByText('Open'), { detail: 1 })
    return document.activeElement
  }
  expect(focusAfterPress(main)).toBe(button)
  expect(focusAfterPress(field)).toBe(field)
  // Now the body has the focus, and it contains the button as well.
  field.blur()
  fireEvent.click(button, { detail: 1 })
  expect(document.activeElement).toBe(button)
})
