/*
 * Draws the title of the writing page with the draft's status above it and, on larger screens, a
 * button to the list of drafts. Whether the header is open comes from the scroll context, so it
 * has to stand inside the component that provides that. The flag changes only the size of the leaf
 * icon; the title and the status stay.
 */
import { faFeather } from '@fortawesome/free-solid-svg-icons/faFeather'
import { Button } from 'kits/buttons/buttonIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useLocation, useNavigate } from 'react-router'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { Translate } from '~/_translate/Translate'
import { PostDraftStatus } from './PostDraftStatus'

/**
 * Serves both as the button's target and as the place where the button hides, so the two can't
 * drift apart.
 */
const DRAFTS = { pathname: '/posts', search: '?status=draft' }

const Frame = styled('header')({ padding: '0.5rem 1rem' })
const Corner = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  minHeight: '2.5rem',
  marginRight: '2.5rem', // the drawer's close button
  '& > button': { flexShrink: 0 },
})
const Leaf = styled(Icon)({
  display: 'flex',
  margin: '0 auto',
  overflow: 'hidden',
  transition: 'height 0.2s, font-size 0.2s',
  '@media (prefers-reduced-motion: reduce)': { transition: 'none' },
})
const Title = styled(T3)({ margin: 0, textAlign: 'center' })

/** Says what becomes of what is being written. Makes way while the member scrolls. */
export function AddPostHeader() {
  const { isHeaderOpen } = useScrollContext()
  const { isMobile } = useMobileDesktopMedia()
  const { pathname, search } = useLocation()
  const navigate = useNavigate()
  // The whole query is compared: at /posts?status=draft&page=2 the button would still show.
  const isAtDrafts = pathname === DRAFTS.pathname && search === DRAFTS.search
  // A CSS transition runs between two lengths, so the closed state is a tiny height, not a removed
  // element.
  const height = isHeaderOpen ? '2.5rem' : '0.001rem'
  return (
    <Frame>
      <Corner>
        <PostDraftStatus />
        {!isMobile && !isAtDrafts && (
          <Button tertiary width="fit-content" text={<Translate id="view_drafts" />} onClick={() => navigate(DRAFTS)} />
        )}
      </Corner>
      <Leaf icon={faFeather} style={{ height, fontSize: isHeaderOpen ? '1.25rem' : '0.001rem' }} />
      <Title as="h1">
        <Translate id="publish" />
      </Title>
    </Frame>
  )
}
