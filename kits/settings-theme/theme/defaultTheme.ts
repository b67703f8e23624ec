/*
 * Holds the constant look: a primary colour, the neutral shades and the whole token record built
 * from them. `themeFromSettings` spreads this record and replaces its colours alone, so sizes,
 * shadows, breakpoints and font come from here for each tenant. Those spreads are shallow and
 * share the nested objects, which is why nothing may change them in place.
 */
import type { NeutralPalette, Theme } from './tokens'

/**
 * `themeFromSettings` falls back on this outside any catch, so `describeColor` must be able to
 * read it.
 */
export const defaultPrimaryColor = '#9E3C84'

/**
 * Runs from light to dark, and `darkTheme` relies on that order when it swaps the ends: 50 with
 * 700, 300 with 400.
 */
export const defaultNeutralPalette: NeutralPalette = {
  50: '#EEEEF2',
  100: '#E3E3EB',
  200: '#D8D9E8',
  300: '#B8BAD6',
  400: '#7F8099',
  500: '#575878',
  600: '#3C3E5A',
  700: '#21233E',
}

export const defaultTheme: Theme = {
  color: {
    primary: defaultPrimaryColor,
    primaryText: defaultNeutralPalette[50],
    derivedSecondary: defaultPrimaryColor,
    derivedSecondaryText: defaultNeutralPalette[50],
    neutral: defaultNeutralPalette,
    white: '#ffffff',
    sidebar: defaultNeutralPalette[600],
    sidebarSelected: defaultNeutralPalette[400],
    indexedBackgrounds: [
      defaultNeutralPalette[300],
      '#CF2472',
      '#16A086',
      '#F5735D',
      '#A489C0',
      '#6D9A35',
      '#00588F',
      '#F68028',
      '#5F3577',
      '#003F2E',
      '#012851',
      '#67BCDA',
      '#FFCA30',
    ],
  },
  dimensions: {
    headerHeight: '3.375rem',
    lockedSidebarWidth: 320,
    unlockedSidebarWidth: 52,
    rightDrawerPost: 600,
    rightDrawerUser: 416,
  },
  shadow: {
    header: '0px 2px 4px -1px rgba(0,0,0,0.2), 0px 4px 5px 0px rgba(0,0,0,0.14), 0px 1px 10px 0px rgba(0,0,0,0.12);',
    light: '0px 2px 6px rgba(0, 0, 0, 0.12)',
    medium: '0px 2px 6px rgba(0, 0, 0, 0.24)',
    big: '0px 8px 16px rgba(0, 0, 0, 0.24)',
    dark: '0px 2px 6px rgba(0, 0, 0, 0.32)',
    darkUpward: '0px -2px 6px rgba(0, 0, 0, 0.32)',
    inner: 'inset 0px 1px 6px rgba(0, 0, 0, 0.12)',
  },
  mediaBreakpoints: { mobile: '(max-width: 640px)', tablet: '(max-width: 1240px)' },
  font: { family: "'Assistant', sans-serif", style: 'normal' },
}
