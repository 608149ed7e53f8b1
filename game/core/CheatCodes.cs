/*
 * Collects typed characters into one string and runs an action as soon as the whole string equals
 * a known code. Some actions take effect at once, others send a debug event after a short delay.
 * One routine field holds the pending event, so a newly matched code cancels the event of the one
 * before.
 */
namespace Drossen;

/// <summary>Cheat codes for development, typed during play. Enabled by `./play cheats`.</summary>
public sealed class CheatCodes : Component
{
    private const float DISPATCH_DELAY = 0.5f, RESET_DELAY = 1;
    private const string JUMP = "xkfloor";

    private static CheatCodes? _instance;
    private readonly Dictionary<string, (string Name, Action Do)> _codes;
    private string _currentCheatCode = "";
    private Routine? _resetCurrentCheatCode, _delayedDispatch;

    public static CheatCodes Instance => Single.Of(ref _instance);

    public CheatCodes()
    {
        _codes = new()
        {
            ["xkheroset"] = ("ToggleGodMode", () => GameData.Iddqd = !GameData.Iddqd),
            ["xkshot"] = ("IncreaseAmmo", () =>
            {
                // Adds eight more slots each time the code is typed, before the ammo event goes
                // out.
                GameData.SaveGameData.playerStats.extraInventorySlots += 8;
                DispatchLater(EventManager.OnDebugGetAmmo);
            }),
            ["xkorb"] = ("GetFullMap", () => Scenes.All<LevelPartFloor>().ForEach(floor => floor.RequestVisited())),
            ["xkwipemedal"] = ("DeleteStatsAndAchievements", () => DispatchLater(EventManager.OnDeleteStatsAndAchievementsRequest)),
            ["xkfallout"] = ("Suicide", () =>
            {
                GameData.Iddqd = false;
                PlayerMain.Instance.Take(new(999, PlayerMain.Instance.Transform.Position));
            }),
            ["xkbreaths"] = ("UpdgradeStatStamina", () => PlayerStats.UpdateStat(PlayerStats.Stat.STAMINA, 9)),
            ["xktrialbig"] = ("TestBoss", () => DispatchLater(EventManager.OnDebugTestBoss)),
            ["xkrestar"] = ("EndReboot", () => DispatchLater(EventManager.OnDebugTestEndReboot)),
            ["xkdemolishing"] = ("EndDestruction", () => DispatchLater(EventManager.OnDebugTestEndDestruction)),
            ["xkcoin"] = ("IncreaseCash", () => DispatchLater(EventManager.OnDebugGetCash)),
            ["xktide5"] = ("TestWaveLevel5", () => DispatchLater(EventManager.OnDebugTestWaveLevel5)),
            ["xkveilhd"] = ("HideUI", () => DispatchLater(EventManager.OnDebugHideUI)),
        };
        for (int i = 0; i < GameData.LevelsListData.levelsList.Count; i++)
        {
            // The lambda needs a copy of its own: a `for` loop has a single `i`, so without it
            // each code would jump to the final count.
            int level = i;
            _codes[JUMP + i] = ("JumpToLevel", () =>
            {
                GameData.JumpToLevel = level;
                DispatchLater(EventManager.OnDebugJumpToLevel);
            });
        }
    }

    protected override void OnCreate() => Object.Keep();

    protected override void OnFrame()
    {
        if (Input.Typed == "")
            return;
        // Each typed character restarts the countdown, so the text is cleared only after a full
        // second without typing.
        Stop(_resetCurrentCheatCode);
        _currentCheatCode += Input.Typed;
        _resetCurrentCheatCode = Run(ResetCurrentCheatCode());
        // A wrong letter spoils the code until the text is cleared. A match doesn't clear it, so a
        // longer code can still follow.
        if (!_codes.TryGetValue(_currentCheatCode, out var code))
            return;
        // Must come before the action, which may store a new pending event in the same field.
        Stop(_delayedDispatch);
        EventManager.OnFloatingNotificationRequest.Dispatch(code.Name, PlayerMain.Instance.Object, false);
        code.Do();
    }

    private IEnumerator<Wait> ResetCurrentCheatCode()
    {
        yield return Wait.RealSeconds(RESET_DELAY);
        _currentCheatCode = "";
    }

    private void DispatchLater(GameEvent happened) => _delayedDispatch = Run(DelayedDispatch(happened));

    private static IEnumerator<Wait> DelayedDispatch(GameEvent happened)
    {
        // Leaves time to finish a longer code: with eleven levels, "xkfloor1" matches on the way
        // to "xkfloor10", whose match then replaces the first event.
        yield return Wait.RealSeconds(DISPATCH_DELAY);
        happened.Dispatch();
    }
}
