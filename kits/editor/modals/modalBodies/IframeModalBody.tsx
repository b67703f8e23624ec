import { ConnectedFrame } from 'kits/connected-pages/ConnectedFrame'
import { senderAddress } from 'kits/connected-pages/connectedPages'
import { Loader } from 'kits/loaders/loaderIndex'
import { useHistory } from 'kits/router/AppRouter'
import { ownPath } from 'kits/router/ownPath'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef, useState } from 'react'
import type { ModalBodyProps } from '../modalTypes'
import { ClosePage } from './ClosePage'

const Area = styled('div')({ position: 'relative', width: '100%', height: '100%' })

interface IframeModalBodyProps extends ModalBodyProps {
  src: string
  /** Names the frame, and with it a dialog without a title. */
  title?: string
  titleId?: string
}

/** A page of its own inside the client, such as a plugin's. It may send the client to another of its paths. */
export default function IframeModalBody({ src, title, closeModal, titleId }: IframeModalBodyProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const [isLoaded, setIsLoaded] = useState(false)
  const unnamed = useText('embedded_page', 'Embedded page')
  const history = useHistory()

  useEffect(() => {
    const obey = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow || senderAddress(event) === undefined) return
      const { data } = event
      if (data?.action !== 'changeUrl') {
        console.warn('Action for this post message has not been defined')
        return
      }
      history.push(ownPath(data.url))
      closeModal()
    }
    window.addEventListener('message', obey)
    return () => window.removeEventListener('message', obey)
  }, [history, closeModal])

  return (
    <Area>
      {/* The attribute tells the bridge of all framed pages what it may leave to this modal. */}
      <ConnectedFrame
        id={titleId}
        data-serves="changeUrl"
        ref={frame}
        src={src}
        title={title || unnamed}
        onLoad={() => setIsLoaded(true)}
      />
      {!isLoaded && <Loader size={100} />}
      <ClosePage />
    </Area>
  )
}
