/*
 * Saves the viewer's language and reloads the app to apply it. `choose` finds out whether leaving
 * would lose something and asks if so; `takeOver` then does the work in a fixed order. Both ways
 * share it and differ in how they reload.
 */
import { Select } from 'kits/form-controls/formControlsIndex'
import { asksBefore } from 'kits/router/LeaveGate'
import { leaveUnsaved } from 'kits/session-native/deadSession'
import { reloadApp } from 'kits/session-native/reload'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { useLocation } from 'react-router'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useSetLanguage } from '~/graphql/hooks/settings/mutations/useSetLanguage'

const changing = <Translate id="changing_language" defaultText="Changing the language..." />

/** The language of the signed-in member, whoever's profile is open. */
export function LanguageSettings() {
  const { settings } = useSettings()
  const { setLanguage } = useSetLanguage()
  const { run, running } = useAction({ failure: 'toast' })
  const { openModal } = useModal()
  const location = useLocation()
  // For code `en` and region `US` the value is `en-US`, and the label puts it in brackets after
  // the language. Without a list the select is empty.
  const options = (settings.availableLanguages ?? []).map(({ language, code, region }) => ({
    label: `${language} (${code}-${region})`,
    value: `${code}-${region}`,
  }))
  const own = settings.userLanguageCode

  const takeOver = (code: string, reload: () => void) =>
    run(async () => {
      // A failure here throws before the reload, so the page and its unsaved work stay and the
      // toast tells why.
      await setLanguage(code)
      // Waited for, because the reload ends the page that still holds this work.
      await deliverUnsavedWork()
      reload()
    })
  const choose = (code: string) => {
    // Asks as if the viewer went to `/`, since a reload itself is no change of route. With no
    // objection the language changes without a dialog.
    if (!asksBefore({ ...location, pathname: '/' })) return takeOver(code, reloadApp)
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="unsaved_content" defaultText="Unsaved Content" /> },
      {
        message: (
          <Translate id="language_leaves_unsaved" defaultText="Change the language, and lose what isn't saved yet?" />
        ),
        // `void` gives the dialog nothing to wait for; progress and failure show in the toasts of
        // this component instead.
        confirmAction: () => void takeOver(code, () => leaveUnsaved(reloadApp)),
      },
    )
  }
  // `default` is no value among the options, so the first language stands in for it.
  return (
    <>
      {running && <SavingToast message={changing} />}
      <Select
        label="Language Setting"
        options={options}
        value={own === 'default' ? options[0]?.value : own}
        onChange={({ target }) => choose(target.value as string)}
      />
    </>
  )
}
