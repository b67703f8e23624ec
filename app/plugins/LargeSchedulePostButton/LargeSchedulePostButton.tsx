import { lazyPart } from 'kits/loaders/lazyPart'
import type { ComponentType } from 'react'
import { ButtonWithMenu, type OpenMenuProps } from '~/_components/Buttons'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { ButtonElement } from './ButtonElement'

const LargeSchedulePostButtonContent = lazyPart(
  () => import('./LargeSchedulePostButtonContent'),
  ({ PublishButtonComponent }) => <PublishButtonComponent />,
  { isOptional: true },
)

interface LargeSchedulePostButtonProps {
  /** A post that was never saved can't be scheduled. */
  isOffered: boolean
  /** Make both outside of the caller. Its right corners are square while the post is saved. */
  PublishButtonComponent: ComponentType
  MenuElement: ComponentType<OpenMenuProps>
}

/** The publish button, and beside it what schedules the post: a menu, or a whole button where the tenant has that plugin. */
export function LargeSchedulePostButton({
  isOffered,
  PublishButtonComponent,
  MenuElement,
}: LargeSchedulePostButtonProps) {
  const { isPluginActive } = usePlugins({ type: PluginType.LargeSchedulePostButton })
  if (isPluginActive) return <LargeSchedulePostButtonContent {...{ isOffered, PublishButtonComponent }} />
  return (
    <>
      <PublishButtonComponent />
      {isOffered && <ButtonWithMenu ButtonElement={ButtonElement} MenuElement={MenuElement} />}
    </>
  )
}
