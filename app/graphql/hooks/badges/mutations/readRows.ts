/** The rows of a CSV file. Programs write it with the separator of their country; what they put into quotes may hold any. */
export function readRows(text: string) {
  const [head = ''] = text.split(/[\r\n]/, 1)
  const separator = [',', '\t', '|', ';'].find((each) => head.includes(each)) ?? ','
  const cell = new RegExp(`("[^"]*(?:""[^"]*)*"|[^${separator}\\r\\n]*)([${separator}]|\\r\\n|[\\r\\n]|$)`, 'y')
  const rows: string[][] = [[]]
  let end: string | undefined
  do {
    if (end && end !== separator) rows.push([])
    const [, value = '', next] = cell.exec(text)!
    rows.at(-1)!.push(value.startsWith('"') ? value.replace(/^"|"$/g, '').replaceAll('""', '"') : value)
    end = next
  } while (end)
  return rows
}
