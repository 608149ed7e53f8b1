namespace Drossen;

/// <summary>The mouse wheel, a step at a time however fast it is turned.</summary>
public sealed class WheelSteps(int framesBetween = 5)
{
    private long _lastStep;

    /// <summary>1 is up and -1 down, 0 where there is no new step.</summary>
    public int Read()
    {
        float wheel = Input.Axis("NavigateWithMouseWheel");
        if (wheel == 0 || Time.Frame <= _lastStep + framesBetween)
            return 0;
        _lastStep = Time.Frame;
        return MathF.Sign(wheel);
    }

    /// <summary>The keys for up and down step as well, and the wheel waits for them too.</summary>
    public int ReadWithKeys()
    {
        int step = MenuKeys.Vertical;
        if (step == 0)
            return Read();
        _lastStep = Time.Frame;
        return step;
    }
}
