namespace Drossen;

public partial class Crate : AbstractLootable;
