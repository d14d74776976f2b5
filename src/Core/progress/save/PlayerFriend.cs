namespace Kestrova;

public sealed class PlayerFriend
{
    public string id = "default", name = "default";

    /// Isn't saved.
    public string PlatformUniqueId { get; } = "";

    public PlayerFriend() { }

    public PlayerFriend(string id, string name, string platformUniqueId) =>
        (this.id, this.name, PlatformUniqueId) = (id, name, platformUniqueId);
}
