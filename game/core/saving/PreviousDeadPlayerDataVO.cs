namespace Drossen;

/// The body that waits in the level.
public sealed class PreviousDeadPlayerDataVO
{
    public EmployeeDataVO employeeData = new();
    public string levelPartName = "";
    public List<InventoryLootItemVO> stuff = [];
}
