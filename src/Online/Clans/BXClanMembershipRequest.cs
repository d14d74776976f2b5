namespace Brevix;

/// <summary>A user's request to become a member. The time is in UTC.</summary>
public readonly record struct BXClanMembershipRequest(Guid request_id, BXUser? user, DateTime? expiry_time)
{
    /// <summary>The request was answered, but the server couldn't carry the answer out; <see cref="extra_data"/> says more.</summary>
    public bool failed { get; init; }
    public JsonMap? extra_data { get; init; }

    public string IdToString => request_id.ToString(BXManager.GUID_FORMAT_STRING);

    internal static BXClanMembershipRequest Read(JsonMap data) =>
        new(JsonMap.ReadId(data, "request_id"), BXUser.Read(data.Get<JsonMap>("user")), Timer.FindDate(data, "expiry_time"));
}
