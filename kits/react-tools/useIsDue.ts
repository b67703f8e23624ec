import { useIsSeen } from './useIsSeen'

/** Of fields for texts, browsers always say that the keyboard has led there. */
const BY_KEYBOARD = ':focus-visible:not(input, textarea, [contenteditable])'

/** The keyboard goes on in what it has opened, and needs to find it whole. */
const isByKeyboard = () => !!document.activeElement?.matches(BY_KEYBOARD)

/**
 * False in the first drawing of something large that a tap has brought up: its placeholder answers the tap, and what it
 * stands for comes right behind that frame. Until the first tap or key the page itself comes up, and gives way to nothing.
 */
export const useIsDue = (isLarge = true) =>
  useIsSeen(!isLarge || !navigator.userActivation?.hasBeenActive || isByKeyboard())
