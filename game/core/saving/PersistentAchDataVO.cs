namespace Drossen;

/// The ids behind the collection achievements.
public sealed class PersistentAchDataVO
{
    public List<string> foundShootingWeapons = [], foundMeleeWeapons = [];
    public List<string> consoleImagesOpen = [];         // always empty
    public List<string> portableRadioFullyListened = [], usedDevices = [], usedGadgets = [];
}
