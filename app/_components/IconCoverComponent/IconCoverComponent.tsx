/*
 * Stacks a cover and its content in one grid cell, so that the taller of them sets the height. The
 * content comes later and is positioned, which puts it above the picture. State and actions stay
 * with the caller.
 */
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { Button } from 'kits/buttons/buttonIndex'
import { cardShadow, Row, styled, T4, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { useTranslate } from '~/_translate/useTranslate'

/** Grows with a long name, under a cover that stays as it is. */
const Frame = styled('div')({
  position: 'relative',
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  '& > *': { gridArea: '1 / 1' },
})
const Cover = styled('div')(({ theme }) => ({
  height: '7.875rem',
  borderRadius: 6,
  overflow: 'hidden',
  background: theme.color.neutral[200],
  '& > img': { display: 'block', width: '100%', height: '100%', objectFit: 'cover' },
}))
/**
 * Taken out of the flow, it adds no height; `Content` makes room for it instead.
 */
const Strip = styled(T6)(({ theme: { color } }) => ({
  position: 'absolute',
  inset: '0 0 auto',
  padding: '0.25rem 0.5rem',
  borderRadius: '6px 6px 0 0',
  background: color.neutral[600],
  color: color.white,
  textAlign: 'center',
}))
/**
 * The minimum height is 2.5rem more than the cover's 7.875rem, which lets the bottom row hang over
 * the edge. The `data-strip` rule needs the strip directly before this element.
 */
const Content = styled('div')({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  gap: '0.5rem',
  boxSizing: 'border-box',
  minHeight: '10.375rem',
  maxWidth: '25rem',
  padding: '0.5rem 0.5rem 0',
  '[data-strip] + &': { paddingTop: '2rem' },
})
/**
 * The minimum height keeps the row's place when there are no buttons.
 */
const Actions = styled('div')({
  display: 'flex',
  justifyContent: 'flex-end',
  gap: '0.5rem',
  minHeight: '2.5rem',
  '& > :empty': { display: 'none' }, // around a button that isn't offered: the others end at the edge
})
/**
 * Never squeezed by a long name, and larger than 80 pixels if the icon is.
 */
const Disc = styled('div')(({ theme: { color, shadow } }) => ({
  flex: 'none',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 80,
  minHeight: 80,
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: '50%',
  background: color.white,
  boxShadow: shadow.medium,
}))
/**
 * Without `minWidth: 0` a long word could push the name out of the row instead of breaking.
 */
const Name = styled(T4)(({ theme }) => ({
  minWidth: 0,
  padding: '0.25rem 0.5rem',
  borderRadius: 6,
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: cardShadow(theme),
  overflowWrap: 'anywhere',
}))

/**
 * The button shows only an icon, so its label is also given to screen readers.
 */
function EditButton({ onClick }: { onClick?: () => void }) {
  const label = useTranslate({ id: 'edit', defaultText: 'Edit' })
  return <Button quaternary width="2.5rem" rightIcon={faPen} title={label} aria-label={label} onClick={onClick} />
}

interface IconCoverComponentProps {
  /** Of what it is: a part of the id under which tenants can hide the edit button. */
  entity: string
  /**
   * Without an address the grey ground shows. Another address gets a new `img`, so the old picture
   * doesn't linger while the new one loads.
   */
  backgroundUrl?: string | null
  displayText?: ReactNode
  iconComponent?: ReactNode
  actionButtonsComponent?: ReactNode
  /**
   * Needed but not sufficient: with the entity "room", the button is also subject to the setting
   * "room-edit-button".
   */
  showEditButton?: boolean
  onEditClick?: () => void
  /**
   * Only shows the strip; the buttons stay as they are.
   */
  disabled?: boolean
  /** Says why, across the cover. */
  disabledText?: ReactNode
}

/** The wide picture of a room or a member, with the icon over its lower edge. */
export const IconCoverComponent = ({
  entity,
  backgroundUrl,
  displayText,
  iconComponent,
  actionButtonsComponent,
  showEditButton,
  onEditClick,
  disabled,
  disabledText,
}: IconCoverComponentProps) => (
  <Frame>
    <Cover>{backgroundUrl && <img key={backgroundUrl} src={backgroundUrl} alt="" />}</Cover>
    {disabled && <Strip data-strip>{disabledText}</Strip>}
    <Content>
      <Actions>
        {showEditButton && (
          <ShowHideWrapper id={`${entity}-edit-button`}>
            <EditButton onClick={onEditClick} />
          </ShowHideWrapper>
        )}
        {actionButtonsComponent}
      </Actions>
      <Row>
        <Disc>{iconComponent}</Disc>
        {displayText && <Name>{displayText}</Name>}
      </Row>
    </Content>
  </Frame>
)
