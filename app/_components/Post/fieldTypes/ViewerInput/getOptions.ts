import type { ViewerInputOption, ViewerInputOptions } from './ViewerInputOptions'

interface Labelled {
  fieldOptions?: ViewerInputOptions | null
  /** The short labels. */
  isListLabel?: boolean
}

/** The answers that a form offers, in its order. */
export function getOptions({ fieldOptions, isListLabel = false }: Labelled): ViewerInputOption[] {
  const { values, label, list_label } = fieldOptions ?? {}
  const labels = isListLabel ? list_label : label
  return values?.map((value, place) => ({ value, label: labels?.[place] ?? `${value}` })) ?? []
}
