/** By this name the typed words of a form wait for it when a session has ended. */
export const parcelOf = (formName?: string) => `form ${formName}`
