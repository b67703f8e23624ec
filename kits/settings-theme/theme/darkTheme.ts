import { type NeutralPalette, neutralShades, type Theme } from './tokens'

const reverse = (palette: NeutralPalette) =>
  Object.fromEntries(neutralShades.map((shade, at) => [shade, palette[neutralShades.at(-1 - at)!]])) as NeutralPalette

/** The same theme on a dark page: light and dark neutrals change places. */
export const darkTheme = ({ color, ...rest }: Theme): Theme => ({
  ...rest,
  color: {
    ...color,
    neutral: reverse(color.neutral),
    white: '#222222',
    sidebar: color.neutral[300],
    sidebarSelected: color.neutral[200],
  },
})
