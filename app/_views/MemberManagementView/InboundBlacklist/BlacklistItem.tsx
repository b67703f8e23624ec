/*
 * Draws one blocked sender with a button that removes it. An entry flagged as deleted draws
 * nothing, so the list may keep such entries. The flag is checked outside Entry, which means that
 * the hooks for removal exist only for entries that are shown.
 */
import { faAt } from '@fortawesome/free-solid-svg-icons/faAt'
import { faEnvelope } from '@fortawesome/free-solid-svg-icons/faEnvelope'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { Address } from '~/_components/FormElements/Address'
import { useTranslate } from '~/_translate/useTranslate'
import { type BlacklistEntry, useRemoveFromBlacklist } from '~/graphql/hooks/blacklist/blacklistHooksIndex'

/**
 * With a hovering pointer the button stays transparent until the row is hovered or holds the
 * focus. Only the opacity changes, so the keyboard still reaches it; on touch screens it is
 * visible throughout.
 */
const Row = styled('li')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  '@media (hover: hover)': { '&:not(:hover, :focus-within) > button': { opacity: 0 } },
}))
const Sender = styled(T6)({ flex: 1, minWidth: 0 })

function Entry({ item: { id, text, type } }: BlacklistItemProps) {
  const { removeFromBlacklist } = useRemoveFromBlacklist({ id })
  // A refused removal is told in a toast, unlike a refused addition, which is told at its field.
  const { run } = useAction({ failure: 'toast' })
  // Names the sender, so that the buttons of a list can be told apart.
  const remove = `${useTranslate({ id: 'remove' })}: ${text}`
  return (
    <Row>
      <Icon icon={type === 'email' ? faEnvelope : faAt} />
      <Sender>
        <Address>{text}</Address>
      </Sender>
      <Icon
        ref={usePassedFocus<HTMLElement>()}
        icon={faXmark}
        label={remove}
        onClick={() => run(removeFromBlacklist)}
      />
    </Row>
  )
}

interface BlacklistItemProps {
  item: BlacklistEntry
}

export const BlacklistItem = ({ item }: BlacklistItemProps) => (item.deleted ? null : <Entry item={item} />)
