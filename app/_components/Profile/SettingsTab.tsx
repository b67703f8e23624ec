import { FormLoader } from 'kits/loaders/loaderIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Card } from '~/_components/FormElements/Card'
import { TopLabel } from './TopLabel'

/** All that a tab of settings shows. On a card in it there are 25rem for the fields. */
export const SettingsColumn = styled('div')({
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: '28rem',
  margin: '0 auto',
  padding: '0.5rem 0.5rem 2rem',
})

interface SettingsTabProps {
  title: ReactNode
  children: ReactNode
}

/** The settings of one tab, below their title. */
export const SettingsTab = ({ title, children }: SettingsTabProps) => (
  <SettingsColumn>
    <TopLabel label={title} />
    <Card>{children}</Card>
  </SettingsColumn>
)

/** Keeps the place of a tab's settings. */
export const SettingsLoader = () => (
  <SettingsColumn>
    <FormLoader />
  </SettingsColumn>
)
