import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ComponentProps } from 'react'
import { HighlightBase } from '~/_components/ListItems/Base/HighlightBase'
import { Translate } from '~/_translate/Translate'
import { ListItem } from '~/navigation/SplitPane'
import { useSteadyRows } from './useSteadyRows'

const Heading = styled(T6)(({ theme: { color } }) => ({ padding: '0.5rem 0', color: color.neutral[500] }))

const Lines = styled('div')({ display: 'flow-root', '& ~ *': { transition: 'translate 200ms' } })

type Highlight = ComponentProps<typeof HighlightBase>

/** What the member should look at first, by kind. */
export function HomefeedHighlights({ highlights = {} }: { highlights?: Record<string, Omit<Highlight, 'type'>> }) {
  const entries = Object.entries(highlights)
  return (
    <Lines ref={useSteadyRows()}>
      {entries.length > 0 && (
        <Heading as="h2">
          <Translate id="highlights" />
        </Heading>
      )}
      {entries.map(([type, highlight]) => (
        <ListItem key={type}>
          <HighlightBase {...highlight} type={type} />
        </ListItem>
      ))}
    </Lines>
  )
}
