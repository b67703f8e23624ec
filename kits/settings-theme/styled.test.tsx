/*
 * Checks that styles remembered for a theme reach neither another theme nor an element whose own
 * properties ask for something else.
 */
import { render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { darkTheme, defaultTheme, styled, type Theme, ThemeProvider } from './themeIndex'

interface Look {
  'data-look'?: string
}

test('an element gets the styles of its theme and of its own properties, whatever was drawn before it', () => {
  const Plain = styled('p')(({ theme }) => ({ color: theme.palette.mode === 'dark' ? 'white' : 'black' }))
  const Marked = styled('p')<Look>(({ 'data-look': look }) => ({ color: look }))
  // Gathering the rest lists the keys of the properties, another way to depend on them than
  // reading one by name.
  const Rest = styled('p')<Look>(({ theme: _, ...rest }) => ({ color: rest['data-look'] }))
  // Reads `data-look` in the dark theme alone, so what was learnt from a light drawing must not be
  // applied to a dark one.
  const MarkedInDark = styled('p')<Look>((props) => ({
    color: props.theme.palette.mode === 'dark' ? props['data-look'] : 'black',
  }))
  const colorsIn = (theme: Theme) => {
    const { container } = render(
      <ThemeProvider theme={theme}>
        <Plain />
        {[Marked, Rest, MarkedInDark].map((Element, kind) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: drawn once
          ['red', 'green'].map((look) => <Element key={`${kind} ${look}`} data-look={look} />),
        )}
      </ThemeProvider>,
    )
    return [...container.querySelectorAll('p')].map((each) => getComputedStyle(each).color)
  }
  const [red, green, black, white] = ['rgb(255, 0, 0)', 'rgb(0, 128, 0)', 'rgb(0, 0, 0)', 'rgb(255, 255, 255)']
  // One `Plain`, then red and green for each of the three others: 1 + 3 × 2 = 7 colours.
  const light = [black, red, green, red, green, black, black]
  expect(colorsIn(defaultTheme)).toEqual(light)
  expect(colorsIn(darkTheme(defaultTheme))).toEqual([white, red, green, red, green, red, green])
  expect(colorsIn(defaultTheme)).toEqual(light)
})
