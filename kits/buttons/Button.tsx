/*
 * Puts a button together from a caption or children, icons on either side and a spinner. `Button`
 * keeps the content to itself and hands the remaining props to `ButtonFrame`, which takes the
 * looks and sizes for its styles and passes the rest to the DOM element. The flags for the looks
 * also become class names, so that outside styles can find them. Focus is watched by
 * `useKeptFocus` through an inner ref.
 */
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf, type IconDefinition } from 'kits/icons/glyphs/IconDefinition'
import { Icon } from 'kits/icons/Icon'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentPropsWithRef, type ReactNode, useImperativeHandle, useRef } from 'react'
import { ButtonFrame, type ButtonFrameProps, ButtonRow, FocusRing } from './ButtonFrame'
import { useKeptFocus } from './useKeptFocus'

/** Keeps the spinner beside the content; without one the row itself spreads the content. */
const Content = styled('span', { shouldForwardProp: (name) => name !== 'loading' })<{ loading?: boolean }>(
  ({ loading }) => (loading ? { display: 'flex', alignItems: 'center', gap: '0.5rem' } : { display: 'contents' }),
)

export interface ButtonProps
  extends Omit<ButtonFrameProps, 'hasRightIcon'>,
    Omit<ComponentPropsWithRef<'button'>, 'children'> {
  text?: ReactNode
  /** Replaces `text`. */
  children?: ReactNode
  /** Adds a spinner; the button stays clickable. */
  loading?: boolean
  /**
   * Gathers icons and content in the middle; otherwise they spread to both ends of the row.
   */
  center?: boolean
  textUpperCase?: boolean
  leftIcon?: IconDefinition | null
  rightIcon?: IconDefinition | null
  leftIconComponent?: ReactNode
  /**
   * Unlike `rightIcon`, this leaves the right padding of the frame in place.
   */
  rightIconComponent?: ReactNode
}

/** The push button of every screen; without a handler for clicks it submits the form around it. */
export function Button({
  text,
  children,
  loading,
  center = false,
  textUpperCase = false,
  leftIcon,
  rightIcon,
  leftIconComponent,
  rightIconComponent,
  className,
  ref,
  ...frame
}: ButtonProps) {
  const button = useRef<HTMLButtonElement>(null)
  // The button needs a ref of its own for `useKeptFocus`, so the caller's ref is given the same
  // element here.
  useImperativeHandle(ref, () => button.current!, [])
  useKeptFocus(button, frame.disabled)

  // These are read but stay in `frame`, because `ButtonFrame` needs them too.
  const { secondary, tertiary, active, quaternary, width = '100%' } = frame
  const classNames = [
    className,
    secondary && 'secondary',
    tertiary && 'tertiary',
    active && 'active',
    quaternary && 'quaternary',
  ]
  // a caption never touches the edge of its button
  const isAtEdge = width !== '100%' && !leftIcon && !leftIconComponent
  // Tests for null rather than truth, so a `text` of 0 is still drawn. With a width of `10rem` and
  // no left icon the frame has no left padding, and the margin of 0.5rem replaces it; at `100%`
  // the frame's own padding does.
  const caption = text != null && (
    <span
      style={{ marginLeft: isAtEdge ? '0.5rem' : undefined, textTransform: textUpperCase ? 'uppercase' : undefined }}
    >
      {text}
    </span>
  )
  // `type` stands before the spread, so a caller's own `type` wins; `ref` and `className` stand
  // after it, so the merged values hold. `children` replace the caption unless null or undefined,
  // and get neither its margin nor its upper case.
  return (
    <ButtonFrame
      type={frame.onClick ? 'button' : 'submit'}
      {...frame}
      ref={button}
      className={classNames.filter(Boolean).join(' ')}
      hasRightIcon={!!rightIcon}
      aria-busy={loading || undefined}
    >
      <ButtonRow center={center}>
        <FocusRing className="focus-ring" />
        {leftIcon && <Icon icon={leftIcon} />}
        {leftIconComponent && <Icon iconComponent={leftIconComponent} />}
        <Content loading={loading}>
          {children ?? caption}
          {loading && <GlyphDrawing glyph={glyphOf(faCircleNotch)} height="1rem" spin />}
        </Content>
        {rightIcon && <Icon icon={rightIcon} />}
        {rightIconComponent && <Icon iconComponent={rightIconComponent} />}
      </ButtonRow>
    </ButtonFrame>
  )
}
