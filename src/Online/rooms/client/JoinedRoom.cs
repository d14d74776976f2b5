namespace Kestrova;

/// This client's copy of the room that it is in.
public sealed class JoinedRoom(string name, int places, string seat)
{
    readonly SortedDictionary<int, RoomMember> members = [];

    public string Name => name;
    public int Places => places;

    /// A key with which a player who was disconnected gets their place back.
    public string Seat => seat;

    public bool IsOpen { get; set; } = true;
    public bool IsVisible { get; set; }
    public int Master { get; set; }
    public int Own { get; init; }

    public RoomValues Values { get; } = [];

    /// By number, including virtual members.
    public IReadOnlyCollection<RoomMember> Members => members.Values;

    public RoomMember? Find(int number) => members.GetValueOrDefault(number);

    public void Put(RoomMember member) => members[member.Number] = member;

    public void Remove(int number) => members.Remove(number);

    public RoomMember Local => members[Own];
}
