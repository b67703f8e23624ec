/*
 * Waits for the document's `STAYED_WITHOUT_SESSION` event and answers it with a lasting error
 * toast, whose button calls `leaveAtLast`.
 */
import { TextButton } from 'kits/buttons/TextButton'
import { leaveAtLast, STAYED_WITHOUT_SESSION } from 'kits/session-native/deadSession'
import { T5, T6 } from 'kits/settings-theme/themeIndex'
import { Toast, ToastVariant, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect } from 'react'
import { Translate } from '~/_translate/Translate'

/**
 * Depends on no props or state, so one element made with the module serves each toast.
 */
const content = (
  <T6>
    <Translate id="session_has_ended" defaultText="You are signed out. Copy what you want to keep before you go on." />{' '}
    <TextButton type="button" onClick={leaveAtLast}>
      <T5 as="span">
        <Translate id="sign_in_again" defaultText="Sign in again" />
      </T5>
    </TextButton>
  </T6>
)

/** The way to the sign-in for members who have stayed with work that can't be taken along. Nothing else leads them away. */
export function SessionEndToast() {
  const { enqueueSnackbar } = useSnackbar()
  useEffect(() => {
    const tell = () =>
      enqueueSnackbar('session ended', {
        key: 'session-ended',
        persist: true,
        anchorOrigin: { vertical: 'bottom', horizontal: 'center' },
        content: (key) => <Toast id={key} variant={ToastVariant.error} persist text={content} />,
      })
    // An event from before this effect has run is not heard, so the component has to be mounted by
    // then.
    document.addEventListener(STAYED_WITHOUT_SESSION, tell)
    // Takes the same `tell` that was added, else the listener would stay. A toast that is already
    // up is left standing.
    return () => document.removeEventListener(STAYED_WITHOUT_SESSION, tell)
  }, [enqueueSnackbar])
  return null
}
