import { useGroupModalContext } from '~/_components/Modals/modalBodies/GroupCreateEditModals/Context/GroupModalContextProvider'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'

export interface RuleEditorProps {
  userAttribute: GroupRule
}

/** Changes one rule of the group, whatever has become of the others. */
export function useChangeRule({ id }: Pick<GroupRule, 'id'>) {
  const { setState } = useGroupModalContext()
  return (change: Partial<GroupRule>) =>
    setState(({ userAttributes }) => ({
      userAttributes: userAttributes.map((rule) => (rule.id === id ? { ...rule, ...change } : rule)),
    }))
}
