const { DefaultReporter, VerboseReporter } = require('@jest/reporters')

/** Names a test file only if it failed or wrote to the console. */
class QuietReporter extends DefaultReporter {
  printTestFileHeader(path, config, result) {
    if (result.failureMessage || result.console) super.printTestFileHeader(path, config, result)
  }
}

// `--verbose`, which Jest implies for a single file, still lists every test.
module.exports = function Reporter(config) {
  return config.verbose ? new VerboseReporter(config) : new QuietReporter(config)
}
