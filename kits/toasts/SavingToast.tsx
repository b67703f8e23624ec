import { type SavingToastProps, useSavingToast } from './useSavingToast'

export function SavingToast({ message = 'Saving...', triggerOnCallback }: Partial<SavingToastProps>) {
  useSavingToast({ message, triggerOnCallback })
  return null
}
