import { type LazyPartOptions, lazyPart } from 'kits/loaders/lazyPart'
import { Loader } from 'kits/loaders/loaderIndex'
import { MissingPart } from 'kits/loaders/MissingPart'
import type { ComponentType, ReactNode } from 'react'
import { CloseButton } from './CloseButton'
import { useEnclosingModal } from './EnclosingModal'
import type { ModalBodyProps } from './modalTypes'

export const BodyLoader = () => (
  <div style={{ position: 'relative', width: '10rem', height: '8rem', margin: '0 auto' }}>
    <Loader size={120} />
  </div>
)

const CloseThis = ({ closeModal }: Partial<ModalBodyProps>) => <CloseButton isDisc onClick={closeModal!} />

interface LazyBodyOptions<Props> extends LazyPartOptions<Props> {
  /** The close button of a full-screen body, where it does more than closing. */
  Close?: ComponentType<Props>
}

function WayOut({ children }: { children: ReactNode }) {
  return useEnclosingModal()?.closesInBody ? children : null
}

/**
 * Nothing but its body closes a full-screen modal: without a way out, whoever has no keyboard would be caught in it for as
 * long as the code doesn't come.
 */
const withWayOut =
  <Props extends object, Given extends Props>(Close: ComponentType<Props>, StandIn: ComponentType<Given>) =>
  (props: Given) => (
    <>
      <WayOut>
        <Close {...props} />
      </WayOut>
      <StandIn {...props} />
    </>
  )

/** A modal's body whose code is fetched when such a modal first opens. */
export const lazyModalBody = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  { Close = CloseThis, Missing = MissingPart, ...options }: LazyBodyOptions<Props> = {},
) => lazyPart<Props>(load, withWayOut(Close, BodyLoader), { ...options, Missing: withWayOut(Close, Missing) })
