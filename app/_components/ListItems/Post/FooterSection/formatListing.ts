type Value = string | number | null | undefined
/** A field of a listing: a single value, or the chosen ones of several. */
export type Choice = Value | { value?: Value }[]

const join = (choice: Choice, format = (value: Value) => String(value ?? '')) =>
  Array.isArray(choice) ? choice.map(({ value }) => format(value)).join() : format(choice)

/** "3 / 2" */
export const formatRooms = (bedrooms: Choice, baths: Choice) => `${join(bedrooms) || 'N/A'} / ${join(baths) || 'N/A'}`

/** Two decimals at most, cut off rather than rounded. */
const shorten = (amount: number, unit: number) => Math.trunc(amount / (unit / 100)) / 100

function formatPrice(price: Value) {
  const amount = Number(price)
  if (amount > 999_999) return `${shorten(amount, 1_000_000)}M`
  if (amount > 999) return `${shorten(amount, 1000)}K`
  return commaNumber(String(price ?? ''))
}

/** "1234 sqm" becomes "1,234 sqm". */
const commaNumber = (text: string) => text.replace(/\B(?=(\d{3})+(?!\d))/g, ',')

const withCurrency = (price: Value) => (!price || price === '0' || price === 'N/A' ? '' : `$${formatPrice(price)}`)

/** "$1.23M", or nothing for a listing without a price. */
export const formatPrices = (price: Choice) => join(price, withCurrency)
