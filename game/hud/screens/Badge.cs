/*
 * Fills four labels of the caller with an employee's data and keeps nothing; trailing blanks of
 * the id caption are trimmed so that one space precedes the id.
 */
namespace Drossen;

/// <summary>The four lines that tell who a volunteer is.</summary>
internal static class Badge
{
    internal static void Fill(EmployeeDataVO employee, Label id, Label name, Label age, Label height)
    {
        id.Text = $"{GameData.Locale.employeeID.TrimEnd()} {employee.id}";
        name.Text = $"{employee.firstName} {employee.lastName}, {Misc.ReadableGender(employee.gender)}";
        age.Text = GameData.Locale.yearsOld.Replace("[YEARS]", employee.age.ToString());
        height.Text = Misc.ReadableHeight(employee.height);
    }
}
