/*
 * Feeds the names from a hook that the caller supplies into a `DefaultListMenu`; other props are
 * spread last and so win over those set here.
 */
import { faHeart } from '@fortawesome/free-solid-svg-icons/faHeart'
import { Translate } from '~/_translate/Translate'
import { DefaultListMenu, type DefaultListMenuProps } from './DefaultListMenu'

export interface LikesMenuProps extends Omit<DefaultListMenuProps, 'id'> {
  /** Of the post or the comment. */
  id: number
  /**
   * Called on each drawing, so it must stay the same hook while the menu is mounted.
   */
  useLikesHook: (options: { id: number }) => {
    loading: boolean
    error?: unknown
    /**
     * An array even while loading or after an error, as it is mapped without a check.
     */
    data: { displayName: string | null }[]
  }
}

/** Who likes a post or a comment. */
export function LikesMenu({ id, useLikesHook, ...menu }: LikesMenuProps) {
  const { loading, error, data } = useLikesHook({ id })
  return (
    <DefaultListMenu
      icon={faHeart}
      headerText={<Translate id="likes" />}
      items={data.map(({ displayName }) => ({ value: displayName }))}
      loading={loading}
      error={error}
      {...menu}
    />
  )
}
