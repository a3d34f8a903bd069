// The ordering site and the order events write menu codes without their prefix, and with "~" for ".".

export function formatProductCode(code: string, partsToDrop = 1): string {
  const parts = code.split('.')
  return parts.length > partsToDrop ? parts.slice(partsToDrop).join('~') : code
}

export function formatCategory(pageCode: string): string {
  return formatProductCode(pageCode).toLowerCase()
}

/** @public */
export function formatSectionName(sectionCode: string): string {
  return formatProductCode(sectionCode, 2).toLowerCase()
}

/** @public */
export function formatPage(pageCode: string): string {
  return pageCode.slice(pageCode.lastIndexOf('.') + 1).toLowerCase()
}

/** The way back from the joined forms. @public */
export function convertSpecialCharacters(text: string): string {
  return text.replaceAll('~', '.')
}
