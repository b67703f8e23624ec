/** What a row counts. Callers add what they need when it is pressed. */
export interface StaticOption {
  id: string | number
  name?: string | null
  /** Shown where there is no name. */
  label?: string | null
  count?: number | null
}
