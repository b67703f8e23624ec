import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { RouteTab, TabContextProvider, TabPanel, Tabs } from '~/_components/Tabs'
import { Section } from '../Section'

const Dark = styled('div')(({ theme }) => ({ background: theme.color.neutral[600] }))

const tabs = [
  { id: 'read', label: 'Read', badgeText: '12' },
  { id: 'unread', label: 'Unread' },
  { id: 'refuses', label: 'Refuses', onClick: () => false },
  { id: 'away', label: 'Away', route: '/workbench/toggles' },
  { id: 'off', label: 'Off', disabled: true },
]

/** A show/hide rule for `tab-<id>` hides one of them. */
export function TabsSection() {
  const [chosen, setChosen] = useState('')
  const bar = (textColor: 'primary' | 'secondary') => (
    <Tabs variant="fullWidth" textColor={textColor} aria-label={textColor}>
      {tabs.map((tab) => (
        <RouteTab key={tab.id} {...tab} onTabChange={setChosen} />
      ))}
    </Tabs>
  )
  return (
    <Section title="Tabs">
      <TabContextProvider>
        {bar('primary')}
        {tabs.map(({ id, label }, index) => (
          <TabPanel key={id} value={index}>
            <T6>Panel of {label}</T6>
          </TabPanel>
        ))}
      </TabContextProvider>
      <T6 as="output">{chosen}</T6>
      <TabContextProvider defaultSelected={1}>
        <Dark>{bar('secondary')}</Dark>
      </TabContextProvider>
    </Section>
  )
}
