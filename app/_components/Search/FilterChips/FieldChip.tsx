import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import type { ReactNode } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { Chip, ChipText } from './Chip'

interface FieldChipProps {
  /** The field that is filtered by. */
  name: string
  label: ReactNode
  /** Several values stand between "|". */
  value: unknown
  /** Gets `name` when the filter is taken off. */
  onClick?: (name: string) => void
  /** Darker. */
  secondary?: boolean
  hideRemove?: boolean
}

/** A filter that is set. */
export function FieldChip({ name, label, value, onClick, secondary = false, hideRemove = false }: FieldChipProps) {
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  return (
    <Chip data-secondary={secondary || undefined}>
      <ChipText>
        {label}: {String(value).replace(/\|+/g, ' OR ')}
      </ChipText>
      {!hideRemove && <Icon icon={faXmark} size={2} label={remove} onClick={() => onClick?.(name)} />}
    </Chip>
  )
}
