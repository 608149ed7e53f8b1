namespace Drossen;

/// <summary>A lamp that shines, fails now and then, or is dead.</summary>
public sealed class TrainLight : MalfunctioningLight
{
    internal bool _malfunctioning, _off;

    protected override void OnCreate()
    {
        if (_off)
            Shine(false);
        else if (_malfunctioning)
            base.OnCreate();
    }
}
