import Switch, { switchClasses as at } from '@mui/material/Switch'
import { styled } from 'kits/settings-theme/themeIndex'

/** Fills its place, so that all of it answers to a finger; the switch is drawn in the middle. */
export const SwitchControl = styled(Switch)(({ theme: { color } }) => ({
  width: '100%',
  height: '100%',
  padding: '0.625rem 0.5rem',
  overflow: 'visible',
  [`& .${at.switchBase}`]: {
    inset: 0,
    padding: 0,
    [`&, &:hover, &.${at.checked}, &.${at.checked}:hover`]: { background: 'none', transform: 'none' },
    [`&, &.${at.checked}, &.${at.disabled}, &.${at.checked}.${at.disabled}`]: { color: color.primaryText },
    [`& + .${at.track}`]: { borderRadius: 6, backgroundColor: color.neutral[300], opacity: 1 },
    [`&.${at.checked} + .${at.track}, &.${at.checked}.${at.disabled} + .${at.track}`]: {
      backgroundColor: color.primary,
      opacity: 1,
    },
    [`&.${at.disabled}, &.${at.disabled} + .${at.track}`]: { opacity: 0.5 },
    [`& .${at.input}`]: { left: 0, width: '100%' },
  },
  [`& .${at.thumb}`]: {
    position: 'absolute',
    left: '0.6875rem',
    width: '0.5rem',
    height: '0.875rem',
    borderRadius: 4,
    boxShadow: 'none',
    transition: 'transform 150ms',
  },
  [`& .${at.checked} .${at.thumb}`]: { transform: 'translateX(0.625rem)' },
}))
