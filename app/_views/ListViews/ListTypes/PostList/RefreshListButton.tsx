/*
 * Offers the reload that a list has left with the pane's context, and shows nothing while there is
 * none. The button runs that reload and turns while it is under way; the cross drops it without
 * running it, and the rows stay as they are. Both disappear through the context, which forgets the
 * reload when it is cancelled or has succeeded.
 */
import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import type { Theme } from '@mui/material/styles'
import { Button } from 'kits/buttons/buttonIndex'
import { DescriptionTooltip } from 'kits/content/DescriptionTooltip'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { usePostListRefetchButtonContext } from './PostListRefetchButtonContext'

/** Shadows don't show on a dark list, whose cards have an edge too. */
const floating = ({ color, palette, shadow }: Theme) =>
  palette.mode === 'dark' ? `0 0 0 1px ${color.neutral[300]}` : shadow.big

/**
 * `left` puts the left edge in the middle, and the shift back by half of its own width centres it
 * whatever the length of the text.
 */
const Place = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: '1.5rem',
  left: '50%',
  transform: 'translateX(-50%)',
  zIndex: 5,
  '& .quaternary': { boxShadow: floating(theme) },
}))
/**
 * Placed against `Place`, so it hangs over the upper right corner of the button.
 */
const Close = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: '-0.75rem',
  right: '-0.75rem',
  borderRadius: '50%',
  background: theme.color.white,
  color: theme.color.neutral[600],
  boxShadow: floating(theme),
}))

const description = `<ul>
<li>There have been some changes reported to this list in the background.</li>
<li>List has not have been updated automatically to prevent disruption.</li>
<li>To see the changes please refresh the list manually</li>
</ul>`

/** Floats over a pane while one of its lists waits to be loaded anew. */
export function RefreshListButton() {
  const { refetchList, cancelRefetchList } = usePostListRefetchButtonContext() ?? {}
  const { run, running } = useAction({ failure: 'toast' })
  const close = useTranslate({ id: 'close', defaultText: 'Close' })
  // Comes after the hooks, which have to run in each render, with or without a reload.
  if (!refetchList) return null
  // With the rejection caught here, `run` sees no failure and raises no toast of its own. The
  // reload is still kept then, so the button stays for another try.
  const refresh = () => refetchList().catch(() => {}) // told by the list
  return (
    <Place>
      <DescriptionTooltip
        title="List needs to be refetch to see the updates"
        description={description}
        enterDelay={1500}
        enterNextDelay={1500}
      >
        <Button
          quaternary
          width="fit-content"
          text="Refresh list"
          leftIcon={faRotate}
          loading={running}
          onClick={() => run(refresh)}
        />
      </DescriptionTooltip>
      <Close>
        <Icon icon={faXmark} label={close} size={1.5} onClick={cancelRefetchList} />
      </Close>
    </Place>
  )
}
