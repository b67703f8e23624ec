/*
 * Draws nothing itself: while mounted, it hands its message, or else the usual one, to
 * `useSavingToast`.
 */
import { useText } from 'kits/settings-theme/failureText'
import { type SavingToastProps, useSavingToast } from './useSavingToast'

export function SavingToast({ message, triggerOnCallback }: Partial<SavingToastProps>) {
  const saving = useText('saving', 'Saving...')
  useSavingToast({ message: message ?? saving, triggerOnCallback })
  return null
}
