namespace Drossen;

/// <summary>The body that waits in the level.</summary>
public sealed class PreviousDeadPlayerDataVO
{
    public EmployeeDataVO employeeData = new();
    public string levelPartName = "";
    public List<InventoryLootItemVO> stuff = [];
}
