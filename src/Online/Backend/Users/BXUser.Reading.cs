namespace Brevix;

public sealed partial class BXUser
{
    /// <summary>Reads another user. Most replies have only a part of the profile.</summary>
    internal static BXUser Read(JsonMap data)
    {
        var user = new BXUser(data);
        user.update_flags(data);
        if (data.HasValue("profile_scores"))
            user.update_scores(data);

        return user;
    }

    /// <summary>Reads another user; a flag that the reply lacks is false, not null.</summary>
    internal static BXUser ReadWithDefaultFlags(JsonMap data)
    {
        var user = Read(data);
        user.is_bot ??= false;
        user.deleted ??= false;
        user.locked ??= false;
        return user;
    }

    public void update(JsonMap data)
    {
        joined = data.GetValueOrDefault("joined") as string ?? joined;
        login_status = data.GetValueOrDefault("login_status") as string ?? login_status;
        picture_url = data.GetValueOrDefault("picture_url") as string;
        update_flags(data);
        bx_id = data.HasValue("brevix_id") ? WireJson.TextOf(data["brevix_id"]) : bx_id;
        update_attribs(data);
        update_scores(data);
        update_sessions(data);
        update_wallet(data);
        update_groups(data);
    }

    public void UpdateAttribs(JsonMap? data) => update_attribs(data ?? []);

    /// <summary>Copies the attributes in "attribs", if there are any.</summary>
    internal void update_attribs(JsonMap data)
    {
        if (data.ContainsKey("attribs"))
            ApplyAttributes(data.Get<JsonMap>("attribs"));
    }

    /// <summary>Adds or replaces attributes.</summary>
    internal void ApplyAttributes(JsonMap attributes)
    {
        foreach (var (name, value) in attributes.MembersAsText)
            allAttributes[name] = value;
    }

    /// <summary>Copies all members except <paramref name="except"/> into the attributes. Each must be a text.</summary>
    internal void SetAttributesFrom(JsonMap data, params string[] except)
    {
        foreach (var name in data.Keys.Except(except))
            allAttributes[name] = data.GetNullable<string>(name);
    }

    internal void update_flags(JsonMap data)
    {
        is_bot = ReadFlag(data, "is_bot") ?? is_bot;
        deleted = ReadFlag(data, "deleted") ?? deleted;
        locked = ReadFlag(data, "locked") ?? locked;
    }

    static bool? ReadFlag(JsonMap data, string name)
    {
        if (!data.HasValue(name))
            return null;

        return data[name] is string text ? text.Equals("true", StringComparison.OrdinalIgnoreCase) : data.Get<bool>(name);
    }

    internal void update_scores(JsonMap data) => profile_scores.set(data.Get<JsonMap>("profile_scores"));

    internal void update_wallet(JsonMap data)
    {
        if (data.HasValue("wallet"))
            wallet.update(data.Get<JsonMap>("wallet"));
    }

    void update_groups(JsonMap data)
    {
        if (!data.HasValue("groups"))
            return;

        var groupData = data.Get<JsonMap>("groups");
        var read = groupData.Keys.Select(kind => BXUserGroup.Read(kind, groupData, this)).OfType<BXUserGroup>().ToArray();
        groups ??= [];
        groups.Clear();
        groups.AddRange(read);
    }
}
