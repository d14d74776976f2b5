/*
 * Holds one entry of the save's friend lists; XmlSerializer skips the get-only PlatformUniqueId,
 * so it is empty again after loading.
 */
namespace Kestrova;

public sealed class PlayerFriend
{
    public string id = "default";
    public string name = "default";

    /// <summary>Isn't saved.</summary>
    public string PlatformUniqueId { get; } = "";

    public PlayerFriend() { }

    public PlayerFriend(string id, string name, string platformUniqueId)
    {
        this.id = id;
        this.name = name;
        PlatformUniqueId = platformUniqueId;
    }
}
