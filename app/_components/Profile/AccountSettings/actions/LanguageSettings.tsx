import { Select } from 'kits/form-controls/formControlsIndex'
import { reloadApp } from 'kits/session-native/reload'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast, useToldChange } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'
import { useSetLanguage } from '~/graphql/hooks/settings/mutations/useSetLanguage'
import { answered } from '~/graphql/polyfill/useChange'

const changing = <Translate id="changing_language" defaultText="Changing the language..." />

/** The language of the signed-in member, whoever's profile is open. */
export function LanguageSettings() {
  const { settings } = useSettings()
  const { setLanguage } = useSetLanguage()
  const { change, isRunning } = useToldChange()
  const options = (settings.availableLanguages ?? []).map(({ language, code, region }) => ({
    label: `${language} (${code}-${region})`,
    value: `${code}-${region}`,
  }))
  const own = settings.userLanguageCode

  const choose = (code: string) =>
    change(async () => {
      await answered(setLanguage(code))
      await deliverUnsavedWork()
      reloadApp()
    })
  return (
    <>
      {isRunning && <SavingToast message={changing} />}
      <Select
        label="Language Setting"
        options={options}
        value={own === 'default' ? options[0]?.value : own}
        onChange={({ target }) => choose(target.value as string)}
      />
    </>
  )
}
