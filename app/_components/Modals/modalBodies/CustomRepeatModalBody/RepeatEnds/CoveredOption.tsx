import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useRef } from 'react'
import { OptionRow } from '../OptionRow'

const Place = styled('span')({ position: 'relative', display: 'block' })
const Cover = styled('span')({ position: 'absolute', inset: 0, cursor: 'pointer' })

/**
 * The row of a radio button, whose field can't be used before it is chosen. A click on it is one on the radio button's
 * label: it chooses the option, and then goes on to the field.
 */
export function CoveredOption({ isCovered, children }: { isCovered: boolean; children: ReactNode }) {
  const place = useRef<HTMLSpanElement>(null)
  const focusField = () => setTimeout(() => place.current?.querySelector('input')?.focus(), 100)
  return (
    <Place ref={place}>
      <OptionRow>{children}</OptionRow>
      {isCovered && <Cover onClick={focusField} />}
    </Place>
  )
}
