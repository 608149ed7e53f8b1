/*
 * Pairs an id with an amount, and checks neither.
 */
namespace Drossen;

public sealed class DailyChallengeEnemyTypeVO
{
    public string id = "";
    public int amount;
}
