import { faRightLeft } from '@fortawesome/free-solid-svg-icons/faRightLeft'
import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { Icon } from 'kits/icons/iconIndex'
import { cardShadow, styled, T6 } from 'kits/settings-theme/themeIndex'
import { generatePath, useLocation } from 'react-router'
import { ContentLink } from '~/_components/HTMLContent/linkIndex'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'

const Card = styled('div')(({ theme }) => ({
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: '1rem',
  width: '37.5rem',
  maxWidth: 'calc(100% - 1rem)',
  margin: '0.5rem auto',
  padding: '2rem 1rem',
  borderRadius: 6,
  background: theme.color.white,
  boxShadow: cardShadow(theme),
  textAlign: 'center',
}))
const Arrows = styled(Icon)(({ theme }) => ({ color: theme.color.primary, fontSize: '3rem' }))

interface WrongRoomPostDetailsProps {
  post: { id: number; room?: { id: number } | null }
}

/** Leads to a post that has moved elsewhere since somebody linked to it. */
export function WrongRoomPostDetails({ post: { id, room } }: WrongRoomPostDetailsProps) {
  const { pathname } = useLocation()
  const listPath = pathname.includes('/posts') && pathname.slice(0, pathname.indexOf('/posts'))
  const url = room ? generatePath(routes.roomPost, { roomId: `${room.id}`, postId: `${id}` }) : listPath
  return (
    <ErrorBoundary>
      <Card>
        <Arrows icon={faRightLeft} size={3} />
        <T6 as="h1">
          <Translate id="moved_post_message" />
        </T6>
        {url && <ContentLink url={url} />}
      </Card>
    </ErrorBoundary>
  )
}
