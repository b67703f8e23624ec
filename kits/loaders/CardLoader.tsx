/*
 * Draws a white card with one bar for the title and two for the text.
 */
import { cardShadow, styled } from 'kits/settings-theme/themeIndex'
import { appearLate } from './appearLate'
import { ContentLoader } from './ContentLoader'

/**
 * The box fades in late like its bars; otherwise an empty white card would flash first.
 */
const Card = styled('div')(({ theme }) => ({
  ...appearLate,
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  padding: '1rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
}))

/** Stands where a card with a title and some text will appear. */
export const CardLoader = () => (
  <Card>
    <ContentLoader width="min(13rem, 60%)" height="1.25rem" />
    <ContentLoader width="100%" height="0.875rem" />
    <ContentLoader width="75%" height="0.875rem" />
  </Card>
)
