/*
 * Draws the home screen and, for each new opening of the link, shows its address in a full-screen
 * iframe modal above it, after closing the modal of the opening before.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { ScreenLoader } from 'kits/loaders/loaderIndex'
import { useRef } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useOpening } from './useOpening'
import type { PluginLink } from './usePluginLink'

const HomeView = lazyPart(() => import('~/_views/HomeView'), <ScreenLoader />)

/** The outside page over the home screen. The modal closes when the route changes. */
export function ModalPage({ link }: { link: PluginLink }) {
  const { openModal } = useModal()
  const closeLast = useRef(() => {})
  useOpening(link, () => {
    // On the first opening this calls the empty function that the ref starts with.
    closeLast.current()
    closeLast.current = openModal(ModalTypes.iframe, { fullScreen: true }, { src: link.address, title: link.title })
  })
  return <HomeView />
}
