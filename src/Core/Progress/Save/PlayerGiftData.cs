/*
 * Holds one entry of the save's list of consumables, with the uses that are left.
 */
namespace Kestrova;

/// <summary>A booster or another gift that the player holds.</summary>
public sealed class PlayerGiftData : BasePlayerData
{
    public int usesRemaining = 1;
    public string sender = "default";
    public int level;
    public string receiver = "default";

    /// <summary>
    /// XmlSerializer starts from this constructor, so a text without a key keeps "Gift1".
    /// </summary>
    public PlayerGiftData() => pk = "Gift1";

    public PlayerGiftData(string pk, string sender, string receiver, int level)
    {
        this.pk = pk;
        this.sender = sender;
        this.receiver = receiver;
        this.level = level;
    }
}
