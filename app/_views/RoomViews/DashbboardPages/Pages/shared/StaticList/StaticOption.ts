/** What a row counts. */
export interface StaticOption {
  id: string | number
  name?: string | null
  /** Shown where there is no name. */
  label?: string | null
  count?: number | string | null
  /** Where it leads. Without it the row is no button. */
  href?: string | null
}
