namespace Drossen;

/// The music of a place: no two minutes of it are alike.
public sealed partial class MusicManager
{
    private const float SHORTEST_TIDE = 110, LONGEST_TIDE = 220, LONGEST_PAUSE = 18, SHORTEST_PAUSE = 1, REST = 0.15f, GIVES_WAY = 0.7f, SOON = 5;
    /// By fourths and fifths: it stays in the key of the drone.
    private static readonly float[] _tunes = [1, 1, 1, 0.75f, 2 / 3f, 4 / 3f];
    private bool _isHushed;

    /// Something large wakes: the place holds its breath until the fight has its music.
    public void Hush() => _isHushed = true;

    /// The drone swells and rests, and now and then something is heard over it. Where a fight has its own music it makes room, and the first thing after it is what one knows the place by.
    /// With its own dice: it changes nothing in the game.
    private IEnumerator<Wait> Rise(AudioSource drone, AudioClip[] events)
    {
        var dice = new Random((int)(Time.RealNow * 1000));
        float length = Between(SHORTEST_TIDE, LONGEST_TIDE), time = 0.3f * length, next = SOON;
        int turn = 0;          // the first one is what one knows the piece by
        drone.Group!.Volume = 1;
        while (events.Length > 1 && drone.IsPlaying)
        {
            float tide = MathF.Pow(MathF.Sin(MathF.PI * time / length), 2);
            bool isFight = _isHushed || _sources[(int)MUSIC_REFERENCE.WAVE].IsPlaying;
            float volume = isFight ? REST : Math.Clamp(2.2f * tide - 0.2f, REST, 1);
            drone.Group!.Volume += (volume - drone.Group.Volume) * Math.Min(1, Time.Delta / GIVES_WAY);
            if (isFight)
                (turn, next) = (0, SOON);
            else if ((next -= Time.Delta) < 0)
            {
                float tune = turn == 0 ? 1 : _tunes[dice.Next(_tunes.Length)];
                _events.PlayOneShot(events[turn], Between(0.6f, 1), tune);
                next = events[turn].Length / tune + float.Lerp(LONGEST_PAUSE, SHORTEST_PAUSE, tide) * Between(0.5f, 1.5f);
                turn = (turn + dice.Next(1, events.Length)) % events.Length;
            }
            if ((time += Time.Delta) > length)
                (time, length) = (0, Between(SHORTEST_TIDE, LONGEST_TIDE));
            yield return Wait.Frame;
        }

        float Between(float least, float most) => float.Lerp(least, most, dice.NextSingle());
    }
}
