/*
 * Decides whether a due date has passed and marks it with an icon and a warning colour. Whole days
 * in the reader's zone are compared: something due at 9:00 today is not overdue at 23:59 but is
 * after midnight. The check runs again each minute, so an open list follows the change of day; no
 * due date means not overdue.
 */
import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import dayjs from 'dayjs'
import { readableInk, styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useEachMinute } from '~/_helpers/time/useEachMinute'
import { useTranslate } from '~/_translate/useTranslate'
import { SmallIcon } from './SmallIcon'

const Line = styled('span')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  color: readableInk(theme.color.errorColor || theme.color.primary, theme),
}))

/** Whether the day has passed. */
export const useIsOverdue = (dueDate?: number | null) =>
  useEachMinute(() => !!dueDate && dayjs.unix(dueDate).isBefore(dayjs(), 'day'))

/** Marks the date of a task that should be done by now. */
export const Overdue = ({ children }: { children: ReactNode }) => (
  <Line>
    <SmallIcon icon={faCircleExclamation} label={useTranslate({ id: 'overdue', defaultText: 'Overdue' })} />
    {children}
  </Line>
)
