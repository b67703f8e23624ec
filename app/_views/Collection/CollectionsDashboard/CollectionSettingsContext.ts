import { useStore } from 'kits/react-tools/useStore'
import { createContext, useContext } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { CollectionConfig, CollectionValues } from './collectionValues'

export const CollectionSettingsContext = createContext<RecordForm<CollectionValues> | undefined>(undefined)

/** The collection that is written in the card around. */
export const useCollectionSettingsContext = () => useContext(CollectionSettingsContext)!

/** Whom it is for, and what it shows. Updaters get it as it is by then. */
export function useCollectionConfig() {
  const form = useCollectionSettingsContext()
  const config = useStore(form, ({ values }) => values.config)
  const change = (update: (config: CollectionConfig) => Partial<CollectionConfig>) =>
    form.change(({ config }) => ({ config: { ...config, ...update(config) } }))
  return { config, change }
}
