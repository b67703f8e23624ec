interface Named {
  id: number
  name?: string | null
}

/** What a synchronisation or a sign-in server is called. Some have no name yet. */
export const settingName = ({ id, name }: Named, kind: 'Sync' | 'Auth server') => name || `${kind} ${id}`
