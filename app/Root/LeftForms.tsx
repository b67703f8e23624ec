import { lazyPart } from 'kits/loaders/lazyPart'
import { useStore } from 'kits/react-tools/useStore'
import { leftForms } from 'kits/session-native/luggage'

const LeftFormsNotice = lazyPart(() => import('./LeftFormsNotice'), undefined, { isOptional: true })

/** Leads members to the forms that they were filling in when their session ended. */
export const LeftForms = () => useStore(leftForms, ({ forms }) => Object.keys(forms).length > 0) && <LeftFormsNotice />
