import { fireEvent, render, screen } from '@testing-library/react'
import { defaultTheme, ThemeProvider } from 'kits/settings-theme/themeIndex'
import { expect, test, vi } from 'vitest'
import { ColorPicker } from './formControlsIndex'

test('a color is chosen or written, and what is none is told', () => {
  const onChange = vi.fn()
  render(
    <ThemeProvider theme={defaultTheme}>
      <ColorPicker label="Color" value="#1f7a6c" onChange={onChange} />
    </ThemeProvider>,
  )
  const swatch = screen.getByLabelText<HTMLInputElement>('Choose a color')
  const text = screen.getByLabelText('Color')
  const write = (value: string) => fireEvent.change(text, { target: { value } })

  write('greenish')
  expect(screen.getByRole('alert')).toBeTruthy()
  write('#12a')
  expect(screen.queryByRole('alert')).toBeNull() // perhaps there is more to come
  fireEvent.blur(text)
  expect(screen.getByRole('alert')).toBeTruthy()
  expect(onChange).not.toHaveBeenCalled()

  write('12ab34')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(swatch.value).toBe('#12ab34')
  fireEvent.change(swatch, { target: { value: '#ff0000' } })
  expect(onChange.mock.calls).toEqual([[{ hex: '12AB34' }], [{ hex: 'FF0000' }]])
})
