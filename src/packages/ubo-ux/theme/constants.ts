export const BREAKPOINTS = {
  desktop: { min: 1080, max: Number.MAX_VALUE },
  tablet: { min: 744, max: 1079 },
  mobile: { min: 0, max: 743 },
}

export const CONFIG = { uiScale: 1 }

export const LOGO_SIZES = {
  primary: {
    standard: { width: 145, height: 32 },
    header: { width: 163.12, height: 36 },
    footer: { width: 181.25, height: 40 },
  },
  tile: {
    standard: { width: 32, height: 32 },
    header: { width: 36, height: 36 },
  },
}

export const OPACITY = {
  25: 0.02,
  50: 0.04,
  100: 0.08,
  200: 0.16,
  300: 0.24,
  400: 0.32,
  500: 0.4,
  600: 0.48,
  700: 0.56,
  800: 0.64,
  900: 0.72,
}

export const Z_INDEX = { overlay: 9999, modal: 99999, snackBar: 999999, popover: 9999999 }
