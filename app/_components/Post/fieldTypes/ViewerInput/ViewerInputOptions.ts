/** A text or a number; 0 and "0" are different answers. */
export type Answer = string | number

/** What the form says of the answers. */
export interface ViewerInputOptions {
  /** "radio" for one of `values`, or "checkbox". */
  type?: string
  values?: Answer[]
  /** In the order of the values. */
  label?: (string | null)[]
  /** The same for lists, shorter. */
  list_label?: (string | null)[]
  /** That of members who haven't answered; 0 without one. */
  defaultValue?: Answer
  /** Without it the author sets no capacity. */
  max_response_label?: string
  require_approval?: boolean
  require_approval_label?: string
  /** The name of a mention field: only whom it names may answer. */
  onlyEditable?: string
}

/** What a post holds of its answers, as the reading member gets it. */
export interface ViewerInputValue {
  /** The member's own answer. */
  viewer_input?: Answer | null
  /** The empty text: any number. */
  max_responses?: number | ''
  total_attending?: number
  require_approval?: boolean
}

export interface ViewerInputOption<Value extends Answer = Answer> {
  value: Value
  label: string
}

export interface ChoosableOption<Value extends Answer = Answer> extends ViewerInputOption<Value> {
  /** There while the answer can't be chosen. */
  explainLock?: () => void
}
