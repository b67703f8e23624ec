import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { useAppSettingsChangedSubscription } from '~/graphql/hooks/settings/subscriptions/useAppSettingsChangedSubscription'
import { AppSyncSection } from './sections/AppSyncSection'
import { ButtonsSection } from './sections/ButtonsSection'
import { DefaultImagesSection } from './sections/DefaultImagesSection'
import { EditorSettingsSection } from './sections/EditorSettingsSection'
import { FeatureSwitchesSection } from './sections/FeatureSwitchesSection'
import { FieldsSection } from './sections/FieldsSection'
import { IconsSection } from './sections/IconsSection'
import { LanguagesSection } from './sections/LanguagesSection'
import { ModalsSection } from './sections/ModalsSection'
import { ShowHideSection } from './sections/ShowHideSection'
import { ThemeSection } from './sections/ThemeSection'
import { ToastsSection } from './sections/ToastsSection'

const Page = styled('main')(({ theme }) => ({
  boxSizing: 'border-box',
  height: '100vh',
  overflowY: 'auto',
  padding: '1.5rem',
  background: theme.color.neutral[50],
  color: theme.color.neutral[700],
}))
const Sections = styled('div')({ columns: '24rem', columnGap: '1rem', marginTop: '1rem' })

/** Runs what no screen uses yet, for development and the browser tests. Each subject has a section of its own. */
export function Workbench() {
  useAppSettingsChangedSubscription()
  return (
    <Page>
      <T3 as="h1">Workbench</T3>
      <Sections>
        <LanguagesSection />
        <ShowHideSection />
        <ThemeSection />
        <FeatureSwitchesSection />
        <AppSyncSection />
        <EditorSettingsSection />
        <DefaultImagesSection />
        <ToastsSection />
        <ModalsSection />
        <IconsSection />
        <ButtonsSection />
        <FieldsSection />
      </Sections>
    </Page>
  )
}
