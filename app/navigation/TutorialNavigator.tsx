import { useUserClientTutorialSettings } from '~/graphql/hooks/user/query/useUserClientTutorialSettings'

/** Asks early for what the member has seen of the tutorials. Without an id, as home does: one answer serves both. */
export function TutorialNavigator() {
  useUserClientTutorialSettings({ type: 'main' })
  return null
}
