import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Line, Texts, Title } from './rowParts'

const Frame = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  padding: '0.5rem',
  color: readableInk(theme.color.neutral[400], theme),
  '& .row-title': { color: theme.color.neutral[600] },
  // clear of the menu in the corner
  '&[data-has-actions] .row-title': { paddingRight: '2.75rem' },
  '&[data-selected], &[data-selected] .row-title': { color: theme.color.derivedSecondaryText },
}))
const BottomLine = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', minHeight: '1.25rem' })
/** Makes room for the badge, whatever wraps the text. */
const Email = styled('div')({ minWidth: 0 })

export interface UserBaseProps {
  userAvatar?: ReactNode
  sectionLabel?: ReactNode
  title?: ReactNode
  email?: string | null
  badge?: ReactNode
  selected?: boolean
  /** Of the element with all of the text, for what is named by it. */
  textId?: string
  /** In the top right corner. */
  extraActions?: ReactNode
}

/** The inside of a row that stands for a member. */
export const UserBase = ({
  userAvatar,
  sectionLabel,
  title,
  email,
  badge,
  selected = false,
  textId,
  extraActions,
}: UserBaseProps) => (
  <Frame data-selected={selected || undefined} data-has-actions={!!extraActions || undefined}>
    {userAvatar}
    <Texts id={textId}>
      {sectionLabel && <Line>{sectionLabel}</Line>}
      <Title className="row-title">{title}</Title>
      {(email || badge) && (
        <BottomLine>
          {email && (
            <Email>
              <ShowHideWrapper id="user-card-email">
                <Line title={email}>{email}</Line>
              </ShowHideWrapper>
            </Email>
          )}
          {badge}
        </BottomLine>
      )}
    </Texts>
    {extraActions}
  </Frame>
)
