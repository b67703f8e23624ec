import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Button } from 'kits/buttons/buttonIndex'
import { Icon } from 'kits/icons/iconIndex'
import type { MouseEvent } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

interface RemoveButtonProps {
  /** Of what is removed: each row has such a button. */
  name?: string | null
  /** The icon turns into a spinner; the button can still be pressed. */
  isRemoving?: boolean
  onClick: (event: MouseEvent) => void
}

/** Takes a row out of its list. */
export const RemoveButton = ({ name, isRemoving, onClick }: RemoveButtonProps) => (
  <Button
    tertiary
    center
    width="2.5rem"
    style={{ padding: 0 }}
    aria-label={useTranslate({ id: 'remove_name', defaultText: 'Remove %{name}', extraProps: { name } })}
    rightIconComponent={<Icon icon={isRemoving ? faCircleNotch : faTrash} spin={isRemoving} />}
    onClick={onClick}
  />
)
