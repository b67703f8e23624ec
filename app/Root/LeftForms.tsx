import { lazyPart } from 'kits/loaders/lazyPart'
import { useStore } from 'kits/react-tools/useStore'
import { waitingWork } from 'kits/session-native/luggage'

const LeftFormsNotice = lazyPart(() => import('./LeftFormsNotice'), undefined, { isOptional: true })

/** Leads members to the forms that they were filling in when their session or page ended. */
export function LeftForms() {
  const isAnyLeft = useStore(waitingWork, ({ forms, aside }) => Object.keys(forms).length + aside.length > 0)
  return isAnyLeft && <LeftFormsNotice />
}
