import { faCircle } from '@fortawesome/free-solid-svg-icons/faCircle'
import type { ComponentPropsWithRef, CSSProperties, MouseEventHandler, ReactNode, Ref } from 'react'
import { GlyphDrawing } from './glyphs/GlyphDrawing'
import { glyphOf, type IconDefinition } from './glyphs/IconDefinition'
import './Icon.css'

/** Stands in wherever a glyph is missing. */
export const defaultIcon: IconDefinition = faCircle

export type IconProps = Omit<ComponentPropsWithRef<'span'>, 'onClick' | 'color' | 'children' | 'ref'> & {
  icon?: IconDefinition | null
  color?: string
  spin?: boolean
  /** Width and height of the box in rem; the glyph keeps its size. */
  size?: number
  /** Drawn in place of a glyph. */
  iconComponent?: ReactNode
  ref?: Ref<HTMLElement>
} & (
    | { onClick?: undefined; label?: string }
    // whatever can be pressed needs a name for those who don't see the glyph
    | { onClick: MouseEventHandler<HTMLElement>; label: string; disabled?: boolean }
  )

/** One glyph centred in a square: a button with `onClick`, else decoration, or an image when it has a `label`. */
export function Icon({
  icon,
  color,
  spin,
  size = 2.5,
  iconComponent,
  className,
  style,
  label,
  ref,
  ...rest
}: IconProps) {
  const box = {
    ...rest,
    className: className ? `icon ${className}` : 'icon',
    style: { '--icon-size': `${size}rem`, color, ...style } as CSSProperties,
  }
  const drawing = iconComponent ?? <GlyphDrawing glyph={glyphOf(icon ?? defaultIcon)} spin={spin} />
  if (rest.onClick)
    return (
      <button type="button" title={label} {...box} aria-label={label} ref={ref as Ref<HTMLButtonElement>}>
        {drawing}
      </button>
    )
  return (
    <span {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })} {...box} ref={ref}>
      {drawing}
    </span>
  )
}
