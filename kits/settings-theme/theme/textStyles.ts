import { styled } from '../styled'
import { defaultTheme } from './defaultTheme'

/** A block that may stand anywhere, in a button or a label too; `as="h2"` and the like make it a heading. */
const text = (fontWeight: number, fontSize: string, lineHeight: string) =>
  styled('span')(({ theme }) => ({
    display: 'block',
    margin: 0,
    fontFamily: theme.font?.family ?? defaultTheme.font.family,
    fontStyle: theme.font?.style ?? defaultTheme.font.style,
    fontWeight,
    fontSize,
    lineHeight,
  }))

export const T1 = text(700, '2.25rem', '2.5rem')
export const T2 = text(600, '2.25rem', '2.5rem')
export const T3 = text(700, '1.5rem', '2rem')
export const T4 = text(600, '1.125rem', '1.5rem')
export const T5 = text(700, '0.875rem', '1rem')
export const T6 = text(600, '0.875rem', '1.25rem')
export const T7 = text(700, '0.75rem', '1rem')
export const TextBadge = text(700, '0.75rem', '0.75rem')
export const TextBody = text(400, '0.9625rem', '1.25rem')
