namespace Drossen;

public static partial class GameData
{
    public enum DIFFICULTIES { EASY, MEDIUM, HARD, NIGHTMARE, NEW_GAME_PLUS, IRON_MAN }
    public enum ENDING { DESTRUCTION, REBOOT }

    public static Locale locale = null!;
    public static SaveGameDataVO saveGameData = null!;
    public static LevelData levelData = null!;
}
