// An empty module: whatever loads it gets an object without members.
module.exports = {};
