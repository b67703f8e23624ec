/** The cards of all fields, as they stand on the page. */
export const findCards = () => document.querySelectorAll<HTMLElement>('[id^="field-"]')
