/*
 * Lays out a member's row from parts that the caller hands in: the avatar first, and in a column
 * beside it the label, title, extra actions, email and badge. The label and the bottom line are
 * drawn only when there is something to put in them.
 */
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Column, Line, Title } from './rowParts'

/**
 * The title is named again under data-selected because the rule above gives it a colour of its
 * own, which it would otherwise keep. The attribute has to be absent on other rows, hence
 * undefined instead of false: React would write data-selected="false", and the selector would
 * match that too.
 */
const Frame = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.75rem',
  padding: '0.5rem',
  color: readableInk(theme.color.neutral[400], theme),
  '& .row-title': { color: theme.color.neutral[600] },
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
  extraActions,
}: UserBaseProps) => (
  <Frame data-selected={selected || undefined}>
    {userAvatar}
    <Column>
      {sectionLabel && <Line>{sectionLabel}</Line>}
      <Title className="row-title">{title}</Title>
      {extraActions}
      {(email || badge) && (
        <BottomLine>
          {email && (
            <Email>
              <ShowHideWrapper id="user-card-email">
                <Line>{email}</Line>
              </ShowHideWrapper>
            </Email>
          )}
          {badge}
        </BottomLine>
      )}
    </Column>
  </Frame>
)
