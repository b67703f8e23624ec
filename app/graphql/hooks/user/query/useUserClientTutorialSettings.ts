import { useUserClientSettings } from './useUserClientSettings'

/** Whether a member has seen a tutorial. */
export function useUserClientTutorialSettings({ userId, type }: { userId?: number; type: string }) {
  const { loading, error, data } = useUserClientSettings({ userId })
  return { loading, error, data: data.redesignTutorials?.find((tutorial) => tutorial.type === type) }
}
