import { useScrollKept } from 'kits/router/useScrollKept'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useScrollContext, withScrollContextProvider } from '~/_components/ScrollAdjustableTabHeader/ScrollContext'
import { Translate } from '~/_translate/Translate'
import { Header, type HeaderProps } from './Header/Header'
import { Section } from './Section'

const Column = styled('div')({ height: '100%', overflow: 'hidden auto', outlineOffset: '-0.25rem' })
/** The header's band has the colour of the page around it: its label shares the content's edge, and stands close above it. */
const Top = styled('div')({ '& header': { margin: '0 -0.5rem -0.5rem' } })

interface DashboardScreenProps extends Pick<HeaderProps, 'type' | 'extraProps'> {
  labelId: string
  /** What the member has chosen to see, where the screen has several views. */
  view?: string
  children: ReactNode
}

/** A dashboard that has the screen to itself: its header and its sections in one column, which scrolls. */
export const DashboardScreen = withScrollContextProvider(function DashboardScreen({
  type,
  labelId,
  extraProps,
  view,
  children,
}: DashboardScreenProps) {
  const { panel } = useScrollContext()
  useScrollKept(panel, view)
  return (
    <Column ref={panel} tabIndex={-1}>
      <Top>
        <Section hideMarginBottom>
          <Header type={type} label={<Translate id={labelId} />} extraProps={extraProps} fullScreen isTitle />
        </Section>
      </Top>
      {children}
    </Column>
  )
})
