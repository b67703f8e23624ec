/*
 * Shares one group form among all parts of the dialog. The provider creates the form for a group
 * id, and the hook hands its current values, its change function and the value-limit error to
 * whichever component asks.
 */
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useMemo } from 'react'
import type { RecordForm } from '~/_components/RecordForm/createRecordForm'
import type { PhraseError } from '~/_translate/PhraseError'
import type { GroupModalState } from '../types'
import { useGroupForm } from '../useGroupForm'

interface GroupModal {
  form: RecordForm<GroupModalState>
  isNew: boolean
  /** Once there were too many values, all rules say how many they have. */
  tooManyValues?: PhraseError
}
const GroupModalContext = createContext<GroupModal | undefined>(undefined)

export function GroupModalContextProvider({ groupId, children }: { groupId?: number; children: ReactNode }) {
  const { form, tooManyValues } = useGroupForm(groupId)
  // An id of 0 counts as new, too, as it does in useGroupForm.
  const isNew = !groupId
  const context = useMemo(() => ({ form, isNew, tooManyValues }), [form, isNew, tooManyValues])
  return <GroupModalContext value={context}>{children}</GroupModalContext>
}

/** The group that is written in the dialog around. */
export function useGroupModalContext() {
  // Works only below the provider: elsewhere the context is undefined and the next line throws.
  const context = useContext(GroupModalContext)!
  const state = useStore(context.form, ({ values }) => values)
  return { ...context, state, setState: context.form.change, hasTooManyAttributeValues: !!context.tooManyValues }
}
