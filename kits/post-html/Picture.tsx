/*
 * Draws an image only if it has an address that `parseContentAddress` accepts; otherwise no
 * element appears at all.
 */
import { parseContentAddress } from 'kits/content/links/contentAddress'
import type { ComponentProps } from 'react'

interface PictureProps extends Omit<ComponentProps<'img'>, 'src' | 'alt'> {
  src?: string | null
}

/** What it shows is named beside it. */
export const Picture = ({ src, ...rest }: PictureProps) =>
  src && parseContentAddress(src) && <img {...rest} src={src} alt="" />
