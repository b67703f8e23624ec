import { Column, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useId } from 'react'
import { Translate } from '~/_translate/Translate'

interface RoomOptionGroupProps {
  /** The phrase of its heading. */
  titleId: string
  children: ReactNode
}

/** Options that belong together, under a heading. */
export function RoomOptionGroup({ titleId, children }: RoomOptionGroupProps) {
  const id = useId()
  return (
    <Column role="group" aria-labelledby={id}>
      <T6 as="h3" id={id} style={{ margin: 0 }}>
        <Translate id={titleId} />
      </T6>
      {children}
    </Column>
  )
}
