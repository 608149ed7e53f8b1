/*
 * Holds the gadget records in one list, which is empty until something fills it.
 */
namespace Drossen;

public sealed class GadgetsData
{
    public List<GadgetVO> gadgets = [];
}
