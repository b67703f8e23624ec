import { useIsSeen } from './useIsSeen'

/** The keyboard goes on in what it has opened, and needs to find it whole. */
const isByKeyboard = () => !!document.activeElement?.matches(':focus-visible')

/**
 * False in the first drawing of something large that a tap has brought up: its placeholder answers the tap, and what it
 * stands for comes right behind that frame. Until the first tap or key the page itself comes up, and gives way to nothing.
 */
export const useIsDue = (isLarge = true) =>
  useIsSeen(!isLarge || !navigator.userActivation?.hasBeenActive || isByKeyboard())
