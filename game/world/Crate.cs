namespace Drossen;

public sealed partial class Crate : AbstractInteractable;
