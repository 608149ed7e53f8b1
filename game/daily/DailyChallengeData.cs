namespace Drossen;

/// The choices of the day.
public static class DailyChallengeData
{
    public static string? abilityId;
    public static EmployeeDataVO employeeData = new();
}
