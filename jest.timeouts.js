// While other builds are running, an update may take longer than the default of one second.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
