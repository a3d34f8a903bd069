module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: ['./plugins/trimLocaleData'],
  // Metro turns the React Compiler on by itself; tests must run the same memoised code as the app.
  overrides: api.env('test')
    ? [{ test: /[\\/]src[\\/](?!.*\.test\.)/, exclude: /node_modules/, plugins: ['react-compiler'] }]
    : [],
})
