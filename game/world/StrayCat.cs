namespace Drossen;

public sealed partial class StrayCat : AbstractInteractable;
