import { useEffect } from 'react'
import { TabPanel, useTabContext } from '~/_components/Tabs'
import type { PanelProps } from '~/_components/Tabs/selection'
import { ScrollStateType } from './getPosition'
import { useScrollContext } from './ScrollContext'

/** The panel of a tab, which starts at its top. Pulling it down does nothing until its content has registered what to reload. */
export function ScrollTabPanel(props: PanelProps) {
  const { selectedIndex } = useTabContext()
  const { setReload, setScrollState } = useScrollContext()
  const isSelected = selectedIndex === props.value
  useEffect(() => {
    if (!isSelected) return
    setReload()
    setScrollState(ScrollStateType.top)
  }, [isSelected, setReload, setScrollState])
  return <TabPanel {...props} />
}
