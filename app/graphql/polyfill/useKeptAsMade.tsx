import { isEqual } from 'es-toolkit'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { Translate } from '~/_translate/Translate'

/**
 * The `change` of `useCreateOnce` for records that can't be stored as a whole again. Who has written on after the first
 * try goes on with what that has made, and reads that the rest is missing.
 */
export function useKeptAsMade() {
  const { enqueueSnackbar } = useSnackbar()
  return async <Entry,>(made: Entry, before: unknown, now: unknown) => {
    if (!isEqual(before, now))
      enqueueSnackbar(
        <Translate
          id="made_before_changes"
          defaultText="This was created before the connection broke. What you have changed since then isn’t in it."
        />,
      )
    return made
  }
}
