namespace Drossen;

/// A date and time without a time zone.
public sealed class DateVO
{
    public int year, month, day, hour, minute, second;
}
