import { faStar as faStarOutline } from '@fortawesome/free-regular-svg-icons/faStar'
import { faStar } from '@fortawesome/free-solid-svg-icons/faStar'
import { Icon } from 'kits/icons/iconIndex'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useTranslation } from '~/_translate/TranslationContext'
import { useAddLinkToFavorites, useRemoveLinkFromFavorites } from '~/graphql/hooks/menu'

interface FavoriteButtonProps {
  id: string
  /** The label of the link. */
  name: string
  isFavorite: boolean
  tabIndex: 0 | -1
}

export function FavoriteButton({ id, name, isFavorite, tabIndex }: FavoriteButtonProps) {
  const { translate } = useTranslation()
  const { enqueueSnackbar } = useSnackbar()
  const { addLink } = useAddLinkToFavorites({ id })
  const { removeLink } = useRemoveLinkFromFavorites({ id })

  const handleClick = async () => {
    const isTaken = await (isFavorite ? removeLink() : addLink())
    if (!isTaken) return // the member has seen why
    const message = isFavorite
      ? translate('name_removed_from_favorites', { name, _: '%{name} removed from favorites' })
      : translate('name_added_to_favorites', { name, _: '%{name} added to favorites' })
    enqueueSnackbar(message, { anchorOrigin: { vertical: 'top', horizontal: 'center' } })
  }
  return (
    <Icon
      icon={isFavorite ? faStar : faStarOutline}
      className="favoriteIcon"
      aria-pressed={isFavorite}
      label={translate('favorite_name', { _: 'Favorite: %{name}', name })}
      tabIndex={tabIndex}
      onClick={() => void handleClick()}
    />
  )
}
