import { decodeReferences } from 'kits/content/decodeReferences'
import { outstandingInk, quietInk, styled, T7 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { CoverBox, Line, Texts, Title } from './rowParts'

type State = 'selected' | 'read' | 'unread'

// The state is an attribute, so that all rows share one class.
const Frame = styled('div')<{ 'data-state': State }>(({ theme }) => {
  const { neutral, derivedSecondary, derivedSecondaryText } = theme.color
  const quiet = quietInk(neutral[400], theme)
  return {
    display: 'flex',
    gap: '0.75rem',
    padding: '0.5rem',
    color: quiet,
    '&[data-state=unread]': {
      color: neutral[500],
      '& .row-title': { color: outstandingInk(derivedSecondary, theme) },
      '& .row-hint': { color: quiet },
    },
    '&[data-state=selected]': {
      color: derivedSecondaryText,
      '& .row-cover': { background: derivedSecondary, color: derivedSecondaryText },
    },
  }
})
const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '1.25rem' })
const TopRow = styled(Row)({ justifyContent: 'space-between' })
const AuthorRow = styled(Row)({ minHeight: '1.5625rem', marginTop: '0.25rem' })
const Hint = styled(T7)({ height: '1rem' })
const Badge = styled(T7)({
  flex: 'none',
  padding: '0 0.375rem',
  border: '1px solid',
  borderRadius: '0.375rem',
  lineHeight: '1.125rem',
})

/** Takes no room: it is for those who don't see the colours. */
const Unseen = styled('span')({ position: 'absolute' })
const UnreadMark = () => <Unseen role="img" aria-label={useTranslate({ id: 'unread', defaultText: 'Unread' })} />

export interface PostBaseProps {
  cover?: ReactNode
  sectionLabel?: ReactNode
  /** May hold HTML entities. */
  title?: string | null
  /** In the top right corner. */
  bookmarkedFeatureIcon?: ReactNode
  userAvatar?: ReactNode
  displayName?: string | null
  /** In the bottom right corner. */
  commentIcon?: ReactNode
  timestamp?: ReactNode
  /** Absent for what can't be read. */
  read?: boolean
  selected?: boolean
  archived?: boolean
  /** Shows `optionalRowText` in place of section and author. */
  hideRoomInfo?: boolean
  optionalRowText?: string | null
}

/** The inside of a row that stands for a post. Its colours tell whether it is new, read or open. */
export function PostBase({
  cover,
  sectionLabel = 'Section',
  title,
  bookmarkedFeatureIcon,
  userAvatar,
  displayName,
  commentIcon,
  timestamp,
  read,
  selected = false,
  archived = false,
  hideRoomInfo = false,
  optionalRowText,
}: PostBaseProps) {
  const state = selected ? 'selected' : read === false ? 'unread' : 'read'
  const marks = (
    <>
      {archived && (
        <Badge className="row-hint">
          <Translate id="archived" defaultText="Archived" />
        </Badge>
      )}
      {bookmarkedFeatureIcon}
    </>
  )
  const heading = <Title className="row-title">{decodeReferences(title ?? 'Title')}</Title>
  return (
    <Frame data-state={state}>
      {state === 'unread' && <UnreadMark />}
      <CoverBox className="row-cover">{cover}</CoverBox>
      <Texts>
        {hideRoomInfo ? (
          <>
            <TopRow>
              {heading}
              {marks}
            </TopRow>
            <Hint className="row-hint">{optionalRowText}</Hint>
          </>
        ) : (
          <>
            <TopRow>
              <Line>{sectionLabel}</Line>
              {marks}
            </TopRow>
            {heading}
            {(userAvatar || displayName || timestamp || commentIcon) && (
              <AuthorRow>
                {userAvatar}
                <Line>{displayName}</Line>
                {timestamp}
                {commentIcon}
              </AuthorRow>
            )}
          </>
        )}
      </Texts>
    </Frame>
  )
}
