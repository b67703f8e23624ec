/*
 * Draws one tree under a theme with altered colours and reads the computed styles back, so a token
 * that gets lost on its way to the UI kit's button or to a styled element shows up. `CarriedOver`
 * puts what `useTheme` answers into a second provider, which proves that a finished MUI theme
 * still works as a source of tokens.
 */
import Button from '@mui/material/Button'
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { defaultTheme, styled, T6, ThemeProvider, useTheme } from '../themeIndex'

const Note = styled('i')(({ theme }) => ({ color: theme.color.neutral[600] }))

function CarriedOver() {
  return (
    <ThemeProvider theme={useTheme()}>
      <Note>carried</Note>
    </ThemeProvider>
  )
}

test('our elements, those of the UI kit and a separate tree share the tokens', () => {
  const neutral = { ...defaultTheme.color.neutral, 600: '#010203' }
  const theme = {
    ...defaultTheme,
    color: { ...defaultTheme.color, neutral, primary: '#102030', primaryText: '#ffffff' },
  }
  render(
    <ThemeProvider theme={theme}>
      <Button variant="contained">Save</Button>
      <Note>own</Note>
      <CarriedOver />
      <T6>text</T6>
    </ThemeProvider>,
  )
  const style = (text: string) => getComputedStyle(screen.getByText(text))
  // A custom property keeps the text it was given, while a computed colour comes back as rgb():
  // #010203 becomes 1, 2, 3.
  expect(style('Save').getPropertyValue('--variant-containedBg')).toBe('#102030')
  expect(style('own').color).toBe('rgb(1, 2, 3)')
  expect(style('carried').color).toBe('rgb(1, 2, 3)')
  expect(style('text')).toMatchObject({ fontWeight: '600', fontSize: '0.875rem', lineHeight: '1.25rem' })
})
