using System.Globalization;
using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// <summary>
/// A player's public profile: names, country, coordinates and all scores. On a clans' board, it is a clan's. Games send it to each other with their
/// matches, so the names in its JSON are fixed.
/// </summary>
public sealed class HV_ProfileScores : HV_ScoreTable
{
    const string TypeName = "HV_Async.HV_ProfileScores";

    HV_User? user;

    public string userName = "";
    public string name = "";
    public string country = "";
    public string firstName = "";
    public string lastName = "";
    public string email = "";

    /// <summary>In seconds since 1970.</summary>
    public string loggedInOn = "";

    /// <summary>True if <see cref="userName"/> is a clan's name.</summary>
    public bool IsClanBased;

    public static HV_ProfileScores? Create(BXUser? user)
    {
        if (user is null)
            return null;

        var scores = new HV_ProfileScores { loggedInOn = $"{HV_ServerLayer.TimeInSeconds}" };
        scores.CopyFrom(user);
        return scores;
    }

    /// <summary>Null for unreadable JSON, since others wrote it.</summary>
    public static HV_ProfileScores? Create(string? json)
    {
        if (WireJson.Read(json) is not { } read)
            return null;

        string Text(string key) => read.GetValueOrDefault(key) as string ?? "";
        var scores = new HV_ProfileScores
        {
            userName = Text("userName"),
            name = Text("name"),
            country = Text("country"),
            loggedInOn = Text("loggedInOn"),
            firstName = Text("firstName"),
            lastName = Text("lastName"),
            email = Text("email"),
            IsClanBased = read.GetValueOrDefault("IsClanBased") is true,
        };
        foreach (var (score, member) in integerScoreNames.Concat(fractionalScoreNames.Select(name => (name, name))))
            if (read.GetValueOrDefault(member) is long or double)
                scores.CopyScores(score, Convert.ToDouble(read[member], CultureInfo.InvariantCulture));

        return scores;
    }

    public string ToJson()
    {
        var json = new JsonObject { ["type"] = TypeName, ["userName"] = userName, ["loggedInOn"] = loggedInOn, ["name"] = name };
        foreach (var (score, member) in integerScoreNames)
            json[member] = (int)this[score];

        json["country"] = country;
        foreach (var score in fractionalScoreNames)
            json[score] = this[score];

        json["IsClanBased"] = IsClanBased;
        json["firstName"] = firstName;
        json["lastName"] = lastName;
        json["email"] = email;
        return json.ToJsonString();
    }

    public void CopyFrom(BXUser? from)
    {
        if (from is null)
            return;

        string Text(string key, string defaultValue = "") => from.attribs.TryGetValue(key, out var value) ? value ?? "" : defaultValue;
        userName = Text("username", userName);
        name = Text("name", name);
        country = Text("country", country);
        IsClanBased = HV_User.IsClan(from);
        if (IsClanBased)
            userName = name;

        firstName = Text("first_name");
        lastName = Text("last_name");
        email = Text("email");
        CopyAllScores(attribute => Text(attribute), from.profile_scores);
    }

    /// <summary>The player, with what is known of them here.</summary>
    public HV_User? GetUser()
    {
        if (userName == "")
            return user;

        user ??= new();
        user.userName = userName;
        user.name = name;
        user.firstName = firstName;
        user.lastName = lastName;
        user.email = email;
        user.country = country;
        user.latitude = latitude;
        user.longitude = longitude;
        user.profileScores = this;
        user.existingLeagues.Clear();
        user.existingEventsData.Clear();
        return user;
    }
}
