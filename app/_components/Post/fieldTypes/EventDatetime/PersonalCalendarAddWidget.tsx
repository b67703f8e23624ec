/*
 * Renders a caption and one link per calendar, each made from the tenant's domain, the id of the
 * post and the calendar's name. A click doesn't navigate in the page: `open` stops it and hands
 * the address to `openExternal`.
 */
import { faCalendarPlus } from '@fortawesome/free-solid-svg-icons/faCalendarPlus'
import { FieldGroup } from 'kits/form-controls/FieldGroup'
import { Icon } from 'kits/icons/iconIndex'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { readableInk, styled, T6 } from 'kits/settings-theme/themeIndex'
import type { MouseEvent } from 'react'
import { Translate } from '~/_translate/Translate'

const Row = styled(T6)({ display: 'flex', alignItems: 'center', gap: '0.5rem' })
/**
 * The bars between the links are drawn by the style before each link but the first, so the markup
 * holds nothing but links.
 */
const Links = styled(T6)(({ theme }) => ({
  display: 'flex',
  marginBottom: '-0.5rem', // the links are higher than their names, for thumbs
  color: theme.color.neutral[500],
  '& > :not(:first-of-type)::before': { content: '"|"', margin: '0 0.25rem', color: theme.color.neutral[500] },
}))
const Link = styled('a')(({ theme }) => ({
  lineHeight: '2.5rem',
  color: readableInk(theme.color.primary, theme),
  textDecoration: 'none',
  '&:hover': { textDecoration: 'underline' },
}))

/**
 * Each name is label and key, and in lower case also the value of `cal`: "iCal" asks for "ical".
 */
const calendars = ['Google', 'Outlook', 'iCal', 'Yahoo']

/**
 * `currentTarget` is the link itself, wherever in it the click landed, and its `href` reads as the
 * full address.
 */
const open = (event: MouseEvent<HTMLAnchorElement>) => {
  event.preventDefault()
  openExternal(event.currentTarget.href)
}

/** Links that put an event into the member's own calendar. */
export function PersonalCalendarAddWidget({ postId }: { postId: number }) {
  const { domain_name } = useAppSettings()
  const calLink = `https://${domain_name}/ics_for_post/${postId}/events.json?cal=`
  return (
    <FieldGroup>
      <Row>
        <Icon icon={faCalendarPlus} size={1.25} />
        <Translate id="add_to_my_calendar" />
      </Row>
      <Links as="div">
        {calendars.map((name) => (
          <Link key={name} href={calLink + name.toLowerCase()} onClick={open}>
            {name}
          </Link>
        ))}
      </Links>
    </FieldGroup>
  )
}
