import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { Icon } from 'kits/icons/iconIndex'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'

const Place = styled('span')(({ theme }) => {
  const ink = readableInk(theme.color.errorColor || theme.color.primary, theme)
  return {
    display: 'flex',
    alignItems: 'center',
    gap: '0.25rem',
    height: '100%',
    '.MuiDataGrid-cell:has(&)': { boxShadow: ink.map((color) => `inset 0 0 0 2px ${color}`) },
    '& > .icon': { color: ink },
  }
})
const Text = styled('span')({ overflow: 'hidden', textOverflow: 'ellipsis' })

/** A cell's text that the server doesn't have. */
export function UnsavedText({ text }: { text: string }) {
  const notSaved = useTranslate({ id: 'not_saved', defaultText: 'Not saved' })
  return (
    <Place>
      <Icon icon={faTriangleExclamation} size={1.5} label={notSaved} title={notSaved} />
      <Text title={text}>{text}</Text>
    </Place>
  )
}
