import { faPlugCircleXmark } from '@fortawesome/free-solid-svg-icons/faPlugCircleXmark'
import InformationModalBody from 'kits/editor/modals/modalBodies/InformationModalBody'
import { useModalContext } from 'kits/editor/modals/modalIndex'
import { useErrorSnackbar, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent, useState } from 'react'
import { PhraseError } from '~/_translate/PhraseError'
import { useTranslate } from '~/_translate/useTranslate'
import { reconnectTransports } from '~/graphql/client/websocket/transports'

/** Not every browser has it. */
type NetworkInformation = EventTarget & { effectiveType?: string }

/** One toast takes the other's place, as both can't be true. At the top they would cover the fields of a phone's dialogs. */
const toast = { key: 'connection', anchorOrigin: { vertical: 'bottom', horizontal: 'center' } } as const

/** Follows the device's connection, and tells the member when it is lost and found again. */
export function useOnNetworkConnection() {
  const [online, setOnline] = useState(() => navigator.onLine)
  const [isLost, setIsLost] = useState(false)
  const [type, setType] = useState<string>()
  const { openModal } = useModalContext()
  const { enqueueSnackbar } = useSnackbar()
  const { enqueueError } = useErrorSnackbar()
  const offlineMessage = useTranslate({ id: 'offline_message' })

  useEffect(() => {
    const { connection } = navigator as { connection?: NetworkInformation }
    const listening = new AbortController()
    const { signal } = listening
    const follow = (isOnline: boolean) => {
      setOnline(isOnline)
      setIsLost(!isOnline)
    }
    window.addEventListener(
      'offline',
      () => {
        follow(false)
        enqueueError(new PhraseError('no_connection', 'You have no internet connection'), toast)
      },
      { signal },
    )
    window.addEventListener(
      'online',
      () => {
        const effectiveType = connection?.effectiveType
        follow(true)
        reconnectTransports()
        setType(effectiveType)
        enqueueSnackbar(`You are back online${effectiveType ? ` with ${effectiveType} connection` : ''}.`, toast)
      },
      { signal },
    )
    connection?.addEventListener(
      'change',
      () => {
        setType(connection.effectiveType)
        console.log('Connection type has changed to:', connection.effectiveType)
      },
      { signal },
    )
    return () => listening.abort()
  }, [enqueueError, enqueueSnackbar])

  const openNotice = useEffectEvent(() =>
    openModal(
      undefined,
      { permanent: true, unasked: true },
      { paragraphs: [offlineMessage], hideShowButton: true, leftIcon: faPlugCircleXmark },
      // Named by its type, the body would be fetched now, over the connection that is gone.
      InformationModalBody,
    ),
  )
  useEffect(() => (isLost ? openNotice() : undefined), [isLost])

  return { online, type }
}
