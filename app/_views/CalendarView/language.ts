/** That of the member, once the frame has set it. */
export const getLanguage = () => document.documentElement.lang || 'en'

interface WeekInfo {
  /** 1 is Monday, 7 Sunday. */
  firstDay: number
}

/** The day on which a week begins where the language is spoken, 0 for Sunday. Some browsers don't know. */
export function getFirstDayOfWeek(language: string) {
  const locale = new Intl.Locale(language) as Intl.Locale & { getWeekInfo?: () => WeekInfo; weekInfo?: WeekInfo }
  const { firstDay } = locale.getWeekInfo?.() ?? locale.weekInfo ?? { firstDay: 7 }
  return firstDay % 7
}
