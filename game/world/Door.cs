/*
 * Gives doors an Init that has no effect here.
 */
namespace Drossen;

public partial class Door : Component
{
    public void Init() { }
}
