import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useUserClientTutorialSettings } from '~/graphql/hooks/user/query/useUserClientTutorialSettings'

/** Asks early for what the member has seen of the tutorials. */
export function TutorialNavigator() {
  const { data: user } = useUser()
  useUserClientTutorialSettings({ userId: user?.id, type: 'main' })
  return null
}
