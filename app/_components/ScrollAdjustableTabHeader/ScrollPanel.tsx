import { styled } from 'kits/settings-theme/themeIndex'
import { type ReactNode, useLayoutEffect } from 'react'
import { useTabContext } from '~/_components/Tabs'
import { useScrollContext } from './ScrollContext'
import { ScrollTabPanel } from './ScrollTabPanel'

const Panel = styled('div')({
  boxSizing: 'border-box',
  overflow: 'hidden auto',
  overscrollBehavior: 'contain',
  outlineOffset: '-0.25rem',
  // as padding it would make the panel higher than a low window
  '&::before': { content: '""', display: 'block', height: 'var(--head-above, 0px)' },
})

interface ScrollPanelProps {
  tabs?: { id: string; component?: ReactNode; isKept?: boolean }[] | null
  /** Shown when there are no tabs. */
  children?: ReactNode
}

export function ScrollPanel({ tabs, children }: ScrollPanelProps) {
  const { selectedIndex } = useTabContext()
  const { panel, setIsScrolling } = useScrollContext()
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tab starts at its top
  useLayoutEffect(() => {
    if (panel.current) panel.current.scrollTop = 0
  }, [selectedIndex, panel])

  return (
    <Panel ref={panel} tabIndex={0} onScroll={setIsScrolling}>
      {tabs
        ? tabs.map(({ id, component, isKept }, index) => (
            <ScrollTabPanel key={id} value={index} isKept={isKept}>
              {component}
            </ScrollTabPanel>
          ))
        : children}
    </Panel>
  )
}
