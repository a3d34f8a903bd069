/** The fields of an Azure Maps address that the package keeps. */
export const AZURE_ADDRESS_ATTRIBUTE_KEYS = [
  'buildingNumber',
  'streetNumber',
  'streetName',
  'municipalitySubdivision',
  'municipality',
  'countrySecondarySubdivision',
  'countrySubdivision',
  'countrySubdivisionName',
  'countrySubdivisionCode',
  'postalCode',
  'countryCode',
  'country',
  'countryCodeISO3',
  'freeformAddress',
  'localName',
  'routeNumbers',
] as const
