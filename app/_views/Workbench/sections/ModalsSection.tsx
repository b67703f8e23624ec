/*
 * Offers a button for each of several kinds of modal, opened through the one `openModal` function.
 * Each call names the kind, then the settings of the frame such as title or width, then the props
 * of the body where there are any. Two of the buttons pass an action that fails, to show what a
 * modal does with a refusal.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { Section } from '../Section'

/**
 * Makes the rejected promise when called and not before. A promise rejected at module level would
 * be reported as unhandled before anybody had opened a modal.
 */
const fail = () => Promise.reject(new Error('The server said no'))

export function ModalsSection() {
  const { openModal } = useModal()
  const appSettings = useAppSettings()
  // Without an argument the modal gets `confirmAction: undefined`. The button therefore calls this
  // through an arrow function: given directly as `onClick`, it would receive the click event as
  // the action to confirm.
  const confirm = (confirmAction?: () => unknown) =>
    openModal(ModalTypes.confirmAction, { title: 'Confirmation' }, { message: 'Do you want this?', confirmAction })
  const inform = () =>
    openModal(ModalTypes.information, { title: 'Information' }, { paragraphs: ['First paragraph', 'Second paragraph'] })
  // The path begins with a slash, so the page is taken from the root of the same origin that
  // serves the app.
  const showPage = () =>
    openModal(ModalTypes.iframe, { title: 'A framed page', fullScreen: true }, { src: '/app_settings.json' })
  // The action rejects on every attempt, so confirming a name here can't succeed.
  const nameSearch = () =>
    openModal(
      ModalTypes.subscribeSearch,
      { title: <Translate id="subscribe_to_search" />, width: '25rem' },
      { confirmAction: fail },
    )
  // The fallback replaces a logo that is null or undefined, which keeps `src` a string.
  const preview = () => openModal(ModalTypes.imagePreview, { noPadding: true }, { src: appSettings.app_logo ?? '' })

  return (
    <Section title="Modals">
      <Button tertiary text="Ask for confirmation" onClick={() => confirm()} />
      <Button tertiary text="Ask for confirmation of what fails" onClick={() => confirm(fail)} />
      <Button tertiary text="Show information" onClick={inform} />
      <Button tertiary text="Show a framed page" onClick={showPage} />
      <Button tertiary text="Name a search, in vain" onClick={nameSearch} />
      <Button tertiary text="Preview an image" onClick={preview} />
      <Button
        tertiary
        text="Show the app information"
        onClick={() => openModal(ModalTypes.appInfo, { title: <Translate id="app_info" /> })}
      />
    </Section>
  )
}
