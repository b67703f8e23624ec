import { useStore } from 'kits/react-tools/useStore'
import { createContext, useContext } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { CollectionConfig, CollectionValues } from './collectionValues'

export const CollectionSettingsContext = createContext<RecordForm<CollectionValues> | undefined>(undefined)

/** The collection that is written in the card around. */
export const useCollectionSettingsContext = () => useContext(CollectionSettingsContext)!

/** What the reader takes of whom it is for, and what it shows: a collection may have many tiles. */
export const useCollectionConfig = <Part>(select: (config: CollectionConfig) => Part) =>
  useStore(useCollectionSettingsContext(), ({ values }) => select(values.config))

/** Updaters get it as it is by then. */
export function useChangeConfig() {
  const form = useCollectionSettingsContext()
  return (update: (config: CollectionConfig) => Partial<CollectionConfig>) =>
    form.change(({ config }) => ({ config: { ...config, ...update(config) } }))
}
