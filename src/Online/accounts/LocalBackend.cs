using System.Text.Json.Nodes;

namespace Kestrova;

/// Answers like a server on which everybody may log in and nobody has a save. It asks no network.
public static class LocalBackend
{
    public static string Login(string uid) => new JsonObject { ["user_id"] = uid, ["skey"] = "nobodychecksthiskey" }.ToJsonString();
    public static string SaveGame(string gamestate) => new JsonObject { ["success"] = true }.ToJsonString();
    public static string LoadGame() => new JsonObject { ["success"] = true, ["game_state"] = SavePackage.Empty }.ToJsonString();
}
