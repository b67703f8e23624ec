/*
 * Offers the button for one more mapping row, and draws nothing while `showAddButton` is false,
 * since the component then returns `false` itself.
 */
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { Button } from 'kits/buttons/buttonIndex'

interface AddSyncUserAttributeProps {
  onAdd: () => void
  /** One row at a time is written. */
  showAddButton: boolean
}

export const AddSyncUserAttribute = ({ onAdd, showAddButton }: AddSyncUserAttributeProps) =>
  showAddButton && (
    <Button type="button" tertiary width="fit-content" text="Add another mapping" rightIcon={faPlus} onClick={onAdd} />
  )
