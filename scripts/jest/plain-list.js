/** The fast list draws nothing where nothing has a size. */
module.exports = { FlashList: require('react-native').FlatList };
