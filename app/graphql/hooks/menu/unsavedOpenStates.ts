import { createUnsent } from '~/graphql/polyfill/createUnsent'

/** Which categories a member has opened or closed without the server having it yet. */
export const unsavedOpenStates = createUnsent<boolean>('unsaved_open_states')
