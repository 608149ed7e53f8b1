namespace Drossen;

public sealed class StrayCat : AbstractInteractable;
