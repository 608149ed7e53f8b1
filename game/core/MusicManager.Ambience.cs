namespace Drossen;

/// <summary>The ambient music of a place: a drone whose volume slowly rises and falls, with single sounds over it at random.</summary>
public sealed partial class MusicManager
{
    private const float SHORTEST_SWELL = 110, LONGEST_SWELL = 220, LONGEST_PAUSE = 18, SHORTEST_PAUSE = 1, REST = 0.15f, GIVES_WAY = 0.7f, SOON = 5;
    /// <summary>Pitches of the single sounds, in fourths and fifths, so that they fit the drone.</summary>
    private static readonly float[] _tunes = [1, 1, 1, 0.75f, 2 / 3f, 4 / 3f];
    private bool _isHushed;

    /// <summary>Makes the place quiet while a boss wakes, until the music of its fight begins.</summary>
    public void Hush() => _isHushed = true;

    /// <summary>
    /// Plays until the drone stops. During a fight the drone is quiet and there are no single sounds; after it they begin with the first one, the theme.
    /// It has random numbers of its own, so that seeded runs stay the same.
    /// </summary>
    private IEnumerator<Wait> PlayAmbience(AudioSource drone, AudioClip[] events)
    {
        var dice = new Random((int)(Time.RealNow * 1000));
        float length = Between(SHORTEST_SWELL, LONGEST_SWELL), time = 0.3f * length, next = SOON;
        int turn = 0;          // begin with the first one, the theme
        drone.Group!.Volume = 1;
        while (events.Length > 1 && drone.IsPlaying)
        {
            float swell = MathF.Pow(MathF.Sin(MathF.PI * time / length), 2);
            bool isFight = _isHushed || _sources[(int)MusicReference.WAVE].IsPlaying;
            float volume = isFight ? REST : Math.Clamp(2.2f * swell - 0.2f, REST, 1);
            drone.Group!.Volume += (volume - drone.Group.Volume) * Math.Min(1, Time.Delta / GIVES_WAY);
            if (isFight)
                (turn, next) = (0, SOON);
            else if ((next -= Time.Delta) < 0)
            {
                float tune = turn == 0 ? 1 : _tunes[dice.Next(_tunes.Length)];
                _events.PlayOneShot(events[turn], Between(0.6f, 1), tune);
                next = events[turn].Length / tune + float.Lerp(LONGEST_PAUSE, SHORTEST_PAUSE, swell) * Between(0.5f, 1.5f);
                turn = (turn + dice.Next(1, events.Length)) % events.Length;
            }
            if ((time += Time.Delta) > length)
                (time, length) = (0, Between(SHORTEST_SWELL, LONGEST_SWELL));
            yield return Wait.Frame;
        }

        float Between(float least, float most) => float.Lerp(least, most, dice.NextSingle());
    }
}
