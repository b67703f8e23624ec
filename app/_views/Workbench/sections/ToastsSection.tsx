import { Button } from 'kits/buttons/buttonIndex'
import {
  BrowserNotificationToast,
  PushNotificationToast,
  useErrorSnackbar,
  useSavingToast,
  useSnackbar,
} from 'kits/toasts/toastIndex'
import { Section } from '../Section'

export function ToastsSection() {
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const { displayMessage } = useSavingToast({ message: 'Saving...', triggerOnCallback: true })

  const showSaving = () => {
    const key = displayMessage()
    setTimeout(() => closeSnackbar(key), 2000)
  }
  const showPushMessage = () =>
    enqueueSnackbar('', {
      content: (key) => (
        <PushNotificationToast
          id={key}
          data={{ title: 'New post', message: 'The summer timetable is here', additionalData: { content_url: '/' } }}
        />
      ),
    })
  const showNotification = () =>
    enqueueSnackbar('', {
      content: (key) => (
        <BrowserNotificationToast
          snackbarKey={key}
          title="New message"
          payload={{ body: 'The ferry leaves at nine', data: { url: '/' } }}
        />
      ),
    })

  return (
    <Section title="Toasts">
      <Button tertiary text="Show a toast" onClick={() => enqueueSnackbar('A toast that hides by itself')} />
      <Button
        tertiary
        text="Show a lasting toast"
        onClick={() => enqueueSnackbar('A toast that stays', { persist: true })}
      />
      <Button tertiary text="Show an error" onClick={() => enqueueError(new Error('Something went wrong'))} />
      <Button tertiary text="Show saving" onClick={showSaving} />
      <Button tertiary text="Show a push message" onClick={showPushMessage} />
      <Button tertiary text="Show a browser notification" onClick={showNotification} />
      <Button tertiary text="Close all toasts" onClick={() => closeSnackbar()} />
    </Section>
  )
}
