const LOCALE_DATA = /[\\/]@formatjs[\\/].+[\\/]locale-data[\\/]/
const BEYOND_ASCII = /[\u0080-\uffff]/g

const escape = (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`

/**
 * A Babel plugin. Each locale's date formats come as one long JSON text, and a single accent makes Hermes
 * store a whole text at two bytes a character. JSON escapes parse to the same data and halve the bytecode.
 */
module.exports = function asciiLocaleData() {
  return {
    visitor: {
      CallExpression(call, { filename = '' }) {
        if (!LOCALE_DATA.test(filename) || !call.get('callee').matchesPattern('JSON.parse')) return
        const [json] = call.get('arguments')
        if (!json?.isStringLiteral()) return
        json.replaceWith({ type: 'StringLiteral', value: json.node.value.replace(BEYOND_ASCII, escape) })
      },
    },
  }
}
