import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import type { SwitchProps as KitSwitchProps } from '@mui/material/Switch'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { styled } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { ControlPlace } from './ControlPlace'
import { SwitchControl } from './SwitchControl'
import { useBoxProps } from './useBoxProps'

const Badge = styled('span', { shouldForwardProp: (name) => name !== 'isOff' })<{ isOff: boolean }>(
  ({ theme: { color, focusVisible }, isOff }) => ({
    position: 'absolute',
    inset: '0.625rem 0.5rem',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    background: isOff ? color.neutral[200] : color.primary,
    color: isOff ? color.neutral[600] : color.primaryText,
    ':has(:focus-visible) > &': focusVisible,
  }),
)

export interface SwitchProps extends Omit<KitSwitchProps, 'size' | 'color' | 'edge' | 'slots' | 'slotProps'> {
  /** Stands in a box of its own; else at the right end of the nearest positioned container. */
  relative?: boolean
  /** Shows a lock in place of the switch. */
  locked?: boolean
  /** The lock's colour says that the switch is off. */
  lockedAndDeselected?: boolean
  /** Shows a spinner in place of the switch. */
  loading?: boolean
}

const ignore = (event: MouseEvent) => event.preventDefault()

/** The bare switch; name it by `aria-label` or by a label for its `id`. */
export function Switch({
  relative,
  locked = false,
  lockedAndDeselected = false,
  loading = false,
  disabled,
  onClick,
  ...rest
}: SwitchProps) {
  const { frame, aria } = useBoxProps(rest)
  const isStill = locked || loading
  return (
    <ControlPlace relative={relative}>
      {/* under a badge the control stays for screen readers, and keeps the focus while something loads */}
      <SwitchControl
        {...frame}
        size="small"
        disableRipple
        disabled={disabled || locked}
        onClick={isStill ? ignore : onClick}
        style={isStill ? { opacity: 0, pointerEvents: 'none' } : undefined}
        slotProps={{ input: { ...aria, 'aria-busy': loading || undefined } }}
      />
      {isStill && (
        <Badge isOff={lockedAndDeselected}>
          <GlyphDrawing glyph={glyphOf(locked ? faLock : faCircleNotch)} height="0.75rem" spin={loading} />
        </Badge>
      )}
    </ControlPlace>
  )
}
