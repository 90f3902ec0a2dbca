/** Under Node the database engine finds its program by itself. */
const initSqlJs = require('sql.js');

module.exports = { loadEngine: () => initSqlJs() };
