namespace Drossen;

/// <summary>A date and time without a time zone.</summary>
public sealed class DateVO
{
    public int year, month, day, hour, minute, second;
}
