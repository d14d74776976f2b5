namespace Kestrova;

/// <summary>This client's copy of the room that it is in.</summary>
public sealed class JoinedRoom(string name, int maxPlayers, string rejoinKey)
{
    readonly SortedDictionary<int, RoomMember> members = [];

    public string Name => name;
    public int MaxPlayers => maxPlayers;

    /// <summary>A key with which a player who was disconnected gets their place back.</summary>
    public string RejoinKey => rejoinKey;

    public bool IsOpen { get; set; } = true;
    public bool IsVisible { get; set; }
    public int Master { get; set; }
    public int OwnNumber { get; init; }

    public RoomValues Values { get; } = [];

    /// <summary>By number, including computer players.</summary>
    public IReadOnlyCollection<RoomMember> Members => members.Values;

    public RoomMember? Find(int number) => members.GetValueOrDefault(number);

    public void Put(RoomMember member) => members[member.Number] = member;

    public void Remove(int number) => members.Remove(number);

    public RoomMember Local => members[OwnNumber];
}
