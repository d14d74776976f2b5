using System.Security.Cryptography;
using System.Text;

namespace Brevix;

public sealed partial class BXRequest
{
    /// <summary>Adds texts to store. <paramref name="replacesAll"/> deletes all other keys. The checksum covers the JSON exactly as it is sent.</summary>
    internal BXRequest AddStates(string version, IReadOnlyDictionary<string, string> states, bool replacesAll)
    {
        var text = WireJson.Write(states.Select(state => new JsonMap { ["key"] = state.Key, ["value"] = state.Value }));
        return Add("version", version)
            .Add("checksum_method", "sha1")
            .Add("states", text)
            .Add("replace", replacesAll ? true : null)
            .Add("checksum", Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(text))));
    }
}
