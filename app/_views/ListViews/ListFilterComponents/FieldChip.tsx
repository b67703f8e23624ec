/*
 * Shows one filter as a label and a value, with a cross to take it off. It keeps no state: the
 * cross only hands `name` to `onClick`, and the chip stays until its parent stops rendering it.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

const Chip = styled('span')(({ theme: { color } }) => ({
  display: 'inline-flex',
  alignItems: 'center',
  maxWidth: '100%',
  minHeight: '2rem',
  borderRadius: 6,
  background: color.neutral[100],
  color: color.neutral[600],
  '&[data-secondary]': { background: color.neutral[200] },
  '& .icon': { fontSize: '0.875rem' },
}))
/**
 * Without `minWidth: 0` a flex item won't shrink below its longest word; together with
 * `overflowWrap` it lets long values wrap inside the chip.
 */
const Text = styled(T6)({ padding: '0.25rem 0.5rem', minWidth: 0, overflowWrap: 'anywhere' })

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
  // `undefined` leaves the attribute out, whereas React would write `false` as "false", and
  // `[data-secondary]` would match that too. A value of "red||blue" reads "red OR blue", since a
  // run of bars counts as one.
  return (
    <Chip data-secondary={secondary || undefined}>
      <Text>
        {label}: {String(value).replace(/\|+/g, ' OR ')}
      </Text>
      {!hideRemove && <Icon icon={faXmark} size={2} label={remove} onClick={() => onClick?.(name)} />}
    </Chip>
  )
}
