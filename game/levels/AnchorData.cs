/*
 * Two stored flags of one anchor, kept in its part's anchorsData.
 */
namespace Drossen;

public sealed class AnchorData
{
    public bool connected;
    public bool secret;
}
