import { ModalTransition, ModalTypes, useModal } from './useModal'

/** Brings the member into a room's call, which tells the others. */
export function useOpenVideoCall() {
  const { openModal } = useModal()
  return (roomId: number) =>
    openModal(
      ModalTypes.zoomVideo,
      { noPadding: true, fullScreen: true, transition: ModalTransition.slide },
      { roomId },
    )
}
