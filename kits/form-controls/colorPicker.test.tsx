/*
 * Tests the colour picker, whose text field and swatch stand for the same value. The text is
 * checked as it is written and again when the field is left, and only complete colours reach the
 * owner.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { expect, test, vi } from 'vitest'
import { ColorPicker } from './formControlsIndex'

/**
 * The owner's value stays at #1f7a6c throughout, since nothing here feeds a change back; props
 * given by a test come last and win.
 */
const draw = (props: ComponentProps<typeof ColorPicker>) =>
  render(
    <ThemeProvider theme={defaultTheme}>
      <ColorPicker label="Color" value="#1f7a6c" {...props} />
    </ThemeProvider>,
  )

test('a color is chosen or written, and what is none is told', async () => {
  const onChange = vi.fn()
  draw({ onChange })
  const swatch = screen.getByLabelText<HTMLInputElement>('Choose a color')
  const text = screen.getByLabelText('Color')
  const write = (value: string) => fireEvent.change(text, { target: { value } })

  write('greenish')
  expect(screen.getByRole('alert')).toBeTruthy()
  write('#12a')
  expect(screen.queryByRole('alert')).toBeNull() // perhaps there is more to come
  fireEvent.blur(text)
  expect(await screen.findByRole('alert')).toBeTruthy()
  expect(onChange).not.toHaveBeenCalled()

  // Six digits do without the hash: the swatch shows #12ab34, while the owner is told 12AB34, in
  // capitals and without a hash.
  write('12ab34')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(swatch.value).toBe('#12ab34')
  fireEvent.change(swatch, { target: { value: '#ff0000' } })
  expect(onChange.mock.calls).toEqual([[{ hex: '12AB34' }], [{ hex: 'FF0000' }]])

  write('') // what shows is what the owner has
  fireEvent.blur(text)
  expect(text).toHaveProperty('value', '#1f7a6c')
})

test('passing through the field leaves the error of its form', () => {
  draw({ validationError: new Error('Too pale') })
  fireEvent.blur(screen.getByLabelText('Color'))
  expect(screen.getByText('Too pale')).toBeTruthy()
})
