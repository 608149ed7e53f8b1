namespace Drossen;

public sealed partial class BetweenLevelsScreen : Component
{
    public enum VIEWS { MENU, ABILITIES }
}
