// Beside other builds an answer may take longer than the usual second.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
