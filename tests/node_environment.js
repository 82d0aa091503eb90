require('./quick_end');

module.exports = require('jest-environment-node').TestEnvironment;
