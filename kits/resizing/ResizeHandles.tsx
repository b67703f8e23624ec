import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'

/** Width and height of a handle's grip in px. */
export const drawerSize: [width: number, height: number] = [8, 80]
const [width, height] = drawerSize

const Grip = styled('div')(({ theme: { color } }) => ({
  position: 'absolute',
  top: `calc(50% - ${height / 2}px)`,
  zIndex: 100,
  boxSizing: 'border-box',
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-evenly',
  width,
  height,
  borderRadius: '0.375rem',
  background: color.neutral[500],
  color: color.neutral[200],
  cursor: 'ew-resize',
  touchAction: 'none',
  opacity: 0,
  transition: 'opacity 0.3s',
  '&:hover, &:active, &:focus-visible': { opacity: 0.8 },
  i: { width: 1.5, height: '40%', background: 'currentColor' },
}))

const withLines = (Handle: typeof Grip) => (props: ComponentProps<typeof Grip>) => (
  <Handle {...props}>
    <i />
    <i />
  </Handle>
)

/** Straddles the right edge of its pane. */
export const RightHandle = withLines(styled(Grip)({ left: 'calc(100% - 0.25rem)' }))

export const SidebarRightHandle = withLines(
  styled(Grip)(({ theme: { color, dimensions } }) => ({
    right: 2,
    top: '50%',
    transform: `translateY(calc(50% - ${dimensions.headerHeight}))`,
    background: color.neutral[100],
    color: color.neutral[600],
    '&:hover, &:active, &:focus-visible': { opacity: 1 },
    // of grip and ring one stands out, whatever colour the sidebar has
    '&:focus-visible': { outline: '2px solid currentColor', outlineOffset: -2 },
  })),
)

const DrawerGrip = withLines(styled(Grip)({ borderRadius: '0.375rem 0 0 0.375rem', '&, &:hover': { opacity: 0.8 } }))

interface RightDrawerHandleProps extends ComponentProps<typeof DrawerGrip> {
  /** How far, in px, the handle's right edge lies from the pane's left one. */
  overlapWidth: number
}

export const RightDrawerHandle = ({ overlapWidth, style, ...block }: RightDrawerHandleProps) => (
  <DrawerGrip style={{ left: overlapWidth - width, ...style }} {...block} />
)

/** Lets a handle take its own place within the pane; a `Resizable` gets this as its `handleStyles`. */
export const handleStyles = {
  left: { position: 'static', width: 'auto', height: 'auto' },
  right: { position: 'static', width: 'auto', height: 'auto' },
} as const
