import { styled } from 'kits/settings-theme/themeIndex'

/** What a list pane shows below its header: filters above rows. */
export const ListContent = styled('div')({ padding: '0.5rem 1rem' })
export const Filters = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  '& + [role=status]': { marginTop: '0.5rem' }, // while the rows load, what else keeps them off isn't there
})
