import { faUserGroup } from '@fortawesome/free-solid-svg-icons/faUserGroup'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { readableInk, styled, T5, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import { Translate } from '~/_translate/Translate'
import { CardButton, ListItem } from '~/navigation/SplitPane'
import type { UserAttributeSource } from '~/types/typesIndex'
import {
  iconTypeMap,
  type RoomOwnershipType,
  roomOwnershipIconMap,
  roomOwnershipLanguageMap,
  typeMap,
} from './groupTables'

const Body = styled('div')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  padding: '0.5rem',
  '&:not(:last-child)': { paddingBottom: 0 }, // a footer brings its own space
})
const Column = styled('div')({ minWidth: 0 })
const Line = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  minHeight: '1.5rem',
  overflowWrap: 'anywhere',
  color: readableInk(theme.color.primary, theme),
}))
const NameLine = styled(Line)(({ theme }) => ({ color: theme.color.neutral[500] }))

/** What the cards read of a group. */
export interface GroupRecord {
  id: number
  name?: string | null
  /** A `UserAttributeSource`; others go without glyph and label. */
  type?: string | null
  memberCount?: number | null
  roomCount?: number | null
  pluginCount?: number | null
}

export interface SimpleGroupItemProps {
  group: GroupRecord
  /** A click on the card's body, `clickable` or not. */
  onClick?: (id: number) => void
  /** On a phone, a click on the card brings the details in. */
  clickable?: boolean
  roomOwnership?: RoomOwnershipType | null
  /** For a card whose click opens its footer: whether that is open. */
  opened?: boolean
}

interface GroupCardProps extends SimpleGroupItemProps {
  /** At the end of the body. */
  children?: ReactNode
  /** Under the body. */
  footer?: ReactNode
}

const TypeLine = ({ icon, phrase }: { icon?: IconDefinition; phrase?: string }) => (
  <Line>
    {icon && <Icon icon={icon} size={1.5} />}
    {phrase && (
      <T6>
        <Translate id={phrase} />
      </T6>
    )}
  </Line>
)

export function GroupCard({
  group,
  onClick,
  clickable = false,
  roomOwnership,
  opened,
  children,
  footer,
}: GroupCardProps) {
  const nameId = useId()
  const type = group.type as UserAttributeSource
  return (
    // its name says what the buttons of a footer are about
    <ListItem
      border
      clickable={clickable}
      hasButton={false}
      {...(footer && { role: 'group', 'aria-labelledby': nameId })}
    >
      <Body onClick={() => onClick?.(group.id)} style={{ cursor: onClick && 'pointer' }}>
        {(clickable || onClick) && <CardButton type="button" aria-labelledby={nameId} aria-expanded={opened} />}
        <Column>
          <NameLine>
            <Icon icon={faUserGroup} size={1.5} />
            <T5 id={nameId}>
              {group.name} (ID:{group.id})
            </T5>
          </NameLine>
          <TypeLine icon={iconTypeMap[type]} phrase={typeMap[type]} />
          {roomOwnership && (
            <TypeLine icon={roomOwnershipIconMap[roomOwnership]} phrase={roomOwnershipLanguageMap[roomOwnership]} />
          )}
        </Column>
        {children}
      </Body>
      {footer}
    </ListItem>
  )
}
