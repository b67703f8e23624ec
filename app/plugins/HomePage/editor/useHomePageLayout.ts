import { useCallback } from 'react'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'
import type { HomePageComponent, HomePageLayout } from '../HomePageLayout'

type Components = HomePageComponent[]
type Props = HomePageComponent['props']
const none: Components = []

/** The page that is being composed. Components are changed by their ids: an upload may end after they were sorted. */
export function useHomePageLayout() {
  const { options, setOption } = usePluginSettings()!
  const { isNewDesign = false, background, content }: HomePageLayout = options
  const changeContent = useCallback(
    (change: (before: Components) => Components) =>
      setOption({ name: 'content', value: (before: Components | undefined) => change(before ?? none) }),
    [setOption],
  )
  const changeProps = useCallback(
    (id: string, change: (before: Props) => Props) =>
      changeContent((components) =>
        components.map((each) => (each.id === id ? { ...each, props: change(each.props ?? {}) } : each)),
      ),
    [changeContent],
  )
  return { isNewDesign, background, content: content ?? none, setOption, changeContent, changeProps }
}
