/** Written to res/licences by scripts/generateLicences.ts. */
export const LICENCE_FILES = {
  libraries: 'library-licenses.txt',
  ios: 'Pods-Peloran-acknowledgements.markdown',
  android: 'license-list.html',
}
