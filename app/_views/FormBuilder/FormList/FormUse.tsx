/*
 * Warns that a form is in use and links to the folders that still hold it. FormUse takes a form
 * read together with its folders, puts one text into Warning, closes it with what the caller says
 * follows, and lists the result of foldersUsing below. Warning and foldersUsing are exported too,
 * so a caller can show a warning of its own or ask for the folders without drawing them.
 */
import { faArrowRight } from '@fortawesome/free-solid-svg-icons/faArrowRight'
import { faTriangleExclamation } from '@fortawesome/free-solid-svg-icons/faTriangleExclamation'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { Icon, IconImagePreview } from 'kits/icons/iconIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { generatePath, Link } from 'react-router'
import { pluralise } from '~/_translate/pluralise'
import { useTranslate } from '~/_translate/useTranslate'
import type { useFormWithFolders } from '~/graphql/hooks/forms/formsHooksIndex'
import { routes } from '~/navigation/routes'

/**
 * The form as the hook returns it once there is data; derived from the hook, so the two can't
 * drift apart.
 */
type UsedForm = NonNullable<ReturnType<typeof useFormWithFolders>['data']>

const Row = styled('div')({ display: 'flex', alignItems: 'center', gap: '0.5rem', overflowWrap: 'anywhere' })
/**
 * Scrolls within itself beyond 16rem, so a form with many folders doesn't stretch what holds the
 * list.
 */
const List = styled('ul')(({ theme }) => ({
  maxHeight: '16rem',
  margin: '1rem 0 0',
  padding: 0,
  overflowY: 'auto',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
  listStyle: 'none',
}))
/**
 * The focus ring is drawn inwards, because the scrolling list would cut off one that sticks out.
 */
const FolderLink = styled(Link)(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  minHeight: '2.5rem',
  paddingLeft: '0.5rem',
  color: 'inherit',
  textDecoration: 'none',
  overflowWrap: 'anywhere',
  '&:hover': { background: theme.color.neutral[50] },
  '&:focus-visible': { outlineOffset: -2 },
}))
/**
 * Without the zero minWidth a long name would keep its width and push the arrow out of the row.
 */
const Place = styled(T6)({ flex: 1, minWidth: 0, padding: '0.25rem 0' })

/** The folders that keep a form from being changed unseen; deleted ones don't. */
export const foldersUsing = ({ folders }: Pick<UsedForm, 'folders'>) =>
  (folders ?? []).filter(({ deleted }) => !deleted)

/**
 * The id comes from the modal around it, which can then point to this text; outside a modal the
 * text goes without one.
 */
export const Warning = ({ children }: { children: ReactNode }) => (
  <Row>
    <Icon icon={faTriangleExclamation} />
    <T6 as="div" id={useEnclosingModal()?.textId}>
      {children}
    </T6>
  </Row>
)

interface FormUseProps {
  form: UsedForm
  /** From here on the number of folders isn't told. */
  maxCount?: number
  /** What follows from that, given the word for the folders. */
  consequence: (folders: string) => string
}

/** Says how many folders use a form, and leads to each of them. */
export function FormUse({ form, maxCount = Number.POSITIVE_INFINITY, consequence }: FormUseProps) {
  const count = form.folders?.length ?? 0
  // The same word goes into the warning and to consequence, so both speak of one folder or of
  // several alike.
  const folders = pluralise(useTranslate({ id: 'folder' }), count)
  const isUsed = useTranslate({
    id: 'form_is_used',
    extraProps: { formName: form.type || form.name, smart_count: count },
  })
  // With a maxCount of 5, twelve folders read as "5+"; the default of infinity never shortens the
  // number.
  return (
    <>
      <Warning>{`${isUsed} ${count > maxCount ? `${maxCount}+` : count} ${folders} . ${consequence(folders)}`}</Warning>
      <List>
        {foldersUsing(form).map(({ id, name, room }) => (
          <li key={id}>
            <FolderLink
              to={{ pathname: generatePath(routes.room, { roomId: `${room?.id}` }), search: `?folder=${id}` }}
            >
              {room?.iconUrl && <IconImagePreview src={room.iconUrl} size={24} />}
              <Place>{`${room?.name} > ${name}`}</Place>
              <Icon icon={faArrowRight} />
            </FolderLink>
          </li>
        ))}
      </List>
    </>
  )
}
