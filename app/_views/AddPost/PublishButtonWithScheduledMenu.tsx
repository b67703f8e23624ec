/*
 * Hands the publish button and the menu to `LargeSchedulePostButton`, and tells it whether the
 * post can be released yet. The button comes in as a component, not as an element, so the choice
 * of where to render it is left to the plugin.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentType } from 'react'
import { canBeReleased } from '~/_components/Post/PostContext/draftStates'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PublishMenu } from '~/_components/Post/PublishMenu/PublishMenu'
import { LargeSchedulePostButton } from '~/plugins/LargeSchedulePostButton/LargeSchedulePostButton'

const Row = styled('div')({ display: 'flex', width: '100%' })

/** The publish button; beside it, once there is a draft, what schedules the post. */
export function PublishButtonWithScheduledMenu({ PublishButtonComponent }: { PublishButtonComponent: ComponentType }) {
  const isOffered = usePostContextState(canBeReleased)
  return (
    <Row>
      <LargeSchedulePostButton {...{ isOffered, PublishButtonComponent }} MenuElement={PublishMenu} />
    </Row>
  )
}
