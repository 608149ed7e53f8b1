namespace Drossen;

/// Marks the templates of secret parts. The game itself knows them by their names.
public sealed class SecretLevelPart : Component;
