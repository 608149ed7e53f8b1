namespace Engine;

/// <summary>How the way from the key before is gone: softly at both ends, evenly, ever faster, ever slower, or not at all until the end.</summary>
internal enum Ease { Soft, Even, Rush, Settle, Jump }

/// <summary>Keyed poses of named bones, with events; fits every skeleton that has such bones.</summary>
internal sealed class Clip(string name, float length, bool loops)
{
    private readonly Dictionary<Bone[], int[]> _tracks = [];

    internal string Name => name;
    internal float Length => length;
    internal bool Loops => loops;
    /// <summary>Units and degrees in a second that it carries its object on.</summary>
    internal float Forward, Turn;

    internal string[] Bones = [];
    internal float[] Times = [];
    internal Ease[] Eases = [];
    /// <summary>Key after key, in each all bones.</summary>
    internal BonePose[] Keys = [];
    internal (float Time, string Name)[] Events = [];

    /// <summary>Sets the bones that it knows as they are at this time; or turns them further.</summary>
    internal void Apply(Bone[] bones, Span<BonePose> pose, float time, bool adds)
    {
        if (Keys.Length == 0)
            return;
        int next = 0;
        while (next < Times.Length && Times[next] <= time)
            next++;
        int from = Math.Max(0, next - 1), to = Math.Min(next, Times.Length - 1);
        float part = from == to ? 0 : Shaped(Eases[to], (time - Times[from]) / (Times[to] - Times[from]));
        int[] tracks = TracksOf(bones);
        for (int i = 0; i < tracks.Length; i++)
        {
            if (tracks[i] < 0)
                continue;
            var key = BonePose.Lerp(Keys[from * tracks.Length + i], Keys[to * tracks.Length + i], part);
            ref var bone = ref pose[tracks[i]];
            bone = adds ? bone.With(key) : key;
        }
    }

    internal Clip Changed(string newName, bool isFlipped, float speed, Dictionary<string, string> events) => new(newName, length / speed, loops)
    {
        Forward = Forward * speed,
        Turn = (isFlipped ? -Turn : Turn) * speed,
        Bones = isFlipped ? [.. Bones.Select(PoseText.Opposite)] : Bones,
        Times = [.. Times.Select(t => t / speed)],
        Eases = Eases,
        Keys = isFlipped ? [.. Keys.Select(k => k.Mirrored())] : Keys,
        Events = [.. Events.Select(e => (e.Time / speed, events.GetValueOrDefault(e.Name, e.Name)))],
    };

    private static float Shaped(Ease ease, float t) => ease switch
    {
        Ease.Soft => t * t * (3 - 2 * t),
        Ease.Rush => t * t,
        Ease.Settle => t * (2 - t),
        Ease.Jump => 0,
        _ => t,
    };

    private int[] TracksOf(Bone[] bones) => _tracks.TryGetValue(bones, out int[]? tracks) ? tracks : _tracks[bones] = FindTracks(bones);

    private int[] FindTracks(Bone[] bones) => [.. Bones.Select(name => Array.FindIndex(bones, b => b.Name == name))];
}
