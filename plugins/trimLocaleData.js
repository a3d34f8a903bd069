const { mapValues, omit, pick, pickBy } = require('lodash')

const LOCALE_DATA = /[\\/]@formatjs[\\/]intl-(\w+)[\\/]locale-data[\\/]/
const BEYOND_ASCII = /[\u0080-\uffff]/g

/** Zone names, day periods ("in the evening"), quarters and weeks. */
const UNUSED_FIELDS = /[vzOBQwW]/
const ERA = /G/
const QUOTED_TEXT = /'[^']*'/g

/** Every language that a market may speak has a two-letter code. */
const MAIN_LANGUAGE = /^[a-z]{2}(-|$)/

/** Luxon asks plain English for the era when it works out a zone's offset. */
function isFormatUsed(skeleton, locale) {
  const fields = skeleton.replace(QUOTED_TEXT, '')
  return !UNUSED_FIELDS.test(fields) && (locale === 'en' || !ERA.test(fields))
}

/** A currency without an entry is written as its code. */
const hasOwnSymbol = ({ symbol, narrow }, code) => symbol !== code || narrow !== code

const mainLanguages = (names) => pickBy(names, (_name, code) => MAIN_LANGUAGE.test(code))

/** What each polyfill keeps of a locale: enough for prices, Gregorian dates and times, and language names. */
const TRIMS = {
  datetimeformat: (data, locale) => ({
    ...omit(data, 'calendarData', 'intervalFormatTemplates'),
    timeZoneName: {},
    intervalFormats: pick(data.intervalFormats, 'intervalFormatFallback'),
    formats: {
      gregory: pickBy(data.formats.gregory, (_pattern, skeleton) => isFormatUsed(skeleton, locale)),
    },
  }),
  numberformat: (data) => ({
    ...data,
    currencies: mapValues(pickBy(data.currencies, hasOwnSymbol), (currency) => omit(currency, 'displayName')),
    units: { ...data.units, simple: {} },
  }),
  displaynames: (data) => ({
    ...data,
    types: {
      ...pick(data.types, 'region', 'script'),
      language: mapValues(data.types.language, (styles) => mapValues(styles, mainLanguages)),
    },
  }),
}

/** A single accent makes Hermes store a whole text at two bytes a character. An escape parses to the same. */
const toAsciiJson = (value) =>
  JSON.stringify(value).replace(BEYOND_ASCII, (character) => {
    return `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`
  })

/** The data is written either as a JSON object or as a JSON text that is parsed. */
const readData = (argument) =>
  JSON.parse(argument.isObjectExpression() ? argument.getSource() : argument.node.arguments[0].value)

/**
 * A Babel plugin. Whole, the polyfills' locale data is a third of the bytecode and most of a launch. Each file
 * is one call that hands its data to the polyfill, and this gives that call only the part that the app uses.
 */
module.exports = function trimLocaleData({ template, types }) {
  return {
    visitor: {
      Program(program, { filename = '' }) {
        const trim = TRIMS[LOCALE_DATA.exec(filename)?.[1]]
        if (!trim) return
        const argument = program.get('body').at(-1).get('expression.arguments.0')
        const { locale, data } = readData(argument)
        const json = types.stringLiteral(toAsciiJson({ locale, data: trim(data, locale) }))
        argument.replaceWith(template.expression.ast`JSON.parse(${json})`)
      },
    },
  }
}
