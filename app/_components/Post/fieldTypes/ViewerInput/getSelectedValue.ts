import type { Answer, ViewerInputOptions, ViewerInputValue } from './ViewerInputOptions'

interface Given {
  options?: ViewerInputOptions | null
  savedValue?: ViewerInputValue | null
}

/** The reader's answer, or what counts as one until there is one. */
export const getSelectedValue = ({ options, savedValue }: Given): Answer =>
  savedValue?.viewer_input ?? options?.defaultValue ?? 0
