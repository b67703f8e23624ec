const endings: Partial<Record<Intl.LDMLPluralRule, string>> = { one: 'st', two: 'nd', few: 'rd' }
const rules = new Intl.PluralRules('en', { type: 'ordinal' })

/** "5th", for a number or its text. */
export const ordinal = (number: number | string) => `${number}${endings[rules.select(Number(number))] ?? 'th'}`
