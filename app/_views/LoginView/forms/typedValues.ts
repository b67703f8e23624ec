/** What stands in a form, by the names of its fields. */
export const typedValues = <Names extends string>(form: HTMLFormElement) =>
  Object.fromEntries(new FormData(form)) as Record<Names, string>
