/*
 * Adds counts and a remove button to the card of a group. GroupCard draws the frame, the name and
 * the type, and gets the remaining props, the footer among them, through `card`. What is added
 * here becomes its children and so lies inside the clickable body, which is why the remove button
 * has to keep its click to itself.
 */
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faPlug } from '@fortawesome/free-solid-svg-icons/faPlug'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { InputLabel } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { MouseEvent, ReactNode } from 'react'
import { RemoveButton } from '~/_components/Buttons'
import { Translate } from '~/_translate/Translate'
import { GroupCard, type SimpleGroupItemProps } from './GroupCard'

const Side = styled('div')({ display: 'flex', flex: 'none', alignItems: 'center', gap: '0.5rem' })
const Count = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  minWidth: '6.5rem', // as wide as most: the counts of all cards stand below each other
  color: theme.color.neutral[600],
}))

export interface GroupItemProps extends SimpleGroupItemProps {
  /**
   * Leaves out the three counts; the remove button stays.
   */
  hideCounts?: boolean
  showRemoveButton?: boolean
  /**
   * Gets the id of the group, as `onClick` does, but never for the same click.
   */
  onRemoveClick?: (id: number) => void
  removeLoading?: boolean
  /** Inside the card, under its body. */
  footer?: ReactNode
}

/** The card of a member group with its counts. */
export function GroupItem({
  group,
  hideCounts,
  showRemoveButton,
  onRemoveClick,
  removeLoading,
  ...card
}: GroupItemProps) {
  // The phrase is also the React key, so no two entries may share one. A count that is null or
  // missing is shown as 0.
  const counts = [
    { icon: faUsers, phrase: 'smart_members', count: group.memberCount },
    { icon: faCopy, phrase: 'smart_rooms', count: group.roomCount },
    { icon: faPlug, phrase: 'smart_plugins', count: group.pluginCount },
  ]
  // The body of GroupCard listens for clicks that bubble up. If this one went on, removing group
  // 12 would also call `onClick(12)` and, on a `clickable` card, could bring in its details. Enter
  // on the button takes the same path, since browsers turn it into a click.
  const handleRemove = (event: MouseEvent) => {
    event.stopPropagation() // nobody wants to see the group that they take away
    onRemoveClick?.(group.id)
  }
  return (
    <GroupCard {...card} group={group}>
      <Side>
        {!hideCounts && (
          <div>
            {counts.map(({ icon, phrase, count }) => (
              <Count key={phrase}>
                <Icon icon={icon} size={1.5} />
                <InputLabel>
                  <Translate id={phrase} extraProps={{ smart_count: count ?? 0 }} />
                </InputLabel>
              </Count>
            ))}
          </div>
        )}
        {showRemoveButton && <RemoveButton name={group.name} isRemoving={removeLoading} onClick={handleRemove} />}
      </Side>
    </GroupCard>
  )
}
