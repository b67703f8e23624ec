/** A search that its member is told about. */
export interface SavedSearch {
  id: number
  userId: number
  name: string
  /** Exactly as the client wrote it: by this text the search is found again. */
  searchValue: string
  /** False once the member has had enough of it. */
  subscribed: boolean
  /** In Unix seconds. */
  createdTimestamp: number
}
