/*
 * Draws a large page card with a blank head and three loading bars, the last one shorter, in the
 * frame that a page will use.
 */
import { goOnWaiting } from 'kits/loaders/appearLate'
import { ContentLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { PageCard } from './PageCard'
import { Section } from './shared/Section'

/**
 * Rounds its upper corners like the card, which doesn't clip what stands in it.
 */
const Head = styled('div')(({ theme }) => ({
  height: '8.125rem',
  borderRadius: '0.375rem 0.375rem 0 0',
  background: theme.color.neutral[50],
}))
const Lines = styled('div')({ display: 'flex', flexDirection: 'column', gap: '0.75rem', padding: '0.75rem 0.625rem' })

/** Stands in for a page that is still to come. */
export const PagePlace = () => (
  <PageCard variant="large">
    <Head />
    <Section>
      <Lines ref={goOnWaiting}>
        <ContentLoader width="100%" />
        <ContentLoader width="100%" />
        <ContentLoader width="60%" />
      </Lines>
    </Section>
  </PageCard>
)
