namespace Drossen;

/// <summary>The ids behind the collection achievements.</summary>
public sealed class PersistentAchDataVO
{
    public List<string> foundShootingWeapons = [], foundMeleeWeapons = [];
    public List<string> consoleImagesOpen = [];         // always empty
    public List<string> portableRadioFullyListened = [], usedDevices = [], usedGadgets = [];
}
