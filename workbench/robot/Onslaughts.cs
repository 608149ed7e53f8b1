/*
 * Listens to the game's events from construction to Dispose and prints a line for each fight that
 * was sampled. An event opens a fight and first closes the one before. A look after each frame
 * then adds one count of awake enemies per second, while damage and kills add to the totals. The
 * wave's end, the time limit, a change of scene or the player's death closes it.
 */
namespace Drossen.Workbench;

/// <summary>How the great fights of a level go: who is awake near the player from second to second, and what it costs him. They begin with a wave, a countdown or a task that is done.</summary>
internal sealed class Onslaughts : IDisposable
{
    private const float NEAR = 70, LONGEST_AFTER_TASK = 60;

    private readonly List<int> _counts = [];
    private string _name = "", _scene = "";
    private float _left, _nextLook, _lost;
    private int _killed;

    internal Onslaughts()
    {
        EventManager.OnWaveTriggered.Add(BeginWave);
        EventManager.OnWaveEnd.Add(EndWave);
        EventManager.OnObjectiveCompleted.Add(BeginAfterTask);
        EventManager.OnAutoEndingLevelCountdown.Add(BeginCountdown);
        EventManager.OnPlayerDamaged.Add(OnPlayerDamaged);
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
    }

    public void Dispose()
    {
        Close();
        EventManager.OnWaveTriggered.Remove(BeginWave);
        EventManager.OnWaveEnd.Remove(EndWave);
        EventManager.OnObjectiveCompleted.Remove(BeginAfterTask);
        EventManager.OnAutoEndingLevelCountdown.Remove(BeginCountdown);
        EventManager.OnPlayerDamaged.Remove(OnPlayerDamaged);
        EventManager.OnEnemyKilled.Remove(OnEnemyKilled);
    }

    /// <summary>
    /// A wave has no time limit: taking a frame's time from float.MaxValue leaves it unchanged.
    /// </summary>
    private void BeginWave(string id) => Begin(id, float.MaxValue);

    private void EndWave(string id) => Close();

    private void BeginAfterTask(string id)
    {
        // A running wave has far more than 60 s left and is not cut off; a countdown, with at most
        // 32, is replaced.
        if (_left < LONGEST_AFTER_TASK)
            Begin("after " + id, LONGEST_AFTER_TASK);
    }

    private void BeginCountdown(int seconds)
    {
        // Only the value 30 opens a fight, of 32 s, so the other values don't start it anew.
        if (seconds == 30)
            Begin("countdown", seconds + 2);
    }

    private void OnPlayerDamaged(float lost) => _lost += lost;

    private void OnEnemyKilled(SceneObject enemy) => _killed++;

    private void Begin(string name, float longest)
    {
        Close();
        (_name, _scene, _left, _nextLook, _lost, _killed) = (name, Scenes.Current, longest, 0, 0, 0);
    }

    /// <summary>After each frame.</summary>
    internal void Look()
    {
        // The clock rests while play is held, unless the scene has changed: then the fight has to
        // be closed.
        if (_left <= 0 || GameData.IsPlayHeld && Scenes.Current == _scene)
            return;
        if (Scenes.Current != _scene || PlayerMain.Current is not { Life: > 0 } player || (_left -= Time.Delta) <= 0)
        {
            Close();
            return;
        }
        if ((_nextLook -= Time.Delta) > 0)
            return;
        _nextLook = 1;
        _counts.Add(Scenes.All<AbstractEnemy>().Count(enemy => enemy is { Activated: true, Dead: false } && Vector3.Distance(enemy.Transform.Position, player.Transform.Position) < NEAR));
    }

    internal void Close()
    {
        // Without a sample nothing is printed, so closing twice still gives one line.
        if (_counts.Count > 0)
            Console.WriteLine($"          {_name}: {_counts.Count} s, {_counts.Count(count => count == 0)} alone, at most {_counts.Max()} awake, {_killed} killed, {_lost} life lost{(PlayerMain.Current is { Life: > 0 } ? "" : ", dies")}; {string.Join(' ', _counts)}");
        _counts.Clear();
        _left = 0;
    }
}
