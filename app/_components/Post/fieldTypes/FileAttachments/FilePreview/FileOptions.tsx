import { faArrowDown } from '@fortawesome/free-solid-svg-icons/faArrowDown'
import { faArrowUp } from '@fortawesome/free-solid-svg-icons/faArrowUp'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Switch } from 'kits/form-controls/Switch'
import { Icon } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { Fold } from './Fold'

const Strip = styled('div')({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: '0.5rem',
  minHeight: 0,
  overflow: 'hidden',
})
const Choice = styled('label')({ display: 'flex', alignItems: 'center', minHeight: '2.5rem', cursor: 'pointer' })
const Actions = styled('div')({ display: 'flex', marginLeft: 'auto' })

interface OptionSwitchProps {
  checked: boolean
  onChange: (checked: boolean) => void
  children: ReactNode
}
export const OptionSwitch = ({ checked, onChange, children }: OptionSwitchProps) => (
  <Choice>
    <T6>{children}</T6>
    <Switch relative checked={checked} onChange={(_, next) => onChange(next)} />
  </Choice>
)

interface FileOptionsProps {
  id: string
  isOpen: boolean
  isFirst: boolean
  isLast: boolean
  onMoveUp: () => void
  onMoveDown: () => void
  onRemove: () => void
  /** Its switches. */
  children?: ReactNode
}

/** What can be done with a file of a list. */
export function FileOptions({
  id,
  isOpen,
  isFirst,
  isLast,
  onMoveUp,
  onMoveDown,
  onRemove,
  children,
}: FileOptionsProps) {
  const up = useRef<HTMLElement>(null)
  const down = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    // at either end the arrow goes, and the other one is what helps on
    if (isFirst && document.activeElement === up.current) down.current?.focus()
    if (isLast && document.activeElement === down.current) up.current?.focus()
  }, [isFirst, isLast])
  const placeOnly = (isHidden: boolean) => ({ visibility: isHidden ? ('hidden' as const) : undefined })
  const moveUp = useTranslate({ id: 'move_up', defaultText: 'Move up' })
  const moveDown = useTranslate({ id: 'move_down', defaultText: 'Move down' })
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  return (
    <Fold id={id} data-open={isOpen || undefined} inert={!isOpen}>
      <Strip>
        {children}
        <Actions>
          <Icon ref={up} icon={faArrowUp} label={moveUp} onClick={onMoveUp} style={placeOnly(isFirst)} />
          <Icon ref={down} icon={faArrowDown} label={moveDown} onClick={onMoveDown} style={placeOnly(isLast)} />
          <Icon icon={faXmark} label={remove} onClick={onRemove} />
        </Actions>
      </Strip>
    </Fold>
  )
}
