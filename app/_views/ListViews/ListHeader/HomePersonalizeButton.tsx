/*
 * Takes the member from a list to the part of their own profile where that list is set up.
 */
import { faSliders } from '@fortawesome/free-solid-svg-icons/faSliders'
import { Button } from 'kits/buttons/buttonIndex'
import { useNavigate } from 'react-router'
import { useTranslate } from '~/_translate/useTranslate'
import { useUser } from '~/graphql/hooks/user/query/useUser'

interface HomePersonalizeButtonProps {
  /** The current one: notifications have settings of their own. */
  pathname: string
  /**
   * Leaves only the icon to see; the label becomes the tooltip, and as aria-label it names the
   * button either way.
   */
  noText?: boolean
}

/** Leads to the settings of the list shown. */
export function HomePersonalizeButton({ pathname, noText = false }: HomePersonalizeButtonProps) {
  const navigate = useNavigate()
  const { data: user } = useUser()
  const label = useTranslate({ id: 'personalize' })
  // The word may stand anywhere in the path: "/notifications" leads to #notifications, "/" to
  // #homefeed.
  const hash = pathname.includes('notifications') ? '#notifications' : '#homefeed'
  return (
    <Button
      tertiary
      width="fit-content"
      text={noText ? undefined : label}
      title={noText ? label : undefined}
      aria-label={label}
      rightIcon={faSliders}
      onClick={() => void navigate(`/members/${user?.id}/profile${hash}`)}
    />
  )
}
