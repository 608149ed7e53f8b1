/*
 * Makes the closing echo depend on whether a round is left.
 */
namespace Drossen;

public class MachineGun() : AutomaticGun("machinegun-loop", "machinegun-end")
{
    protected override bool EndsWithEcho => HasRound;
}
