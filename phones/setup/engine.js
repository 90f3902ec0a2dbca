const initSqlJs = require('sql.js');
const { setEngine } = require('../natives/database');

/** The database of phones answers at once: its engine has to be there before. */
module.exports = async () => setEngine(await initSqlJs());
