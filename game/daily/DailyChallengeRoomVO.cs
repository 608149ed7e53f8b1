namespace Drossen;

public sealed class DailyChallengeRoomVO
{
    public string id = "";                              // also its scene, and with "Name" its text
    public string scene = "";                           // not read
    public string pic = "";
    public string data = "";
}
