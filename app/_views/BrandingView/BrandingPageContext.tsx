import { createStore, type Store } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { type ComponentType, createContext, type ReactNode, useContext, useState } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { BrandingValues } from './brandingValues'

interface BrandingEdit {
  /** Holds the form. The page brings it, and it stays in the frame when the page is left during a preview. */
  Holder?: ComponentType
  form?: RecordForm<BrandingValues>
  /** The round of the form in which the shades were chosen to be picked one by one. */
  customRound?: number
}
export const noEdit: BrandingEdit = { Holder: undefined, form: undefined, customRound: undefined }

const Context = createContext<Store<BrandingEdit> | null>(null)

/** Part of the signed-in frame: who looks at another theme walks through the app, and finds the edits where they were. */
export function BrandingPageContextProvider({ children }: { children: ReactNode }) {
  const [edit] = useState(() => createStore(noEdit))
  const Holder = useStore(edit, (state) => state.Holder)
  return (
    <Context value={edit}>
      {Holder && <Holder />}
      {children}
    </Context>
  )
}

/** How the tenant's look is being edited: it stays the same store, which `useStore` reads. */
export const useBrandingEdit = () => useContext(Context)!

/** The values, for what stands on the page. */
export const useBrandingPageContext = () => useStore(useBrandingEdit(), ({ form }) => form)!

export const useBrandingValue = <Name extends keyof BrandingValues>(name: Name) =>
  useStore(useBrandingPageContext(), ({ values }) => values[name])
