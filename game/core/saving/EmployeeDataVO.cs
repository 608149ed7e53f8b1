namespace Drossen;

/// <summary>A volunteer's identity; an empty id means nobody.</summary>
public sealed class EmployeeDataVO
{
    public string id = "", firstName = "", lastName = "";
    public string gender = "";              // "f", else male
    public int age;
    public float height;                    // centimetres
}
